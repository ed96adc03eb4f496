namespace EventTulip;

/// <summary>The tulip event: levels in a hotel of its own, in stages that each end with a gift. A loss restarts the stage.</summary>
public static class APIManager
{
    public const int NoRewind = -1;

    sealed class State
    {
        public EventModel? Round;
        public bool Played, QuestsCaughtUp;
        public int RewoundFrom = NoRewind;
    }

    static readonly PerStage<State> state = new(static () => new());

    static DataTulip Saved => DataManager.Get().tulip;
    static ModelDownload Package => data.bundle_game_play;

    public static TableEventTulip data => TableManager.Instance.tableEventTulip;
    public static int HotelId => Package.hotel_id;

    /// <summary>The current round; null while there is none.</summary>
    public static ref EventModel? eventData => ref state.Value.Round;

    /// <summary>One of its levels was played: the map opens the event again.</summary>
    public static ref bool playTulip => ref state.Value.Played;

    /// <summary>The levels won before the last rewind, until the event's popup has shown it.</summary>
    public static ref int levelReset => ref state.Value.RewoundFrom;

    /// <summary>Seconds until the event is over; 0 when there is none.</summary>
    public static int GetTimeRemainEvent() => eventData?.SecondsLeft ?? 0;

    public static bool UnlockFeature() => GameUtils.IsFeatureUnlocked(TableManager.Instance.tableGlobal.tulipUnlock);
    public static bool HasShowFirstTime() => Saved.GetInt("first") == 1;
    public static void SetKeyShowFirstTime() => Saved.SetInt("first", 1);

    /// <summary>Levels won, counted across all stages.</summary>
    public static int GetCurrentLevel() => Saved.GetInt("lv");
    public static void SetLevel(int level) => Saved.SetInt("lv", level);

    /// <summary>Stage gifts claimed.</summary>
    public static int GetCurrentStage() => Saved.GetInt("stg");
    public static void SetStage(int stage) => Saved.SetInt("stg", stage);

    public static int GetMaxStage() => data.stage_data.Count;
    public static bool GetAllStage() => GetCurrentStage() >= GetMaxStage();

    /// <summary>After the last gift, the last stage stays the current one.</summary>
    public static StageData GetCurrentStageData() => data.stage_data[Math.Min(GetCurrentStage() + 1, GetMaxStage())];

    /// <summary>A loss would take back levels that are won, so a replay is offered.</summary>
    public static bool IsShowNSC() => GetCurrentLevel() >= GetCurrentStageData().level_from;

    public static bool IsGiftDue() => !GetAllStage() && GetCurrentLevel() >= GetCurrentStageData().level_to;

    public static bool HotelDownloaded() => DataManager.Get().download.GetInt(Package.file_key) >= Package.version;

    /// <summary>Does nothing while that download is running.</summary>
    public static void DownloadHotel(Action? onError = null) => BundleGamePlayManager.Download(Package, onError: onError);

    public static void GetEventData()
    {
        if (TimeUtils.useServerTime) new APIGetCurrent(data.event_type).Fetch(static reply => TakeRound(reply.eventData));
    }

    static void TakeRound(EventModel? round)
    {
        if (eventData.StaysBefore(round, owesReward: playTulip)) return;
        eventData = round;
        int id = round is { SecondsLeft: > 0 } ? round.id : 0;
        if (Saved.BeginRound(id))
        {
            playTulip = false;
            levelReset = NoRewind;
            ChapterManager.ResetScoreOnEventEnd(EventTypeIngame.tulip);
        }
        if (id == 0) return;
        HeartEventManager.Init();
        if (!HotelDownloaded()) DownloadHotel();
        if (state.Value.QuestsCaughtUp) return;
        state.Value.QuestsCaughtUp = true;
        ChapterManager.AddScoreEventForOldUser();
    }

    public static void LevelUp()
    {
        int won = GetCurrentLevel() + 1;
        ChapterManager.CountEventCompleteLevel(EventTypeIngame.tulip, won);
        SetLevel(won);
    }

    /// <summary>A level is lost: one heart, and back to the start of the stage.</summary>
    public static void ResetLevel()
    {
        levelReset = GetCurrentLevel();
        HeartEventManager.Minus();
        SetLevel(GetCurrentStageData().level_from - 1);
        ChapterManager.ResetScoreOnLoseEvent(EventTypeIngame.tulip, GetCurrentLevel());
    }

    /// <summary>Moves on to the next stage and hands over the gift of this one in a reward box.</summary>
    public static void ClaimStage()
    {
        if (!IsGiftDue()) return;
        var gift = GetCurrentStageData().reward;
        SetStage(GetCurrentStage() + 1);
        Dictionary<string, object> report = new()
        {
            ["event_tulip_id"] = eventData?.id ?? 0,
            ["stage"] = GetCurrentStageData().stage,
            ["level"] = GetCurrentLevel(),
            ["detail"] = "claim stage event tulip",
        };
        UIUtils.CreatRewardBox(new() { rewards = gift }, report);
        GameAnalytics.TrackEvent("ClaimStageTulip", report);
    }

    public static void ClearAllData() => state.Reset();
}
