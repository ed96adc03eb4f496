/// <summary>The map's button for the chapter quests.</summary>
public sealed class ChapterButton : MapButton
{
    protected override string Popup => UIConstants.UIChapter;
    protected override bool IsShown => ChapterManager.IsChapterUnlocked();
    /// <summary>
    /// Also true when every quest is claimed and just the chest waits.
    /// </summary>
    protected override bool HasNotice => ChapterManager.HasUnclaimedQuest();

    protected override void OnCreate()
    {
        base.OnCreate();
        ChapterManager.OnChapterDataChangeEvent += Refresh;
        // The manager's event holds this handler, so it must come off here, or later counts would
        // call Refresh on a destroyed button.
        WhenDestroyed(() => ChapterManager.OnChapterDataChangeEvent -= Refresh);
    }

    protected override void Open(Action? onHide)
    {
        base.Open(onHide);
        GameAnalytics.TrackEvent("ClickBtnChapter");
    }
}
