namespace Lobbyhop.Host;

/// <summary>
/// What the engine reads and draws on other threads. A failure there is logged, and a stage closes only when all is done:
/// nobody may still draw a picture that is thrown away, nor while the program ends.
/// </summary>
static class Errands
{
    static readonly List<Task> underWay = [];

    public static Task Run<T>(T target, Action<T> work)
    {
        var task = Task.Run(() => Stage.Guard(target, work));
        lock (underWay)
        {
            underWay.RemoveAll(static t => t.IsCompleted);
            underWay.Add(task);
        }
        return task;
    }

    /// <summary>Waits for all of it, and for what it sends off meanwhile.</summary>
    public static void Finish()
    {
        while (true)
        {
            Task[] open;
            lock (underWay) open = underWay.FindAll(static t => !t.IsCompleted).ToArray();
            if (open.Length == 0) return;
            Task.WaitAll(open);
        }
    }
}
