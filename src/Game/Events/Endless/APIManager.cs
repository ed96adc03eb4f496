namespace EventEndless;

/// <summary>The endless challenge: its rounds, the player's standing, the leaderboards and the claims.</summary>
public static class APIManager
{
    public const int bestRank = 0, totalRank = 1;
    const string KeyCacheScore = "score_event_endless";

    sealed class State
    {
        public readonly RankedRounds<EventData, MeData> Rounds = new(hasLevels: true, outbox: new(KeyCacheScore,
            (score, id, win) => new APIAddScore(score, id, win), id => new APIGetMe(id), me => me.total_score, me => me.best_score));
        public readonly Dictionary<(int EventId, int RankType, int Page), List<ItemLeaderData>> Pages = [];
        public bool WonLevel, WatchedAd;
    }

    static readonly PerStage<State> state = new(static () => new());

    static RankedRounds<EventData, MeData> Rounds => state.Value.Rounds;

    /// <summary>The current round; null while there is none.</summary>
    public static EventData? eventData => Rounds.Current;

    /// <summary>A run was submitted since the map last showed the leaderboard.</summary>
    public static ref bool cacheWinLevel => ref state.Value.WonLevel;

    /// <summary>The run has had its one second chance for a video.</summary>
    public static ref bool isWatchAdsNSC => ref state.Value.WatchedAd;

    public static bool UnlockFeature() => GameUtils.IsFeatureUnlocked(TableManager.Instance.tableGlobal.unlockEndless);

    /// <param name="eventId">-1 for the current round.</param>
    public static int GetTimeRemainEvent(int eventId = -1) => Rounds.SecondsLeft(eventId);

    public static int GetTimeShowEvent() => eventData?.SecondsShown ?? 0;
    public static EventData? GetModelEventInfor(int eventId) => Rounds.Find(eventId);
    public static MeData? GetMeData(int eventId) => Rounds.Standings.GetValueOrDefault(eventId);

    /// <summary>The first ended round with unclaimed rank rewards, or -1.</summary>
    public static int HasRewardEventId() => Rounds.FirstUnclaimed;

    /// <summary>The picture of what the round counts.</summary>
    public static string GetIconEvent(EventData? round) => round?.count_by switch
    {
        EventCountBy.Coin => "coin",
        EventCountBy.Like => "icon-like",
        EventCountBy.Smile => "icon-heart",
        EventCountBy.Key => "key",
        EventCountBy.MatchKey => "match_key",
        _ => "",
    };

    public static void StartGame()
    {
        GetEventData();
        GetEventRewardEnd();
    }

    /// <summary>Asks again for a round that is over or did not arrive whole, so that neither needs a restart.</summary>
    public static void OnMapStart()
    {
        if (GetTimeShowEvent() <= 0 || GetMeData(eventData!.id) == null) GetEventData();
        else SubmitKept(eventData);
        GetEventRewardEnd();
    }

    public static void GetEventData() => Rounds.FetchCurrent(new APIGetCurrent(), round =>
    {
        if (round.SecondsShown <= 0) return;
        SubmitKept(round);
        GetNewMeData(round.id);
        GetFirstPages(round.id);
    });

    /// <summary>Asks for the ended rounds with rewards, and loads what the result screen of the first one needs.</summary>
    public static void GetEventRewardEnd() => Rounds.FetchUnclaimed(new APIGetReward(), DropPages, eventId =>
    {
        GetFirstPages(eventId);
        Rounds.FetchRecord(new APIGetEventInfor(eventId));
        GetNewMeData(eventId);
    });

    static void DropPages(int eventId)
    {
        foreach (var page in state.Value.Pages.Keys.Where(key => key.EventId == eventId).ToList()) state.Value.Pages.Remove(page);
    }

    static void GetNewMeData(int eventId) => new APIGetMe(eventId).Fetch(reply =>
    {
        Rounds.Standings[eventId] = reply.meData;
        if (reply.meData != null) SetHotelPlay(reply.meData, eventId);
    });

