/*
 * Draws the chest panel of the shown chapter and claims its reward. The chapter popup calls
 * InitLeftPanelUI for a new page, which stores the chapter and so must come before InitUI, the
 * part that runs again when the data changes. A claim grants the rewards at once but leaves the
 * top bar untold; ShowReward then flies a copy of the reward row and announces the new amounts at
 * the end.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>The chest of a chapter: what is in it, how far the quests are, and its claim.</summary>
public sealed class ChapterProgress : Component
{
    const float FlightDelay = .1f, FlightSeconds = .65f, RockDegrees = 3, RockSeconds = .125f, RockPause = 1.5f;
    static readonly Color locked = new(140, 140, 140);

    ChapterData chapterData = null!;
    /// <summary>
    /// Null until a chest has first been ready; kept so that the endless sequence can be stopped.
    /// </summary>
    Tween? rocking;

    public Image imgChest = null!;
    public Node imgLock = null!, imgTicker = null!, btnComplete = null!, txtRewardTip = null!;
    public Label txtRewardTipUnlock = null!;
    public QuestBar progress = null!;
    public Button btnClaim = null!;
    public GameRewardArrow rewardArrow = null!;

    /// <summary>Of the row of rewards.</summary>
    public float rewardScale = 1;

    protected override void OnCreate() => btnClaim.AddListener(OnClickBtnClaim);

    public void InitLeftPanelUI(ChapterData chapter)
    {
        chapterData = chapter;
        rewardArrow.SetUIData(chapter.reward_chapter, isShowAnim: false, rewardScale);
        // Names the chapter before this one: chapter 4 shows 3.
        txtRewardTipUnlock.SetTextI18n("Chapter/unlock_tip", "CHAPTER", chapter.chapter_id - 1);
        InitUI();
    }

    public void InitUI()
    {
        bool claimed = ChapterManager.IsChapterClaimed(chapterData.chapter_id);
        bool ready = ChapterManager.CanClaimChapter(chapterData);
        bool future = chapterData.chapter_id > ChapterManager.GetCurrentChapterId();
        var quests = chapterData.list_quest;

        // Counts quests at their goal, claimed or not, so the bar can be full while the chest is
        // not ready, which needs each quest claimed.
        progress.Show(claimed ? quests.Count : quests.Count(ChapterManager.IsComplete), quests.Count);
        progress.Node.Active = !future;
        progress.txtProgress.Node.Active = !claimed;
        btnClaim.Node.Active = ready;
        btnComplete.Active = claimed;
        imgTicker.Active = claimed;
        imgLock.Active = future;
        txtRewardTipUnlock.Node.Active = future;
        txtRewardTip.Active = !claimed && !ready && !future;
        imgChest.Picture = claimed ? "chapter_chest_open" : "chapter_chest";
        imgChest.Tint = future ? locked : Color.White;
        Rock(ready);
    }

    void Rock(bool ready)
    {
        var chest = imgChest.Node;
        // The old sequence may have left the chest in mid-turn, so it is stopped and the angle
        // reset before anything else.
        rocking?.Kill();
        chest.Rotation = 0;
        if (!ready) return;
        var turns = chest.Sequence();
        // Turns to 3, -3, 3, -3 and back to 0 degrees take .625 seconds, then the chest rests for
        // 1.5 before the next round.
        foreach (int side in new[] { 1, -1, 1, -1, 0 }) turns.Append(chest.TurnTo(side * RockDegrees, RockSeconds));
        rocking = turns.Wait(RockPause).Repeated();
    }

    void OnClickBtnClaim()
    {
        // The change event is raised inside this call, so the popup has already redrawn the chest
        // as open when the effects below start.
        if (!ChapterManager.ClaimChapter(chapterData)) return;
        AudioManager.Instance.PlayAudio(AudioConstant.Open_Gift);
        imgChest.Node.Scale = new(1.08f, .9f);
        imgChest.Node.ScaleTo(1, .4f).Eased(Ease.OutBack);
        ShowReward();
    }

    /// <summary>A copy of the row flies, on the canvas: the row itself stays, and the popup may close meanwhile.</summary>
    void ShowReward()
    {
        var copy = rewardArrow.Node.Copy(PopupManager.Instance.uiCanvas).Get<GameRewardArrow>()!;
        copy.SetUIData(chapterData.reward_chapter, isShowAnim: false, rewardScale);
        // The copy hangs under the canvas and not in the panel, so the world position is what puts
        // it over the row.
        copy.Node.WorldPosition = rewardArrow.Node.WorldPosition;
        copy.Node.Order = PopupManager.GetSortingLayer(1);
        // The amounts are announced .75 seconds after the claim, .65 after the flight begins, and
        // the copy is destroyed last.
        copy.Node.Sequence().Wait(FlightDelay).Call(copy.FlyToTopbar).Wait(FlightSeconds).Call(AnnounceReward)
            .Then(copy.Node.Destroy);
    }

    /// <summary>
    /// Static, so it needs nothing of this panel, which may be closed by then.
    /// </summary>
    static void AnnounceReward()
    {
        UIGameReward.AnnounceWallet();
        EventManager.Fire(new RubyChangeEvent());
    }
}
