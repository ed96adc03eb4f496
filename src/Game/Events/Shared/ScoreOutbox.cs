/// <summary>
/// Submits the scores of a leaderboard event, one at a time. What the server has not confirmed goes with the next submission of
/// the same round. Submissions have no id, so the player's total is fetched before each: it shows whether the last one arrived.
/// </summary>
/// <param name="key">The start of its preference keys.</param>
/// <param name="addScore">Makes the request from score, event id and number of wins.</param>
/// <param name="getMe">Makes the request for the player's standing from the event id.</param>
sealed class ScoreOutbox<TStanding>(
    string key,
    Func<int, int, int, APIAddScoreRequest> addScore,
    Func<int, APIEventRequest<APIStandingResult<TStanding>>> getMe,
    Func<TStanding, int> totalOf) where TStanding : class
{
    sealed record Submission(int UserId, int EventId, int Score, Action<int> OnDone)
    {
        /// <summary>False after a change of account.</summary>
        public bool IsOwn => UserId == DataLoginUtils.SyncUserId;
    }

    /// <summary>The first one is under way.</summary>
    readonly Queue<Submission> queue = [];

    /// <param name="onDone">Gets the points that the server confirmed, kept ones included; 0 if there are none.</param>
    public void Submit(int eventId, int score, Action<int> onDone)
    {
        queue.Enqueue(new(DataLoginUtils.SyncUserId, eventId, score, onDone));
        if (queue.Count == 1) Begin(queue.Peek());
    }

    public void Discard(int eventId) => new UnsentScore(key, eventId).Clear();

    void Begin(Submission submission)
    {
        if (!submission.IsOwn)
        {
            Finish(0);
            return;
        }
        // Stored before any request, so that closing the game loses nothing.
        var unsent = new UnsentScore(key, submission.EventId);
        unsent.Score += submission.Score;
        unsent.Wins++;
        APIHandler.SendPost(getMe(submission.EventId), reply =>
        {
            if (submission.IsOwn && reply.IsSucessRequest()) Send(submission, unsent, reply.meData is { } me ? totalOf(me) : 0);
            else Finish(0);
        }, (_, _) => Finish(0));
    }

    void Send(Submission submission, UnsentScore unsent, int total)
    {
        int booked = unsent.RemoveIfBooked(total);
        unsent.MarkSent(total);
        APIHandler.SendPost(addScore(unsent.Score, submission.EventId, unsent.Wins), OnReply, (_, _) => Finish(booked));

        void OnReply(APIResultBase reply)
        {
            if (!submission.IsOwn) Finish(0);
            else if (reply.IsSucessRequest()) Finish(booked + unsent.RemoveSent());
            else OnRefused();
        }

        // The refused points are not tried again; older ones are.
        void OnRefused()
        {
            unsent.Score -= submission.Score;
            unsent.Wins = 0;
            unsent.UnmarkSent();
            Finish(booked);
        }
    }

    void Finish(int confirmed)
    {
        var done = queue.Dequeue();
        if (queue.TryPeek(out var next)) Begin(next);
        done.OnDone(confirmed);
    }
}
