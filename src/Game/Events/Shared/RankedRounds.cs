/// <summary>What the game knows of the rounds of an event with a leaderboard, and of the player's standing in them.</summary>
/// <param name="hasLevels">The event has levels of its own, so that a round has to wait for the end of the last one's.</param>
sealed class RankedRounds<TEvent, TStanding>(bool hasLevels, ScoreOutbox<TStanding> outbox)
    where TEvent : EventRecord where TStanding : class
{
    public const int None = -1;

    readonly Dictionary<int, TEvent> dicEvent = [];
    readonly List<Action> waiting = [];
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
        if (hasLevels && Current.StaysBefore(reply.eventData)) return;
        Current = reply.eventData;
        userId = DataLoginUtils.SyncUserId;
        if (Current != null)
        {
            dicEvent[Current.id] = Current;
            onRound(Current);
        }
        foreach (var action in waiting) action();
        waiting.Clear();
    });

    /// <summary>Runs it as soon as it is certain which round is on: now, or with the reply that brings the next one.</summary>
    public void WhenCertain(Action action)
    {
        if (Current is { IsRunning: true }) action();
        else waiting.Add(action);
    }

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

    /// <summary>Forgets everything if it was another player's. False if it was the same one's.</summary>
    public bool ForgetOtherPlayer()
    {
        if (userId == DataLoginUtils.SyncUserId) return false;
        userId = DataLoginUtils.SyncUserId;
        Current = null;
        dicEvent.Clear();
        Standings.Clear();
        listEventReward.Clear();
        waiting.Clear();
        return true;
    }
}
