namespace Lobbyhop.Host;

/// <summary>
/// A change over time that belongs to a node and ends silently with it. It writes nothing before its first step, and its last step
/// writes the end value before the end callback. Hiding the node does not stop it.
/// </summary>
public class Tween
{
    enum State { Running, Ended, Killed }

    readonly Action<float>? apply;
    Ease ease = Ease.Out;
    State state;
    double delay, elapsed;
    bool backAndForth, begun;
    Action? started, updated, ended;

    /// <param name="apply">Gets the eased progress: 0 at the start, 1 at the end.</param>
    public Tween(Node? owner, float seconds, Action<float>? apply = null) =>
        (Owner, Length, this.apply) = (owner, Math.Max(0, seconds), apply);

    public Node? Owner { get; }

    /// <summary>Of one round, without the delay.</summary>
    public float Seconds => (float)Length;
    public float TimeScale { get; set; } = 1;
    public int Id { get; private set; }
    public bool Paused { get; private set; }

    /// <summary>Until it has ended, by itself or by force.</summary>
    public bool Alive => state == State.Running;

    /// <summary>The frame it was made in: no tween and no delayed call does anything before the next one.</summary>
    internal long Born { get; set; }

    /// <summary>Part of a sequence, which steps it.</summary>
    internal bool Taken { get; set; }

    // Doubles, so that a part that ends where the next one starts does so in the same step.
    protected double Length { get; set; }
    protected int Rounds { get; private set; } = 1;
    internal double FullLength => Rounds < 0 ? double.PositiveInfinity : delay + Length * Rounds;

    public Tween Eased(Ease value) { ease = value; return this; }
    public Tween Delayed(float seconds) { delay = seconds; return this; }
    public Tween WithId(int id) { Id = id; return this; }

    /// <summary>Several rounds, -1 for endless; each from the start again, or back and forth.</summary>
    public Tween Repeated(int times = -1, bool backAndForth = false) { (Rounds, this.backAndForth) = (times, backAndForth); return this; }
    public Tween OnBegin(Action action) { started += action; return this; }
    public Tween OnStep(Action action) { updated += action; return this; }
    public Tween Then(Action action) { ended += action; return this; }
    public void Pause() => Paused = true;
    public void Resume() => Paused = false;

    /// <summary>Stops where it is, without the end callback.</summary>
    public void Kill()
    {
        if (Alive) state = State.Killed;
    }

    /// <summary>Jumps to the end and runs all callbacks on the way. An endless tween is left alone.</summary>
    public void Complete()
    {
        if (!double.IsInfinity(FullLength)) GoTo(FullLength);
    }

    internal void Step(float seconds)
    {
        if (Owner is { Alive: false }) Kill();
        else if (!Paused) GoTo(elapsed + seconds * TimeScale);
    }

    internal void GoTo(double time)
    {
        if (!Alive) return;
        elapsed = time;
        if (time < delay) return;
        if (!begun)
        {
            begun = true;
            Stage.GuardAll(started);
        }
        bool end = time >= FullLength;
        if (Alive) Show(end ? Length * Rounds : time - delay, end);
        if (Alive) Stage.GuardAll(updated);
        if (!Alive || !end) return;
        state = State.Ended;
        Stage.GuardAll(ended);
    }

    /// <param name="time">Since the start of the first round.</param>
    protected virtual void Show(double time, bool end)
    {
        if (apply == null) return;
        double rounds = Length > 0 ? time / Length : 0;
        int whole = end ? Rounds - 1 : (int)rounds;
        float t = end ? 1 : (float)(rounds - whole);
        if (backAndForth && whole % 2 == 1) t = 1 - t;
        apply(t is 0 or 1 ? t : ease.At(t));
    }

    /// <summary>Ready for another round of its sequence, from the same values.</summary>
    internal virtual void Rewind()
    {
        elapsed = 0;
        if (state == State.Ended) state = State.Running;
    }
}
