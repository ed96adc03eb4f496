namespace Lobbyhop.Host;

/// <summary>
/// Tracks the engine's background loading and rendering, and logs failures. A stage waits for them when it closes, so that no thread
/// uses a disposed picture.
/// </summary>
static class BackgroundTasks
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

    /// <summary>Waits for all tasks, including those that they start.</summary>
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
