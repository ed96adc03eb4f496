namespace Lobbyhop.Bot;

/// <summary>What the waiter should do after all that he has been asked for: fetch two things, then bring both.</summary>
sealed class WaiterPlan(Skill skill)
{
    static PlayerController Waiter => PlayerController.Instance!;

    public Action<Finger>? Next()
    {
        if (Waiter.GetNumPositon() >= skill.Ahead) return null;
        var jobs = Jobs();
        var hands = Waiter.listHand.Where(static h => h.isTake).Select(static h => h.itemName).ToList();
        hands.AddRange(jobs.Select(static j => Source.At(j)?.Item).OfType<string>());
        var open = new List<Wish>();
        foreach (var wish in Wish.All())
            if (jobs.Contains(wish.Position)) hands.Remove(wish.Item);
            else open.Add(wish);
        if (open.Count == 0) return null;

        // What the hands hold already serves the first who want it.
        var covered = open.FindAll(w => hands.Remove(w.Item));
        int free = 2 - covered.Count - hands.Count;
        bool hurry = covered.Exists(static w => w.Urgency >= 1);
        if (free > 0 && !hurry && open.Except(covered).Select(w => Source.Of(w.Item, jobs)).FirstOrDefault(static s => s != null) is { } source)
            return finger => finger.Tap(source.Thing.Name);
        if (covered.Count > 0) return finger => finger.Tap(covered[0].Place.Name);
        return free <= 0 && jobs.Count == 0 ? ThrowAway() : null;
    }

    /// <summary>The waiting ones, and the one that he is busy with.</summary>
    static List<int> Jobs()
    {
        var jobs = Waiter.listCachePositionMove.ToList();
        if (Waiter is { status: CharacterStatus.Working, isRunning: false }) jobs.Add(Waiter.startIndex + 1);
        return jobs;
    }

    /// <summary>Nobody wants what he holds any more.</summary>
    static Action<Finger>? ThrowAway() =>
        GamePlayManager.Instance!.currentLevelData.no_trash == 1 ? null : static finger => finger.Tap(HandUiController.Instance!.btnHandLeft);
}
