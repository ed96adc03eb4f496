using GamePlay;

namespace EventHT;

/// <summary>The hotel tournament: its rounds, the points that won levels bring, the player's group and the claims.</summary>
public static class APIManager
{
    const string KeyIntro = "intro_event_ht", KeyCacheScore = "score_event_ht";

    sealed class State
    {
        public readonly RankedRounds<EventModel, MeData> Rounds = new(hasLevels: false, outbox: new(KeyCacheScore,
            (score, id, win) => new APIAddScore(score, id, win), id => new APIGetMe(id), me => me.score));
        public readonly Dictionary<int, List<RewardEventInfor>> Rewards = [];
        public readonly Dictionary<int, List<ItemLeaderData>> Groups = [];
        public ScoreDetail Detail = new();
        public int Delivered;
    }

    static readonly PerStage<State> state = new(static () => new());

    static RankedRounds<EventModel, MeData> Rounds => state.Value.Rounds;
    static ScoreDetail scoreDetail => state.Value.Detail;
    static TableGlobal Rules => TableManager.Instance.tableGlobal;

    /// <summary>The current tournament; null while there is none.</summary>
    public static EventModel? eventData => Rounds.Current;

    /// <summary>Points that the server accepted since the map last showed them.</summary>
    public static ref int scoreCacheAdd => ref state.Value.Delivered;

    public static bool UnlockFeature() => GameUtils.IsFeatureUnlocked(Rules.unlockEventHT);

    /// <summary>False without a tournament, and for one that counts smiles before the player has met them.</summary>
    public static bool IsUnlockEventCountBy() => eventData != null
        && (eventData.count_by != EventCountType.Smile || GameUtils.IsFeatureUnlocked(GamePlayDataManager.generalData.unlockSmile));

    /// <summary>The current tournament if the player's levels count for it now.</summary>
    public static EventModel? Playable => eventData is { IsRunning: true } && UnlockFeature() && IsUnlockEventCountBy() ? eventData : null;

    /// <param name="eventId">-1 for the current tournament.</param>
    public static int GetTimeRemainEvent(int eventId = -1) => Rounds.SecondsLeft(eventId);

    public static EventModel? GetModelEventInfor(int eventId) => Rounds.Find(eventId);
    public static MeData? GetMeData(int eventId) => Rounds.Standings.GetValueOrDefault(eventId);
    public static List<RewardEventInfor>? GetRewardValue(int eventId) => state.Value.Rewards.GetValueOrDefault(eventId);
    public static bool HasJoined(int eventId) => GetMeData(eventId) is { is_unlocked: not 0 };
    public static bool CanJoin(EventModel tournament) =>
        GetMeData(tournament.id) is { is_unlocked: 0 } me && me.score >= tournament.join_require;

    /// <summary>The group from the best down, with the player's newest score. Null until group and standing have arrived.</summary>
    public static List<ItemLeaderData>? GetRanking(int eventId)
    {
        if (!state.Value.Groups.TryGetValue(eventId, out var group) || GetMeData(eventId) is not { } me) return null;
        var rows = group.Exists(static row => row.IsMe) ? group : group.Append(new() { user_id = DataLoginUtils.SyncUserId });
        return [.. rows.Select(row => row.IsMe ? row with { score = me.score } : row).OrderByDescending(static row => row.score)];
    }

    /// <summary>The first ended tournament with an unclaimed reward, or -1.</summary>
    public static int HasRewardEventId() => Rounds.FirstUnclaimed;

    public static bool HasKeyShowIntro(int eventId) => DataUtils.GetInt(KeyIntro + eventId, 0) == 1;
    public static void SetKeyShowIntro(int eventId) => DataUtils.SetInt(KeyIntro + eventId, 1);

    /// <summary>The picture of what the tournament counts.</summary>
    public static string GetIconEvent(EventModel? tournament) => tournament?.count_by switch
    {
        EventCountType.EarnCoin => "coin",
        EventCountType.Like => "like",
        EventCountType.Smile => "smile",
        EventCountType.WinLevel => "win",
        EventCountType.MatchKey => "match_key",
        EventCountType.CleanRoom => "clean",
        EventCountType.Drink => "drink",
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
        if (GetTimeRemainEvent() <= 0 || GetMeData(eventData!.id) == null) GetEventData();
        else SubmitKept(eventData);
        GetEventRewardEnd();
    }

    public static void GetEventData() => Rounds.FetchCurrent(new APIGetEventData(), tournament =>
    {
        if (tournament.SecondsLeft <= 0) return;
        SubmitKept(tournament);
        GetNewMeData(tournament.id);
        GetEventRewardConfig(tournament.id);
        GetLeaderBoardEvent(tournament.id);
    });

