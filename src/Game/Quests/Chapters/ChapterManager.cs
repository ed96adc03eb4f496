/// <summary>
/// Chapters of quests that run beside the levels. When every quest of the current chapter is claimed, the chapter's own
/// reward makes the next one current.
/// </summary>
public static partial class ChapterManager
{
    static readonly PerStage<Action?> listeners = new(static () => null);

    /// <summary>Raised after every count and claim.</summary>
    public static event Action OnChapterDataChangeEvent
    {
        add => listeners.Value += value;
        remove => listeners.Value -= value;
    }

    public static List<ChapterData> Chapters => Table.configs;

    static TableChapter Table => TableManager.Instance.tableChapter;
    static DataChapter Saved => DataManager.Get().chapter;
    static int LastClaimedIndex => DataManager.Get().common.LastClaimedChapterIndex;

    public static void RaiseOnChapterDataChangeEvent() => listeners.Value?.Invoke();

    /// <summary>The last chapter stays current after it is claimed.</summary>
    public static int GetCurrentChapterConfigIndex() => Math.Max(0, Math.Min(LastClaimedIndex + 1, Chapters.Count - 1));

    public static int GetCurrentChapterId() => Chapters.ElementAtOrDefault(GetCurrentChapterConfigIndex())?.chapter_id ?? 0;

    public static bool IsChapterClaimed(int chapterId) => chapterId - 1 <= LastClaimedIndex;

    public static int GetScore(QuestItem quest) => Saved.GetQuestDataById(quest.quest_id).cs;
    public static bool IsComplete(QuestItem quest) => GetScore(quest) >= quest.config_count.goal;

    /// <summary>The quests of a claimed chapter count as claimed whatever their records say.</summary>
    public static bool IsDone(QuestItem quest) => IsClaimed(quest) || IsChapterClaimed(quest.chapter_id);

    static bool IsClaimed(QuestItem quest) => Saved.GetQuestDataById(quest.quest_id).icl == 1;

    /// <summary>Whether a count may reach the quest.</summary>
    public static bool CheckAddScore(QuestItem quest) =>
        (quest.config_count.add_when_open != 1 || quest.chapter_id == GetCurrentChapterId()) && !IsClaimed(quest);

    /// <summary>Whether the quest has earned its reward; to be claimed, its chapter must also be the current one.</summary>
    public static bool CheckQuestIdCanClaim(int questId) =>
        Table.GetQuestConfigById(questId) is { } quest && !IsClaimed(quest) && GetScore(quest) != 0 && IsComplete(quest);

    /// <summary>The first quest of the first chapter to reach its goal opens the feature.</summary>
    public static bool IsChapterUnlocked() => Chapters is [var first, ..] && first.list_quest.Exists(IsComplete);

    /// <summary>A quest's reward waits, or the chapter's.</summary>
    public static bool HasUnclaimedQuest() => Chapters.ElementAtOrDefault(GetCurrentChapterConfigIndex()) is { } chapter
        && (chapter.list_quest.Exists(quest => IsComplete(quest) && !IsDone(quest)) || CanClaimChapter(chapter));

    public static bool CanClaimChapter(ChapterData chapter) =>
        !IsChapterClaimed(chapter.chapter_id) && chapter.list_quest.TrueForAll(IsClaimed);

    /// <summary>Marks the quest and grants its reward, without telling the top bar. False if there is nothing to claim.</summary>
    public static bool ClaimQuest(QuestItem quest)
    {
        if (quest.chapter_id != GetCurrentChapterId() || !CheckQuestIdCanClaim(quest.quest_id)) return false;
        Saved.SetClaimQuest(quest.quest_id, 1);
        var report = new Dictionary<string, object> { ["chapterId"] = quest.chapter_id, ["questId"] = quest.quest_id };
        GameUtils.SaveGameRewardItem(quest.reward_quest[0], raiseEvent: false, Reason(TRACK_EVENT_NAME.QUEST_CHAPTER_CLAIM, report));
        GameAnalytics.TrackEvent("ClaimQuestChapter", report);
        RaiseOnChapterDataChangeEvent();
        return true;
    }

    /// <summary>Grants the chapter's rewards in the same way and makes the next chapter current.</summary>
    public static bool ClaimChapter(ChapterData chapter)
    {
        if (!CanClaimChapter(chapter)) return false;
        DataManager.Get().common.LastClaimedChapterIndex = chapter.chapter_id - 1;
        var report = new Dictionary<string, object> { ["chapterId"] = chapter.chapter_id };
        GameUtils.SaveListGameRewardItem(chapter.reward_chapter, raiseEvent: false, Reason(TRACK_EVENT_NAME.CHAPTER_CLAIM, report));
        GameAnalytics.TrackEvent("ClaimChapter", report);
        RaiseOnChapterDataChangeEvent();
        return true;
    }

    static Dictionary<string, object> Reason(TRACK_EVENT_NAME changeType, Dictionary<string, object> report) =>
        new(report) { ["change_type"] = changeType, ["location"] = "Map" };
}
