namespace Lobbyhop.Host;

/// <summary>
/// A static value that starts anew with every stage, so that nothing of one game is left in the next:
/// <c>static readonly PerStage&lt;int&gt; hotel = new(() => 1);</c>
/// </summary>
public sealed class PerStage<T>(Func<T> first)
{
    Stage? stage;
    T value = default!;

    public ref T Value
    {
        get
        {
            var now = Stage.Current;
            if (stage == now) return ref value;
            value = first();
            // Last, for the packer's steps run on many threads.
            Volatile.Write(ref stage, now);
            return ref value;
        }
    }

    /// <summary>The next request starts anew.</summary>
    public void Reset() => stage = null;
}
