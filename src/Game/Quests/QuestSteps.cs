/// <summary>What the map does and shows by itself of quests and achievements.</summary>
public static class QuestSteps
{
    /// <summary>Before the map's popups, since the sort chooses the achievement to announce.</summary>
    public static void OnMapStart()
    {
        AchievementManager.SetScoreFashion(TableManager.Instance.tableFashion.GetTotalOwned());
        AchievementManager.SortListAchievement();
        DailyQuestManager.CheckResetNewDay();
        DailyQuestManager.SortListQuest();
    }

    /// <summary>The toast of a reached achievement.</summary>
    public static Action CanAutoAchievementUnlock(Action? next) => () =>
    {
        if (AchievementManager.idRecoment == -1) next?.Invoke();
        else PopupManager.Instance.OpenPopup(UIConstants.UIAchievementUnlock, hideCallBack: next);
    };

    /// <summary>The tutorial, once the first quest is complete. It ends in the chapter popup.</summary>
    public static Action CanAutoTutChapter(Action? next) => () =>
    {
        if (ChapterManager.IsChapterUnlocked() && TutorialMapManager.Instance.CheckCustomTut("chapter_unlock"))
            ChapterController.closeCallBack = next;
        else next?.Invoke();
    };
}
