namespace Lobbyhop.Bot;

/// <summary>What the waiter should do after all that he has been asked for: fetch two things, then bring both.</summary>
sealed class WaiterPlan
{
    readonly List<int> jobs = HotelView.JobsOf(Waiter);
    readonly List<Source> sources = Source.All();

    /// <summary>What he will hold after his jobs that no wish has claimed yet.</summary>
    readonly List<string> spare = [.. Waiter.listHand.Where(static h => h.isTake).Select(static h => h.itemName)];

    static PlayerController Waiter => PlayerController.Instance!;

    /// <summary>He waters bed after bed only while no other job waits.</summary>
    bool IsWatering => HotelView.Things<InteractToStartPumps>()
        .Any(pump => jobs.Contains(pump.PositionId) && HotelView.Count(pump.listFlower, FlowerStatus.Seeds) > 1);

    public static Component? NextTap(Skill skill) => Waiter.GetNumPositon() >= skill.Ahead ? null : new WaiterPlan().Decide();

    Component? Decide()
    {
        jobs.ForEach(Foresee);
        var open = OpenWishes();
        if (open.Count == 0 || IsWatering && open[0].Urgency < Wish.Pressing) return null;
        if (open[0].Item == null) return open[0].Place.touchArea;

        int freeHands = 2 - spare.Count;
        // What he holds, ready or raw, goes to the first who want it.
        var ready = open.FindAll(w => w.Item != null && spare.Remove(w.Item));
        var raw = open.Except(ready).Where(w => SourceOf(w.Item)?.Needs is { } needs && spare.Remove(needs)).ToList();
        bool hurry = ready.Concat(raw).Any(static w => w.Urgency >= Wish.Pressing);
        var fetch = open.Except(ready).Except(raw).Select(FirstStepFor).FirstOrDefault(static s => s != null);
        if (freeHands > 0 && !hurry && fetch != null) return fetch.Thing.touchArea;
        if (open.Find(w => w.Item == null || ready.Contains(w) || raw.Contains(w)) is { } next)
            return raw.Contains(next) ? SourceOf(next.Item)!.Thing.touchArea : next.Place.touchArea;
        return freeHands <= 0 && jobs.Count == 0 ? HandToEmpty() : null;
    }

    /// <summary>Changes <see cref="spare"/> as the job at that position will.</summary>
    void Foresee(int position)
    {
        if (sources.Find(s => s.Position == position && (s.Needs == null || spare.Remove(s.Needs))) is { } source) spare.Add(source.Item);
    }

    List<Wish> OpenWishes()
    {
        var open = new List<Wish>();
        foreach (var wish in Wish.All())
            if (!jobs.Contains(wish.Position)) open.Add(wish);
            else if (wish.Item != null) spare.Remove(wish.Item);
        return open;
    }

    /// <summary>Null if there is none, or if his jobs will take the last one.</summary>
    Source? SourceOf(string? item) => sources.Find(s => s.Item == item && s.Stock > jobs.Count(job => job == s.Position));

    Source? FirstStepFor(Wish wish) => SourceOf(wish.Item) is { Needs: { } raw } ? SourceOf(raw) : SourceOf(wish.Item);

    /// <summary>Nobody wants what he holds any more.</summary>
    static Component? HandToEmpty()
    {
        if (GamePlayManager.Instance!.currentLevelData.no_trash == 1) return null;
        var hands = HandUiController.Instance!;
        return hands.throwLeft.Active ? hands.btnHandLeft : hands.btnHandRight;
    }
}
