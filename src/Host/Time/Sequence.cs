/*
 * A tween made of other tweens, each with a start time. Time arrives through Tween.GoTo, and Show
 * passes it on to the parts, round by round. Taken keeps Tweens from stepping the parts as well.
 */
namespace Lobbyhop.Host;

/// <summary>Runs tweens one after another or in parallel. A long frame skips no callback and loses no time.</summary>
public sealed class Sequence(Node? owner) : Tween(owner, 0)
{
    readonly List<(double Start, Tween Tween)> parts = [];
    double lastStart;
    int round;

    /// <summary>After everything so far.</summary>
    public Sequence Append(Tween tween) => Insert(Length, tween);

    /// <summary>Together with the one appended last.</summary>
    public Sequence Join(Tween tween) => Insert(lastStart, tween);
    public Sequence Wait(float seconds) => Append(new Tween(Owner, seconds));
    public Sequence Call(Action action) => Append(new Tween(Owner, 0).Then(action));

    public Sequence Insert(double start, Tween tween)
    {
        tween.Taken = true;
        // Parts stay sorted by start, which ShowRound relies on when it stops at the first one
        // still ahead. Equal starts keep the order of insertion.
        int place = parts.FindIndex(p => p.Start > start);
        parts.Insert(place < 0 ? parts.Count : place, (start, tween));
        lastStart = start;
        Length = Math.Max(Length, start + tween.FullLength);
        return this;
    }

    protected override void Show(double time, bool end)
    {
        // With a length of 2, a jump from round 0 to time 5 gives 2: two rounds are completed and
        // rewound, then the third is shown at 1. The last round is not rewound.
        int now = end ? Rounds - 1 : Length > 0 ? (int)(time / Length) : round;
        while (round < now && Alive)
        {
            ShowRound(Length, end: true);
            round++;
            foreach (var (_, tween) in parts) tween.Rewind();
        }
        ShowRound(end ? Length : time - round * Length, end);
    }

    void ShowRound(double time, bool end)
    {
        // Parts that ended earlier in the round ignore the call, so their callbacks run once per
        // round.
        for (int i = 0; i < parts.Count && Alive; i++)
        {
            var (start, tween) = parts[i];
            if (time < start) return;
            if (tween.Owner is { Alive: false }) tween.Kill();
            else if (end) tween.Complete();
            else tween.GoTo(time - start);
        }
    }

    internal override void Rewind()
    {
        base.Rewind();
        round = 0;
        foreach (var (_, tween) in parts) tween.Rewind();
    }
}
