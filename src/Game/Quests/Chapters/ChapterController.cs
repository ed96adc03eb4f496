/*
 * Shows the chapter at shownIndex and lets the player page to its neighbours. OnShow starts at the
 * current chapter, and ShowChapter sets the index and fills the title, the chest panel and the
 * rows from it. Counts and claims arrive through OnChapterDataChangeEvent and redraw the same
 * page. On closing, an action left in closeCallBack gets one chance to run.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>One chapter with its quests and its chest. It opens on the current one and pages through all others.</summary>
public sealed class ChapterController : UIPopup
{
    static readonly PerStage<Action?> afterClose = new(static () => null);

    /// <summary>
    /// An index into ChapterManager.Chapters, not a chapter_id.
    /// </summary>
    int shownIndex;

    public ListView scrollView = null!;
    public Button btnBack = null!, btnNext = null!;
    public Label chapterTitle = null!;
    public ChapterProgress chapterProgress = null!;

    public static ChapterController? Instance => PopupManager.Instance.GetActivePopup(UIConstants.UIChapter) as ChapterController;

    /// <summary>Runs after the next close. The map's popups wait here while the tutorial opens this one.</summary>
    public static ref Action? closeCallBack => ref afterClose.Value;

    ChapterData Chapter => ChapterManager.Chapters[shownIndex];

    /// <summary>The row that the tutorial points at.</summary>
    int FirstCompleted => Chapter.list_quest.FindIndex(ChapterManager.IsComplete);

    public override void OnShow()
    {
        base.OnShow();
        ShowOnTopBar(static bar => bar.ShowTopBarFullWithRuby(showAddBtn: false, GameUtils.GetNewestHotelId()));
        ShowChapter(ChapterManager.GetCurrentChapterConfigIndex());
    }

    protected override void InitEvents()
    {
        btnBack.AddListener(OnClickBtnBack);
        btnNext.AddListener(OnClickBtnNext);
        ChapterManager.OnChapterDataChangeEvent += Refresh;
        WhenDestroyed(() => ChapterManager.OnChapterDataChangeEvent -= Refresh);
    }

    public void OnClickBtnBack() => TurnPage(-1, "ClickBtnBackChapter");
    public void OnClickBtnNext() => TurnPage(1, "ClickBtnNextChapter");

    void TurnPage(int step, string eventName)
    {
        // A step past either end shows the same page again: from index 0, a step of -1 is clamped
        // to 0.
        ShowChapter(Math.Clamp(shownIndex + step, 0, ChapterManager.Chapters.Count - 1));
        GameAnalytics.TrackEvent(eventName);
    }

    void ShowChapter(int index)
    {
        // Must be set before the rest, since Chapter, FirstCompleted and MakeRow all read it.
        shownIndex = index;
        btnBack.Node.Active = index > 0;
        btnNext.Node.Active = index < ChapterManager.Chapters.Count - 1;
        chapterTitle.SetTextI18n("Chapter/txt_title", "CHAPTER", Chapter.chapter_id);
        chapterProgress.InitLeftPanelUI(Chapter);
        scrollView.Fill(Chapter.list_quest.Count, MakeRow);
        // FirstCompleted is -1 when no quest has reached its goal, and then the list is not moved.
        if (TutorialMapManager.Instance.IsRunning && FirstCompleted >= 0) scrollView.MoveTo(FirstCompleted);
    }

    Node MakeRow(int index)
    {
        var row = scrollView.Row("chapter_item");
        row.Get<ChapterItem>()!.Init(Chapter.list_quest[index], marked: index == FirstCompleted && TutorialMapManager.Instance.IsRunning);
        return row;
    }

    void Refresh()
    {
        scrollView.Refresh();
        chapterProgress.InitUI();
    }

    /// <summary>
    /// Goes through the row's own claim, so the checks of a normal tap apply here too.
    /// </summary>
    public void OnClickFirstCompletedQuest() => scrollView.ShownRow(FirstCompleted)?.Get<ChapterItem>()!.OnClickBtnClaim();

    protected override void SetHideCallBack()
    {
        base.SetHideCallBack();
        // Taken and cleared before it runs, so it cannot run twice and may itself set one for a
        // later close.
        var next = closeCallBack;
        closeCallBack = null;
        // A "Go" may have opened another screen meanwhile, which the map's popups must not cover.
        if (UIMap.IsFree()) next?.Invoke();
    }
}
