/*
 * Hides the popup, records the like and opens the page. The tap alone counts as a like; nothing
 * here asks what the player does there.
 */
using Lobbyhop.Host.Interface;

/// <summary>Invites the player to the game's fan page.</summary>
public sealed class UIFanpage : UIPopup
{
    public Button btnLikeUs = null!;

    public static void OpenPage()
    {
        UIUtils.forceOpenURL(TableManager.Instance.tableGlobal.linkFanpageAndroid);
        GameAnalytics.TrackEvent("ClickLikeFanpage");
    }

    protected override void InitEvents() => btnLikeUs.AddListener(OnClickBtnLikeUs);

    void OnClickBtnLikeUs()
    {
        OnHideAnimation();
        UISupport.SetKeyLikeFanpage();
        OpenPage();
    }
}
