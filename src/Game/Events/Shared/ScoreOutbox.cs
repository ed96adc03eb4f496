/// <summary>
/// Submits the scores of a leaderboard event, one at a time. What the server has not confirmed goes with the next submission of
/// the same round, or when the player comes to the map. Submissions have no id, so the player's total is fetched before each: it
/// shows whether the last one arrived.
/// </summary>
/// <param name="key">The start of its preference keys.</param>
/// <param name="addScore">Makes the request from score, event id and number of wins.</param>
/// <param name="getMe">Makes the request for the player's standing from the event id.</param>
/// <param name="bestOf">The player's record, for an event that ranks single runs.</param>
sealed class ScoreOutbox<TStanding>(
    string key,
    Func<int, int, int, APIAddScoreRequest> addScore,
    Func<int, APIEventRequest<APIStandingResult<TStanding>>> getMe,
    Func<TStanding, int> totalOf,
    Func<TStanding, int>? bestOf = null) where TStanding : class
{
    /// <param name="Wins">0 for one that only repeats what is kept.</param>
    sealed record Submission(int UserId, int EventId, int Score, int Wins, Action<int> OnDone)
    {
        /// <summary>False after a change of account.</summary>
        public bool IsOwn => UserId == DataLoginUtils.SyncUserId;
    }

    /// <summary>The first one is under way.</summary>
    readonly Queue<Submission> queue = [];

    /// <param name="onDone">Gets the points that the server confirmed, kept ones included; 0 if there are none.</param>
    public void Submit(int eventId, int score, Action<int> onDone)
    {
        // Stored before any request, so that closing the game loses nothing.
        var unsent = new UnsentScore(key, eventId);
        unsent.Score += score;
        unsent.Wins++;
        unsent.Best = Math.Max(unsent.Best, score);
        Enqueue(new(DataLoginUtils.SyncUserId, eventId, score, Wins: 1, onDone));
    }

    /// <summary>Sends what earlier submissions could not deliver, if there is anything.</summary>
    /// <inheritdoc cref="Submit"/>
    public void SubmitKept(int eventId, Action<int> onDone) =>
        Enqueue(new(DataLoginUtils.SyncUserId, eventId, Score: 0, Wins: 0, onDone));

    void Enqueue(Submission submission)
    {
        queue.Enqueue(submission);
        if (queue.Count == 1) Begin(submission);
    }

    void Begin(Submission submission)
    {
        var unsent = new UnsentScore(key, submission.EventId);
        // The submission before this one has also brought the points of those that waited.
        if (!submission.IsOwn || unsent.Wins == 0)
        {
            Finish(0);
            return;
        }
        APIExtensions.SendPostAPI(getMe(submission.EventId), reply =>
        {
            if (submission.IsOwn && reply.IsSucessRequest()) Send(submission, unsent, reply.meData);
            else Finish(0);
        }, (_, _) => Finish(0));
    }

    void Send(Submission submission, UnsentScore unsent, TStanding? standing)
    {
        int total = standing == null ? 0 : totalOf(standing);
        int best = bestOf == null ? int.MaxValue : standing == null ? 0 : bestOf(standing);
        int confirmed = unsent.RemoveIfBooked(total);
        SendNext(onRefused: DropSubmission);

        // The server cannot find the best run in a sum, so a record goes ahead in a request of its own.
        void SendNext(Action onRefused)
        {
            if (unsent.Wins == 0)
            {
                Done();
                return;
            }
            bool isRecord = unsent.Wins > 1 && unsent.Best > best;
            if (isRecord) best = unsent.Best;
            Post(isRecord ? best : unsent.Score, isRecord ? 1 : unsent.Wins, onRefused);
        }

        void Post(int score, int wins, Action onRefused)
        {
            unsent.MarkSent(score, wins, total);
            APIExtensions.SendPostAPI(addScore(score, submission.EventId, wins), reply =>
            {
                if (!submission.IsOwn) Finish(0);
                else if (reply.IsSucessRequest())
                {
                    total += score;
                    confirmed += unsent.RemoveSent();
                    SendNext(onRefused: Done);
                }
                else
                {
                    unsent.UnmarkSent();
                    onRefused();
                }
            }, (_, _) => Done());
        }

        void Done() => Finish(confirmed);

        // The refused points are not tried again; older and newer ones are.
        void DropSubmission()
        {
            unsent.Score -= submission.Score;
            unsent.Wins -= submission.Wins;
            if (unsent.Best == submission.Score) unsent.Best = queue.Skip(1).Select(static later => later.Score).DefaultIfEmpty().Max();
            Done();
        }
    }

    void Finish(int confirmed)
    {
        var done = queue.Dequeue();
        if (queue.TryPeek(out var next)) Begin(next);
        done.OnDone(confirmed);
    }
}
