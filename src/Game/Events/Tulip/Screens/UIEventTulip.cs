/*
 * Shows the current stage and starts its next level. SetupUI draws everything from APIManager's
 * progress, then plays either the fill of the bar or, after a loss, its rewind, and last sends the
 * gift if one is due. Claiming that gift moves the stage on, so SetupUI runs again for the next
 * stage. Touches are blocked while the rewind or the gift plays. The play button checks lives
 * first, then the levels, and starts the hotel's download if these cannot be read.
 */
using GamePlay;
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

namespace EventTulip;

/// <summary>The tulip garden: the way through the current stage, its gift, and the next level.</summary>
public sealed class UIEventTulip : UIPopup
{
    const float FillSeconds = .5f, BeforeRewind = .6f, CountSeconds = .5f, EmptySeconds = 1;
    const float BeforeGrowing = .5f, GiftFlight = 1.5f, DownloadPause = 10;
    public Button btnPlay = null!, btnGift = null!, btnInfor = null!;
    public EventHeartPanel hearts = null!;
    public Countdown timer = null!;
    public TulipPackButton btnTulipPack = null!;
    public TulipFlower flower = null!;
    public Image imgStage = null!, bar = null!;
    public Label txtProgress = null!;
    public Node stageProgress = null!, complete = null!, preventTouch = null!;
    public UIPiggyBankInfor uiInfor = null!;

    /// <summary>One for each stage; later stages keep the last one.</summary>
    public List<string> stagePictures = [];

    /// <summary>
    /// False for a while after a download was started from the play button.
    /// </summary>
    bool canTouch = true;

    static StageData CurrentStage => APIManager.GetCurrentStageData();

    public override void OnShow()
    {
        base.OnShow();
        var audio = AudioManager.Instance;
        audio.StopSingleAudio(AudioConstant.Bg_Map);
        audio.ResetMusicMap();
        audio.PlayAudio(AudioConstant.Bg_Noel);
    }

    public override void OnHideAnimation()
    {
        // A second call while closing must not start the map's music again.
        if (!IsClosing) AudioManager.Instance.PlayMusicMap();
        base.OnHideAnimation();
    }

    protected override void InitEvents()
    {
        btnPlay.AddListener(OnClickBtnPlay);
        btnInfor.AddListener(OnClickBtnInfor);
        btnGift.AddListener(() => Get<EventRewardBubble>()!.Toggle(btnGift.Node.WorldPosition, CurrentStage.reward));
        hearts.Show<HeartEventManager, HeartTulipChangeEvent>(UIConstants.UIBuyHeartTulip);
        this.Listen<UnLimitHeartTulipEvent>(_ => hearts.Refresh<HeartEventManager>());
        // At the end of the round the garden stays open, but no level can be started.
        timer.ShowEvent(APIManager.GetTimeRemainEvent, () => btnPlay.Interactable = false);
        // Repeated each second, so the button follows purchases and the end of the round.
        this.InvokeRepeatingSafe(btnTulipPack.Refresh, 1, 1);
        SetupUI();
    }

    public void OnClickBtnInfor() => uiInfor.Show();

    void SetupUI()
    {
        int claimed = APIManager.GetCurrentStage();
        bool done = APIManager.GetAllStage();
        complete.Active = done;
        stageProgress.Active = !done;
        btnPlay.Node.Active = !done;
        imgStage.Node.Active = !done;
        // The number of claimed stages is the index of the current one: with 3 pictures, 1 claimed
        // gives index 1, and 5 claimed gives index 2.
        imgStage.Picture = stagePictures[Math.Min(claimed, stagePictures.Count - 1)];
        flower.Show(claimed + 1);
        // levelReset holds the level count from before a loss, or NoRewind when there is nothing
        // to play back.
        if (APIManager.levelReset != APIManager.NoRewind) ShowRewind();
        else ShowProgress();
        // Comes last because it hides the stage picture that was set above.
        CheckShowReward();
    }

    /// <summary>
    /// For a stage of levels 6 to 10, 7 won gives (7 - 6 + 1) / 5 = .4, and 5 won gives 0. The 1f
    /// keeps the division from dropping the fraction.
    /// </summary>
    static float PartOfStage(int won) => (won - CurrentStage.level_from + 1f) / (CurrentStage.level_to - CurrentStage.level_from + 1);

    void ShowProgress()
    {
        int won = APIManager.GetCurrentLevel();
        txtProgress.Text = $"{won}/{CurrentStage.level_to}";
        bar.Fill = 0;
        FillBar(PartOfStage(won), FillSeconds);
    }

    /// <summary>
    /// Starts from the present fill, so callers set bar.Fill first.
    /// </summary>
    Tween FillBar(float part, float seconds) => Node.Count(bar.Fill, part, seconds, fill => bar.Fill = fill);

    void ShowRewind()
    {
        int before = APIManager.levelReset;
        string ofStage = $"/{CurrentStage.level_to}";
        // Cleared at once, so that the rewind plays only once; the old count lives on in the local
        // variable.
        APIManager.levelReset = APIManager.NoRewind;
        preventTouch.Active = true;
        txtProgress.Text = before + ofStage;
        bar.Fill = PartOfStage(before);
        Node.After(BeforeRewind, () =>
        {
            UIUtils.OnPlayCountAnimationV2(before, APIManager.GetCurrentLevel(), CountSeconds, txtProgress, ofStage);
            // Touches come back only when the bar is empty.
            FillBar(0, EmptySeconds).Then(() => preventTouch.Active = false);
        });
    }

    void CheckShowReward()
    {
        if (!APIManager.IsGiftDue()) return;
        preventTouch.Active = true;
        imgStage.Node.Active = false;
        // The gift leaves once the flower has grown, and the stage is claimed only when the box
        // lands.
        Node.After(BeforeGrowing, () => flower.Grow(SendGift));
    }

    void SendGift() => UIUtils.CreatBoxAuto(new(.5f), btnGift.Node.WorldPosition, UIGameReward.BoxPosition, GiftFlight, () =>
    {
        // Claimed even if the popup is gone by now, so the player does not lose the gift; only the
        // drawing below needs a living popup.
        APIManager.ClaimStage();
        if (!Alive) return;
        preventTouch.Active = false;
        // The claim has changed the current stage, so picture, flower and bar are drawn anew.
        SetupUI();
    });

    void OnClickBtnPlay()
    {
        if (!canTouch) return;
        if (!HeartEventManager.CanPlay()) PopupManager.Instance.OpenPopup(UIConstants.UIBuyHeartTulip);
        else if (CanReadLevels()) UILevelGoalTulip.OpenNextLevel();
        else
        {
            // Further presses do nothing for 10 seconds, so they do not start the download again.
            canTouch = false;
            this.InvokeSafe(() => canTouch = true, DownloadPause);
            APIManager.DownloadHotel(onError: () =>
            {
                if (Alive) UIUtils.DownloadFailed();
            });
        }
    }

    static bool CanReadLevels()
    {
        if (!APIManager.HotelDownloaded()) return false;
        // Parsed only with the hotel on the device, and before OpenNextLevel asks the same manager
        // for the level.
        GamePlayDataManager.Instance.ParseLevelDataTulip(APIManager.HotelId, out bool canPlay);
        return canPlay;
    }
}
