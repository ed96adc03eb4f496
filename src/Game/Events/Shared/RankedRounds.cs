/// <summary>What the game knows of the rounds of an event with a leaderboard, and of the player's standing in them.</summary>
sealed class RankedRounds<TEvent, TStanding>(ScoreOutbox<TStanding> outbox) where TEvent : EventRecord where TStanding : class
{
    public const int None = -1;

    readonly Dictionary<int, TEvent> dicEvent = [];
    List<int> listEventReward = [];
    int userId;

    public TEvent? Current { get; private set; }
    public Dictionary<int, TStanding?> Standings { get; } = [];
    public ScoreOutbox<TStanding> Outbox => outbox;

    /// <summary>The first ended round with unclaimed rank rewards, or <see cref="None"/>.</summary>
    public int FirstUnclaimed => listEventReward.FirstOrDefault(None);

    public TEvent? Find(int id) => dicEvent.GetValueOrDefault(id);

    /// <param name="id"><see cref="None"/> for the current round.</param>
    public int SecondsLeft(int id) => (id == None ? Current : Find(id))?.SecondsLeft ?? 0;

    /// <param name="onRound">Not called if no round is on.</param>
    public void FetchCurrent(APIEventRequest<APIEventResult<TEvent>> request, Action<TEvent> onRound) => request.Fetch(reply =>
    {
        Current = reply.eventData;
        userId = DataLoginUtils.SyncUserId;
        if (Current == null) return;
        dicEvent[Current.id] = Current;
        onRound(Current);
    });

    public void FetchRecord(APIEventRequest<APIEventResult<TEvent>> request) => request.Fetch(reply =>
    {
        if (reply.eventData is { } record) dicEvent[record.id] = record;
    });

    /// <summary>The standing of a newly listed round is dropped: it may be from before the end, and the prize follows from it.</summary>
    /// <param name="dropRanking">Does the same for that round's leaderboard.</param>
    /// <param name="onFirst">Gets the id of the first one, if there is any.</param>
    public void FetchUnclaimed(APIEventRequest<APIGetRewardResult> request, Action<int> dropRanking, Action<int> onFirst) =>
        request.Fetch(reply =>
        {
            foreach (int id in reply.listEventReward.Except(listEventReward))
            {
                Standings.Remove(id);
                dropRanking(id);
            }
            listEventReward = reply.listEventReward;
            if (listEventReward is [int first, ..]) onFirst(first);
        });

    public void Claim(APIEventRequest<APIResultBase> request, int id, Action? onFinish, Action? onError) => request.Send(_ =>
    {
        onFinish?.Invoke();
        listEventReward.Remove(id);
    }, onError);

    /// <summary>Every login clears, so the unsent score goes only if it was another player's.</summary>
    public void Clear()
    {
        if (Current != null && userId != DataLoginUtils.SyncUserId) outbox.Discard(Current.id);
        Current = null;
        dicEvent.Clear();
        Standings.Clear();
        listEventReward.Clear();
    }
}
