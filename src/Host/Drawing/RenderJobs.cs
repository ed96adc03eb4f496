using SkiaSharp;

namespace Lobbyhop.Host.Drawing;

/// <summary>Images that are still to be rendered, each listed once.</summary>
sealed class RenderJobs
{
    readonly Dictionary<object, Action> jobs = [];
    Task running = Task.CompletedTask;

    public bool IsEmpty => jobs.Count == 0;

    /// <summary>All that were started are rendered.</summary>
    public bool IsDone => running.IsCompleted;

    public void Add(Sprite sprite, SKSizeI size) => jobs[(sprite, size)] = () => sprite.Renditions.Prepare(size);
    public void Add(Outfit outfit, float pixelsPerUnit) => jobs[(outfit, pixelsPerUnit)] = () => outfit.Prepare(pixelsPerUnit);
    public void Add(TextImage text) => jobs[text] = text.Render;

    /// <summary>Renders them side by side on other threads, and empties the list.</summary>
    public void Start()
    {
        if (IsEmpty) return;
        running = BackgroundTasks.Run(jobs.Values.ToArray(), Parallel.Invoke);
        jobs.Clear();
    }
}
