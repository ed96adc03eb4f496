/// <summary>Long goals of several steps, each step with a reward. The map announces a reached step once.</summary>
public static partial class AchievementManager
{
    public const int IdSmiles = 1, IdCoins = 2, IdBoosters = 3, IdAds = 4, IdUpgradeCoins = 5, IdWinStreak = 6, IdPurchases = 7,
        IdCleanRooms = 8, IdOutfits = 30, IdMiniGames = 49, IdMiniGameBoosters = 50, IdRubies = 51;

    sealed class State
    {
        public List<AchievementData> Rows = [];
        public readonly Dictionary<string, int> Served = [];
        public int ToAnnounce = -1;
        public Action? Listeners;
    }

    static readonly PerStage<State> state = new(static () => new());

    /// <summary>Raised after every count and claim.</summary>
    public static event Action onAchievementDataChangeEvent
    {
        add => state.Value.Listeners += value;
        remove => state.Value.Listeners -= value;
    }

    /// <summary>The table's rows, in the order of the last sort.</summary>
    public static List<AchievementData> database { get => state.Value.Rows; set => state.Value.Rows = value; }

    /// <summary>The achievement that the map should announce, or -1.</summary>
    public static int idRecoment => state.Value.ToAnnounce;

    static DataAchievement Saved => DataManager.Get().achievement;

    static void RaiseOnAchievementDataChangeEvent() => state.Value.Listeners?.Invoke();

    public static int GetScore(AchievementData row) => Saved.GetModel(row.id).score;

    /// <summary>The number of claimed steps, which is the index of the current one.</summary>
    public static int GetStep(AchievementData row) => Saved.GetModel(row.id).cls;

    public static bool IsComplete(AchievementData row) => GetStep(row) >= row.goals.Count;

    /// <summary>The score that the current step needs.</summary>
    public static int GetTarget(AchievementData row) =>
        row.type == AchievementType.CountUpgrade ? row.maxItemUpgrade : row.goals[GetStep(row)];

    public static bool CanClaim(AchievementData row) => !IsComplete(row) && GetScore(row) >= GetTarget(row);

    /// <summary>Nearest steps first and complete achievements last; also chooses what to announce.</summary>
    public static void SortListAchievement()
    {
        foreach (var row in database) row.percentDone = IsComplete(row) ? -1 : (float)GetScore(row) / GetTarget(row);
        state.Value.ToAnnounce = database.FindLast(row => CanClaim(row) && GetStep(row) >= Saved.GetModel(row.id).rcm)?.id ?? -1;
        database = [.. database.OrderByDescending(row => row.percentDone)];
        UIMap.Instance?.RefreshButtonOnMap();
    }

    public static bool HasCompleteItem() => database.Exists(CanClaim);

    /// <summary>The current step is not announced again.</summary>
    public static void SetRecomentAchievement(AchievementData row)
    {
        Saved.SetRecomentStage(row.id, GetStep(row) + 1);
        if (idRecoment == row.id) state.Value.ToAnnounce = -1;
    }

    public static void SetRecomentForList() => database.FindAll(CanClaim).ForEach(SetRecomentAchievement);

    /// <summary>Marks the current step and grants its reward.</summary>
    /// <returns>What was granted; null if the step is not reached.</returns>
    public static GameRewardItem? Claim(AchievementData row, bool doubled)
    {
        if (!CanClaim(row)) return null;
        int step = GetStep(row);
        var reward = row.rewards[step].Clone();
        if (doubled) reward.number *= 2;
        Saved.SetClaimStep(row.id, step + 1);
        GameUtils.SaveGameRewardItem(reward, raiseEvent: true, new()
        {
            ["change_type"] = doubled ? TRACK_EVENT_NAME.ACHIEVEMENT_CLAIM_X2 : TRACK_EVENT_NAME.ACHIEVEMENT_CLAIM,
            ["location"] = "Map",
            ["detail"] = row.id,
        });
        if (row.type == AchievementType.CountUpgrade) CheckUpgradeByHotel(row.hotelId);
        if (row.id == IdWinStreak) Saved.SetScore(row.id, GetScore(row) - row.goals[step]);
        ChapterManager.CountAchievementComplete(step + 1);
        RaiseOnAchievementDataChangeEvent();
        return reward;
    }

    public static string GetIconName(AchievementData row) => (row.type, row.id) switch
    {
        (AchievementType.CountFood, _) => $"achi_food{row.hotelId}",
        (AchievementType.CountUpgrade, _) => "achi_upgrade",
        (AchievementType.CountWinLevel, _) or (_, IdWinStreak) => "achi_win",
        (_, IdSmiles) => "achi_heart",
        (_, IdCoins or IdUpgradeCoins) => "achi_coin",
        (_, IdBoosters) => "achi_boost",
        (_, IdAds) => "achi_ads",
        (_, IdPurchases) => "achi_money",
        (_, IdCleanRooms) => "achi_clean",
        (_, IdOutfits) => "achi_fashion",
        (_, IdMiniGames or IdMiniGameBoosters or IdRubies) => "achi_minigame",
        _ => "",
    };
}
