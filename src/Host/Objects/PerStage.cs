namespace Lobbyhop.Host;

/// <summary>
/// A static value that starts anew with every stage, so that nothing of one game is left in the next:
/// <c>static readonly PerStage&lt;int&gt; hotel = new(() => 1);</c>
/// </summary>
public sealed class PerStage<T>(Func<T> first)
{
    readonly Lock gate = new();
    Stage? stage;
    T value = default!;

    public ref T Value
    {
        get
        {
            var now = Stage.Current;
            if (Volatile.Read(ref stage) == now) return ref value;
            // The packer's steps run on many threads.
            lock (gate)
            {
                if (stage == now) return ref value;
                value = first();
                Volatile.Write(ref stage, now);
                return ref value;
            }
        }
    }

    /// <summary>The next request starts anew.</summary>
    public void Reset() => stage = null;
}
