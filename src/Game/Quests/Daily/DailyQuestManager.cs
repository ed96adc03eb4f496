/// <summary>Small goals that start again every day of the device's calendar. Claiming enough of them completes a final one.</summary>
public static partial class DailyQuestManager
{
    public const int IdQuestCoin = 1, IdQuestWin = 2, IdQuestUpgrade = 3, IdQuestAds = 4, IdQuestBoost = 5, IdQuestLike = 6,
        IdQuestGem = 7, IdQuestCheckOut = 8, IdQuestFinal = 99;

    const string KeyResetTime = "dailyquest_time", KeyShown = "show_dailyquest";

    sealed class State
    {
        public TableDailyQuest Table = new();
        public List<DailyQuestModel> Today = [];
        public readonly Queue<DailyQuestModel> Advanced = [];
    }

    static readonly PerStage<State> state = new(static () => new());

    /// <summary>Today's quests, in the order they are shown.</summary>
    public static List<DailyQuestModel> listQuest { get => state.Value.Today; private set => state.Value.Today = value; }

    public static DailyQuestModel questFinal => state.Value.Table.complete;

    static bool IsUnlocked => GameUtils.IsFeatureUnlocked(state.Value.Table.unlock);
    static DataDailyQuest Saved => DataManager.Get().dailyQuest;
    static DataCommon Common => DataManager.Get().common;
    static DateTime Now => Stage.Current.Clock.DeviceNow;

    public static void SetQuest(TableDailyQuest table)
    {
        state.Value.Table = table;
        listQuest = [.. table.taskDatas];
    }

    public static DailyQuestModel? GetQuestModelById(int id) => listQuest.Find(quest => quest.id == id);

    /// <summary>Whole seconds until the day's last one.</summary>
    public static int GetTimeRemain() => (int)(DateTimeUtils.GetTomorrowTimeStamp() - Now).TotalSeconds;

    public static void CheckResetNewDay()
    {
        CheckDay();
        ChooseUpgradeOrCheckOut();
    }

    static void CheckDay() => DailyReset.Check(KeyResetTime, ResetDay);

    static void ResetDay()
    {
        var report = listQuest.ToDictionary(quest => $"id_{quest.id}", quest => (object)Saved.GetModel(quest.id).scoreTracking);
        report[$"{IdQuestFinal}"] = Saved.GetModel(IdQuestFinal).scoreTracking;
        GameAnalytics.TrackEvent("DailyQuestLastScore", report);

        foreach (var quest in state.Value.Table.taskDatas.Append(questFinal))
        {
            Saved.ClearModel(quest.id);
            quest.percentDone = 0;
        }
        ChooseUpgradeOrCheckOut();
        ResetProcessAddScore();
        listQuest = [.. listQuest.OrderBy(quest => quest.id)];
        Common.SetInt(KeyShown, 0);
    }

    /// <summary>A player with nothing left to upgrade checks guests out instead. A quest that was begun today stays.</summary>
    static void ChooseUpgradeOrCheckOut()
    {
        bool checkOut = !IsBegun(IdQuestUpgrade) && (IsBegun(IdQuestCheckOut) || CheckUserFullUpgrade());
        int kept = checkOut ? IdQuestCheckOut : IdQuestUpgrade;
        if (state.Value.Table.taskDatas.Find(quest => quest.id == kept) is not { } row) return;
        listQuest.RemoveAll(quest => quest.id == (checkOut ? IdQuestUpgrade : IdQuestCheckOut));
        if (!listQuest.Contains(row)) listQuest.Add(row);

        static bool IsBegun(int id) => Saved.GetModel(id).scoreTracking > 0;
    }

    static bool CheckUserFullUpgrade() => HotelDataManager.GetListMapData().TrueForAll(IsFullyUpgraded);
    static bool IsFullyUpgraded(MapData map) => UpgradeUtils.IsFullUpgradeVer2(map.hotel_id, checkDeliveryTime: true);

    /// <summary>Reached quests first and claimed ones last; then the map and the popup follow.</summary>
    public static void SortListQuest()
    {
        foreach (var quest in listQuest) quest.percentDone = IsClaimed(quest) ? -1 : (float)GetScore(quest) / quest.goal;
        listQuest = [.. listQuest.OrderByDescending(quest => quest.percentDone)];
        DailyQuestController.Instance?.UpdateUiAll();
        if (UIMap.Instance?.btnDailyQuest is not { } button) return;
        button.Refresh();
        button.bubbleQuestInfor.CheckShowInfor();
    }

    public static int GetScore(DailyQuestModel quest) => Saved.GetModel(quest.id).score;
    public static bool IsClaimed(DailyQuestModel quest) => Saved.GetModel(quest.id).claim == 1;
    public static bool CanClaim(DailyQuestModel quest) => !IsClaimed(quest) && GetScore(quest) >= quest.goal;

    static bool IsOpen(DailyQuestModel quest) => !IsClaimed(quest) && GetScore(quest) < quest.goal;

    /// <summary>Marks the quest and grants its rewards in a reward box.</summary>
    public static void Claim(DailyQuestModel quest)
    {
        if (!CanClaim(quest)) return;
        if (quest != questFinal) AddScoreFinal();
        Saved.SetClaim(quest.id);
        var report = new Dictionary<string, object>
        {
            ["task_id"] = $"{quest.id}",
            ["score"] = $"{GetScore(quest)}",
            ["detail"] = "claim daily quest",
        };
        UIUtils.CreatRewardBox(new() { rewards = quest.rewards }, new(report));
        GameAnalytics.TrackEvent("DailyQuestClaim", report);
        ChapterManager.CountDailyQuestCompleteQuest();
    }

    /// <summary>The player has seen today's quests.</summary>
    public static void SetShown() => Common.SetInt(KeyShown, 1);

    /// <summary>The map's red dot: today's quests are new, or one can be claimed.</summary>
    public static bool CheckHasNoti()
    {
        CheckDay();
        return Common.GetInt(KeyShown) != 1 || listQuest.Exists(CanClaim) || CanClaim(questFinal);
    }

    /// <summary>Whether winning a level would still advance a quest, for the lose screen.</summary>
    public static bool NeedShowMissingIcon()
    {
        CheckDay();
        return IsUnlocked && !IsClaimed(questFinal)
            && listQuest.Exists(quest => quest.id is IdQuestCoin or IdQuestWin or IdQuestLike && IsOpen(quest));
    }
}
