using SkiaSharp;

namespace Lobbyhop.Host.Drawing;

/// <summary>Images that are still to be rendered, each listed once.</summary>
sealed class RenderJobs
{
    readonly Dictionary<object, Action> jobs = [];

    public void Add(Sprite sprite, SKSizeI size) => jobs[(sprite, size)] = () => sprite.Renditions.Prepare(size);
    public void Add(Outfit outfit, float pixelsPerUnit) => jobs[(outfit, pixelsPerUnit)] = () => outfit.Prepare(pixelsPerUnit);
    public void Add(TextImage text) => jobs[text] = text.Render;

    /// <summary>Renders them side by side on other threads.</summary>
    public Task Start() => jobs.Count == 0 ? Task.CompletedTask : BackgroundTasks.Run(jobs, static all => Parallel.Invoke([.. all.Values]));
}
