namespace EventHalloween;

/// <summary>The candy event: its round, and the candies on their way from a level to the player's balance.</summary>
public static class APIManager
{
    sealed class State
    {
        public EventModel? Round;
        public int Collected;
        public bool IsBanked;
    }

    static readonly PerStage<State> state = new(static () => new());

    static DataHalloween Saved => DataManager.Get().halloween;

    public static HalloweenConfig Config => TableManager.Instance.tableHalloween.halloweenConfig;

    /// <summary>The current round, which stays for a while after its end; null while there is none.</summary>
    public static ref EventModel? eventData => ref state.Value.Round;

    /// <summary>Candies collected in the running level, or in the last one until it is put away.</summary>
    public static int countCandyLv => state.Value.Collected;

    /// <summary>What that level has added to the balance: nothing unless it was won.</summary>
    public static int BankedCandy => state.Value.IsBanked ? countCandyLv : 0;

    /// <summary>Seconds until it ends; 0 while there is none.</summary>
    public static int GetTimeRemainEvent() => eventData?.SecondsLeft ?? 0;

    /// <summary>Seconds until the round and its board are forgotten; 0 while there is none.</summary>
    public static int GetTimeShowEvent() => eventData?.SecondsShown ?? 0;

    public static bool UnlockFeature() => GameUtils.IsFeatureUnlocked(TableManager.Instance.tableGlobal.halloweenUnlock);
    public static bool HasClaimedAllReward() => CandyStage.All.All(static stage => stage.IsCleared);

    /// <summary>The round runs, and there are still tiles to spend candies on.</summary>
    public static bool HasTilesInPlay() => eventData is { IsRunning: true } && !HasClaimedAllReward();
    public static bool NeedsCandy() => UnlockFeature() && HasTilesInPlay();

    public static bool IsShowFirstTime() => GetTimeRemainEvent() > 0 && !Saved.FirstTimeShow;
    public static void SetKeyShowFirstTime() => Saved.FirstTimeShow = true;

    public static void GetEventData()
    {
        if (!TimeUtils.useServerTime) return;
        new APIGetCurrent(TableManager.Instance.tableHalloween.event_type).Fetch(static reply => TakeRound(reply.eventData));
    }

    static void TakeRound(EventModel? round)
    {
        if (eventData.StaysBefore(round)) return;
        eventData = round;
        Saved.BeginRound(round is { SecondsShown: > 0 } ? round.id : 0);
    }

    public static int GetNumCandyInlevel(int level)
    {
        if (!NeedsCandy() || Config.candyPerLvl.Find(r => r.levelFrom <= level && level <= r.levelTo) is not { } row) return 0;
        return Stage.Current.Random.Next(row.minCandy, Math.Max(row.minCandy, row.maxCandy));
    }

    /// <summary>An order with a candy was served. Returns how many it counts for.</summary>
    public static int CountCandyInLevel()
    {
        int amount = Saved.DoubleCandy ? 2 : 1;
        state.Value.Collected += amount;
        EventManager.Fire(new CandyAddEvent());
        return amount;
    }

    public static void AddCandyWin()
    {
        if (countCandyLv <= 0) return;
        state.Value.IsBanked = true;
        Saved.AddCandy(countCandyLv, new() { ["change_type"] = "GAMEPLAY_WIN", ["location"] = GameAnalytics.GetTrackingLocation() });
    }

    public static void OnResetLevel()
    {
        state.Value.Collected = 0;
        state.Value.IsBanked = false;
    }

    public static void ClearAllData() => state.Reset();
}
