/// <summary>What the map shows by itself of quests and achievements.</summary>
public static class QuestSteps
{
    /// <summary>The toast of a reached achievement.</summary>
    public static Action CanAutoAchievementUnlock(Action? next) => () => next?.Invoke();

    /// <summary>The tutorial, once the first quest is complete.</summary>
    public static Action CanAutoTutChapter(Action? next) => () => next?.Invoke();
}