    /// <summary>Asks for the ended tournaments with rewards, and loads what the result screen of the first one needs.</summary>
    public static void GetEventRewardEnd() => Rounds.FetchUnclaimed(new APIGetReward(), id => state.Value.Groups.Remove(id), eventId =>
    {
        GetEventRewardConfig(eventId);
        GetLeaderBoardEvent(eventId);
        Rounds.FetchRecord(new APIGetEventInfor(eventId));
        GetNewMeData(eventId);
    });

    public static void GetNewMeData(int eventId) => new APIGetMe(eventId).Fetch(reply => Rounds.Standings[eventId] = reply.meData);

    public static void GetLeaderBoardEvent(int eventId) =>
        new APIGetLeaderBoard(eventId).Fetch(reply => state.Value.Groups[eventId] = reply.rows);

    static void GetEventRewardConfig(int eventId) =>
        new APIGetRewardConfig(eventId).Fetch(reply => state.Value.Rewards[eventId] = reply.rows);

    /// <summary>Fetches the group again if the player is in one.</summary>
    public static void CheckToGetLeaderBoard()
    {
        if (eventData is { SecondsLeft: > 0 } tournament && UnlockFeature() && HasJoined(tournament.id))
            GetLeaderBoardEvent(tournament.id);
    }

    public static void TrackCleanRoom()
    {
        if (GetTimeRemainEvent() > 0) scoreDetail.cleanRoom++;
    }

    /// <param name="served">How often each food was served in the level.</param>
    public static void TrackDrinkServe(IReadOnlyDictionary<string, int> served)
    {
        if (GetTimeRemainEvent() > 0) scoreDetail.numDrink = GetDrinkList().Sum(served.GetValueOrDefault);
    }

    static List<string> GetDrinkList() =>
        Rules.listDrinkSpecial.GetValueOrDefault($"hotel{GamePlayManager.currentHotel}", Rules.listDrink);

    public static void ClearScore() => state.Value.Detail = new();

    /// <summary>The points that the running level would bring if it were won now.</summary>
    public static int GetCurrentScore() => Playable?.count_by switch
    {
        null => 0,
        EventCountType.Drink => Rules.listDrink.Sum(AchievementManager.dicFoodServe.GetValueOrDefault),
        { } countBy => scoreDetail.Points(countBy, GamePlayManager.dataCount, GamePlayManager.dataCount.gold),
    };

    /// <summary>Submits the points of a won level.</summary>
    /// <param name="onlyCoin">The coins were doubled afterwards, which matters only where coins count.</param>
    public static void OnGameWin(LevelDataCount level, int coinTotal, bool onlyCoin)
    {
        var detail = scoreDetail;
        // Now and not at the reply: a slow one would clear what the next level has counted.
        ClearScore();
        Rounds.WhenCertain(() => Submit(detail, level, coinTotal, onlyCoin));
    }

    static void Submit(ScoreDetail detail, LevelDataCount level, int coinTotal, bool onlyCoin)
    {
        if (Playable is not { } tournament || (onlyCoin && tournament.count_by != EventCountType.EarnCoin)) return;
        int points = detail.Points(tournament.count_by, level, coinTotal);
        if (points > 0) Rounds.Outbox.Submit(tournament.id, points, accepted => OnAccepted(tournament.id, accepted));
        else CheckToGetLeaderBoard();
    }

    static void SubmitKept(EventModel tournament) =>
        Rounds.Outbox.SubmitKept(tournament.id, accepted => OnAccepted(tournament.id, accepted));

    static void OnAccepted(int eventId, int points)
    {
        if (points == 0) return;
        GetNewMeData(eventId);
        if (HasJoined(eventId)) GetLeaderBoardEvent(eventId);
        scoreCacheAdd += points;
    }

    /// <summary>Joins a group. A refusal calls neither callback.</summary>
    public static void SetClaimUnlock(int eventId, List<GameRewardItem> gift, Action? onFinish, Action? onError) =>
        new APISetClaimUnlock(eventId) { Gift = gift }.Send(_ =>
        {
            if (GetMeData(eventId) is { } standing) standing.is_unlocked = 1;
            onFinish?.Invoke();
        }, onError);

    /// <summary>Claims the reward of an ended tournament. A refusal calls neither callback.</summary>
    public static void SetClaimRewardEvent(int eventId, List<GameRewardItem> gift, Action? onFinish, Action? onError) =>
        Rounds.Claim(new APIClaimRewardEvent(eventId) { Gift = gift }, eventId, onFinish, onError);

    /// <summary>After a login, a choice of data or a logout.</summary>
    public static void RefreshUserData()
    {
        if (Rounds.ForgetOtherPlayer())
        {
            state.Value.Rewards.Clear();
            state.Value.Groups.Clear();
            scoreCacheAdd = 0;
            ClearScore();
        }
        StartGame();
    }
}
