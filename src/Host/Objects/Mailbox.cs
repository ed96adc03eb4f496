using System.Collections.Concurrent;

namespace Lobbyhop.Host;

/// <summary>Work from other threads, done on the game's thread at the start of the next frame.</summary>
public sealed class Mailbox
{
    readonly ConcurrentQueue<Action> letters = new();

    public void Post(Action work) => letters.Enqueue(work);

    internal void Deliver()
    {
        // What is posted meanwhile waits, so that nothing posted here ever runs inside the call that posts it.
        for (int count = letters.Count; count > 0 && letters.TryDequeue(out var work); count--)
            Stage.Guard(work, static w => w());
    }
}
