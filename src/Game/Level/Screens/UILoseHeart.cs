/*
 * Asks for confirmation before a running level is given up. InitEvents fits the heart and the text
 * to the mode. Yes reports the loss, charges the life and leaves by the exit that belongs to the
 * mode; No returns to the pause popup.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

namespace GamePlay;

/// <summary>Leaving a running level costs a life: is that what the player wants?</summary>
public sealed class UILoseHeart : UIPopup
{
    public Button btnYes = null!, btnNo = null!;
    public Node heartNormal = null!, heartWT = null!, heartTulip = null!;
    public Label txtMsg = null!;
    public UIEventMissOut missOut = null!;

    static LevelModeType Mode => GamePlayManager.currentMode;

    protected override void InitEvents()
    {
        btnYes.AddListener(OnClickBtnYes);
        btnNo.AddListener(OnClickBtnNo);
        // At most one heart shows; endless mode has none, and the pause popup's quit does not come
        // here in that mode.
        heartNormal.Active = Mode == LevelModeType.Normal;
        heartWT.Active = Mode == LevelModeType.WorldTour;
        heartTulip.Active = Mode == LevelModeType.Tulip;
        if (Mode == LevelModeType.Tulip)
            txtMsg.SetTextI18n("TulipEvent/lose_heart", "LEVEL", EventTulip.APIManager.GetCurrentStageData().level_from);
        else txtMsg.SetTextI18n("LoseHeart/text");
    }

    public void OnClickBtnYes()
    {
        // When the bubble check answers true, this tap ends here and the popup stays open with no
        // life charged.
        if (IsClosing || missOut.CheckShowBubble()) return;
        LevelReport.Track("track event lose heart fail ", TrackEvent);
        OnHideAnimation();
        GamePlayManager.Instance!.ChargeLife();
        if (Mode == LevelModeType.Tulip)
        {
            LevelExit.FromEventHotel();
            // Tulip levels have their own exit and skip the achievement and chapter events below.
            return;
        }
        LevelExit.ToMap();
        AchievementManager.GameLoseEvent();
        ChapterManager.GameLoseEvent();
    }

    void OnClickBtnNo()
    {
        // The pause popup hid itself when it opened this one, so it is opened anew. The level is
        // not unpaused here.
        PopupManager.Instance.OpenPopup(UIConstants.UIGamePause);
        OnHideAnimation();
        GameAnalytics.TrackEvent("LoseHeartBtnNo");
    }

    static void TrackEvent()
    {
        string name = Mode switch
        {
            LevelModeType.Normal => "BackMap",
            LevelModeType.WorldTour => "BackMapWorldTour",
            LevelModeType.Endless => "BackMapEndless",
            _ => "",
        };
        if (name != "") GameAnalytics.TrackEventGamePlayOld(name, LevelReport.OfLoss());
    }
}
