namespace Lobbyhop.Host;

/// <summary>
/// A change over time that belongs to a node and ends silently with it. It writes nothing before its first step, and its
/// last step writes the end value before the end notice. Hiding the node does not stop it.
/// </summary>
public class Tween
{
    readonly Action<float>? apply;
    Ease ease = Ease.Out;
    float delay;
    int rounds = 1;
    bool backAndForth, begun;
    Action? started, updated, ended;

    /// <param name="apply">Gets the eased progress: 0 at the start, 1 at the end.</param>
    public Tween(Node? owner, float seconds, Action<float>? apply = null) =>
        (Owner, Seconds, this.apply) = (owner, Math.Max(0, seconds), apply);

    public Node? Owner { get; }

    /// <summary>Of one round, without the delay.</summary>
    public float Seconds { get; protected internal set; }
    public float Elapsed { get; private set; }
    public float TimeScale { get; set; } = 1;
    public int Id { get; private set; }

    /// <summary>The frame it was made in: no tween and no delayed call does anything before the next one.</summary>
    internal long Born { get; set; }
    public bool Paused { get; private set; }

    /// <summary>Until it has ended, by itself or by force.</summary>
    public bool Alive { get; private set; } = true;
    internal float FullSeconds => rounds < 0 ? float.PositiveInfinity : delay + Seconds * rounds;

    public Tween Eased(Ease value) { ease = value; return this; }
    public Tween Delayed(float seconds) { delay = seconds; return this; }
    public Tween WithId(int id) { Id = id; return this; }

    /// <summary>Several rounds, -1 for endless; each from the start again, or back and forth.</summary>
    public Tween Repeated(int times = -1, bool backAndForth = false) { (rounds, this.backAndForth) = (times, backAndForth); return this; }
    public Tween OnBegin(Action action) { started += action; return this; }
    public Tween OnStep(Action action) { updated += action; return this; }
    public Tween Then(Action action) { ended += action; return this; }
    public void Pause() => Paused = true;
    public void Resume() => Paused = false;

    /// <summary>Stops where it is, without the end notice.</summary>
    public void Kill() => Alive = false;

    /// <summary>Jumps to the end, with all notices on the way.</summary>
    public void Complete()
    {
        if (Alive && !float.IsInfinity(FullSeconds)) Advance(FullSeconds - Elapsed);
    }

    internal void Step(float seconds)
    {
        if (!Alive || Paused) return;
        if (Owner is { Alive: false }) Kill();
        else Advance(seconds * TimeScale);
    }

    /// <summary>Moves the clock on. Returns the time left over when the end was passed.</summary>
    internal float Advance(float seconds)
    {
        Elapsed += seconds;
        if (Elapsed < delay) return 0;
        if (!begun)
        {
            begun = true;
            Begin();
            Call(started);
            if (!Alive) return 0;
        }
        float time = Elapsed - delay, full = FullSeconds - delay;
        bool end = time >= full;
        Show(end ? full : time, end);
        if (Alive) Call(updated);
        if (!end || !Alive) return 0;
        Alive = false;
        Call(ended);
        return time - full;
    }

    /// <summary>Reads the values it starts from.</summary>
    protected virtual void Begin() { }

    protected virtual void Show(float time, bool end)
    {
        if (apply == null) return;
        float round = Seconds > 0 ? time / Seconds : rounds;
        int whole = (int)round;
        float t = end ? 1 : round - whole;
        if (end) whole = rounds - 1;
        if (backAndForth && whole % 2 == 1) t = 1 - t;
        apply(t is 0 or 1 ? t : ease.At(t));
    }

    /// <summary>Ready for another round of its sequence.</summary>
    internal void Rewind() => (Elapsed, Alive, begun) = (0, true, false);

    void Call(Action? action)
    {
        if (action != null) Stage.Guard(action, static a => a());
    }
}