    static void SetHotelPlay(MeData standing, int eventId)
    {
        if (GetTimeRemainEvent(eventId) <= 0 || (standing.hotel_id > 0 && HotelDataManager.IsUnLock(standing.hotel_id))) return;
        var type = TableManager.Instance.tableEndless.endlessType;
        standing.hotel_id = type switch
        {
            EndlessType.MaxId => HotelDataManager.GetNewestUnlockedHotelId(),
            EndlessType.RandomOpen or EndlessType.RandomFix => RandomHotel(),
            EndlessType.RandomClick => -1,
            _ => standing.hotel_id,
        };
        new APISetHotelPlay(eventId, type is EndlessType.MaxId or EndlessType.RandomFix ? standing.hotel_id : -1).Fetch();
    }

    public static int RandomHotel() => Stage.Current.Random.Next(1, HotelDataManager.GetNewestUnlockedHotelId() + 1);

    /// <summary>Submits a finished run.</summary>
    public static void OnGameWin(int scoreAdd)
    {
        isWatchAdsNSC = false;
        if (eventData is not { } round) return;
        cacheWinLevel = true;
        Rounds.Outbox.Submit(round.id, scoreAdd, accepted => OnAccepted(round.id, accepted));
    }

    static void SubmitKept(EventData round) => Rounds.Outbox.SubmitKept(round.id, accepted => OnAccepted(round.id, accepted));

    static void OnAccepted(int eventId, int points)
    {
        if (points == 0) return;
        GetNewMeData(eventId);
        CheckToGetNewLeader();
    }

    static List<ItemLeaderData>? GetLeaderCache(int eventId, int rankType, int page) =>
        state.Value.Pages.GetValueOrDefault((eventId, rankType, page));

    /// <summary>From the cache if it is there, else from the server.</summary>
    /// <param name="onMaxPage">The page lies past the last one.</param>
    public static void GetLeaderBoardEvent(
        int eventId, int rankType, int page,
        Action<List<ItemLeaderData>>? onFinish = null, Action? onFail = null, Action? onMaxPage = null)
    {
        if (GetLeaderCache(eventId, rankType, page) is { } cached)
        {
            onFinish?.Invoke(cached);
            return;
        }
        APIExtensions.SendPostAPI(new APIGetLeaderBoard(eventId, rankType, page), reply =>
        {
            if (reply.rows.Count == 0) onMaxPage?.Invoke();
            else if (!reply.IsSucessRequest()) onFail?.Invoke();
            else
            {
                state.Value.Pages[(eventId, rankType, page)] = reply.rows;
                onFinish?.Invoke(reply.rows);
            }
        }, (_, _) => onFail?.Invoke());
    }

    /// <summary>Fetches the leaderboards again while the round runs.</summary>
    public static void CheckToGetNewLeader()
    {
        if (eventData is not { SecondsLeft: > 0 } round) return;
        state.Value.Pages.Clear();
        GetFirstPages(round.id);
    }

    static void GetFirstPages(int eventId)
    {
        GetLeaderBoardEvent(eventId, bestRank, 0);
        GetLeaderBoardEvent(eventId, totalRank, 0);
    }

    /// <summary>Claims the rank rewards of an ended round. A refusal calls neither callback.</summary>
    public static void SetClaimRewardEvent(int eventId, List<GameRewardItem> gift, Action? onFinish, Action? onError) =>
        Rounds.Claim(new APIClaimRewardEvent(eventId) { Gift = gift }, eventId, onFinish, onError);

    /// <summary>Claims a personal goal, counted from 1. A refusal calls neither callback.</summary>
    public static void SetClaimRewardMe(int eventId, int level, List<GameRewardItem> gift, Action? onFinish, Action? onError) =>
        new APIClaimRewardMe(eventId, level) { Gift = gift }.Send(_ =>
        {
            GetMeData(eventId)?.level_me = level;
            onFinish?.Invoke();
        }, onError);

    /// <summary>The intro is due: once a round, unless the player has scored in it.</summary>
    public static bool HasShowFirstTimeEvent() =>
        eventData is { SecondsLeft: > 0 } round && DataUtils.GetInt(IntroKey, 0) != 1 && GetMeData(round.id) is null or { total_score: 0 };

    public static void SetKeyShowFirstTime() => DataUtils.SetInt(IntroKey, 1);

    static string IntroKey => $"{eventData?.id}_show_endless";

    /// <summary>After a login, a choice of data or a logout.</summary>
    public static void RefreshUserData()
    {
        if (Rounds.ForgetOtherPlayer()) cacheWinLevel = false;
        state.Value.Pages.Clear();
        StartGame();
    }
}
