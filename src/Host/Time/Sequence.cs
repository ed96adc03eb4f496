namespace Lobbyhop.Host;

/// <summary>Tweens one after another, some side by side. A long frame skips no notice and loses no time.</summary>
public sealed class Sequence(Node? owner) : Tween(owner, 0)
{
    readonly List<(float Start, Tween Tween)> parts = [];
    float lastStart;
    int round;

    /// <summary>After everything so far.</summary>
    public Sequence Append(Tween tween) => Insert(Seconds, tween);

    /// <summary>Together with the one appended last.</summary>
    public Sequence Join(Tween tween) => Insert(lastStart, tween);
    public Sequence Wait(float seconds) => Append(new Tween(Owner, seconds));
    public Sequence Call(Action action) => Append(new Tween(Owner, 0).Then(action));

    public Sequence Insert(float start, Tween tween)
    {
        Stage.Current.Tweens.Take(tween);
        int place = parts.FindIndex(p => p.Start > start);
        parts.Insert(place < 0 ? parts.Count : place, (start, tween));
        lastStart = start;
        Seconds = Math.Max(Seconds, start + tween.FullSeconds);
        return this;
    }

    protected override void Show(float time, bool end)
    {
        int now = end || Seconds == 0 ? round : (int)(time / Seconds);
        for (; round < now; round++)
        {
            ShowRound(Seconds);
            foreach (var (_, tween) in parts) tween.Rewind();
        }
        ShowRound(time - round * Seconds);
    }

    void ShowRound(float time)
    {
        for (int i = 0; i < parts.Count && Alive; i++)
        {
            var (start, tween) = parts[i];
            if (tween.Alive && time >= start) tween.Advance(time - start - tween.Elapsed);
        }
    }
}
