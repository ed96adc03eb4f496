/// <summary>
/// Submits the scores of a leaderboard event, one at a time. What the server has not confirmed goes with the next submission of
/// the same round. Submissions have no id, so the player's total is fetched before each: it shows whether the last one arrived.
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
        unsent.Best = Math.Max(unsent.Best, submission.Score);
        APIExtensions.SendPostAPI(getMe(submission.EventId), reply =>
        {
            if (submission.IsOwn && reply.IsSucessRequest()) Send(submission, unsent, reply.meData);
            else Finish(0);
        }, (_, _) => Finish(0));
    }

    void Send(Submission submission, UnsentScore unsent, TStanding? standing)
    {
        int total = standing == null ? 0 : totalOf(standing);
        int confirmed = unsent.RemoveIfBooked(total);
        // The server cannot find the best run in a sum, so a record goes ahead in a request of its own.
        if (bestOf != null && unsent.Wins > 1 && unsent.Best > (standing == null ? 0 : bestOf(standing)))
            Post(unsent.Best, wins: 1, SendRest, DropSubmission);
        else Post(unsent.Score, unsent.Wins, Done, DropSubmission);

        void SendRest() => Post(unsent.Score, unsent.Wins, Done, Done);
        void Done() => Finish(confirmed);

        void Post(int score, int wins, Action onAccepted, Action onRefused)
        {
            unsent.MarkSent(score, wins, total);
            APIExtensions.SendPostAPI(addScore(score, submission.EventId, wins), reply =>
            {
                if (!submission.IsOwn) Finish(0);
                else if (reply.IsSucessRequest())
                {
                    total += score;
                    confirmed += unsent.RemoveSent();
                    onAccepted();
                }
                else
                {
                    unsent.UnmarkSent();
                    onRefused();
                }
            }, (_, _) => Done());
        }

        // The refused points are not tried again; older ones are.
        void DropSubmission()
        {
            unsent.Score -= submission.Score;
            unsent.Wins--;
            if (unsent.Best == submission.Score) unsent.Best = 0;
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
