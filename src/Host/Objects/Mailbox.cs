using System.Collections.Concurrent;

namespace Lobbyhop.Host;

/// <summary>Work from other threads, done on the game's thread at the start of the next frame.</summary>
public sealed class Mailbox
{
    readonly ConcurrentQueue<Action> actions = new();

    public void Post(Action work) => actions.Enqueue(work);

    internal void Deliver()
    {
        // Actions posted meanwhile wait for the next frame, so that none runs inside the call that posts it.
        for (int count = actions.Count; count > 0 && actions.TryDequeue(out var work); count--)
            Stage.Guard(work, static w => w());
    }
}
