using SkiaSharp;

namespace Lobbyhop.Host.Drawing;

/// <summary>A laid-out text at one scale. Any thread may render it; a second one waits for the first.</summary>
sealed class TextImage(TextBlock block, TextStyle style, float scale) : IDisposable
{
    readonly Lock rendering = new();
    volatile bool done;

    public float Scale => scale;
    public bool IsDone => done;

    /// <summary>Null if nothing is visible.</summary>
    public SKImage? Image { get; private set; }
    public SKRect Place { get; private set; }

    public void Render()
    {
        if (done) return;
        lock (rendering)
        {
            if (done) return;
            using var pen = new TextPainter(block, style);
            (Image, Place) = pen.Draw(scale) ?? default;
            done = true;
        }
    }

    public void Dispose()
    {
        lock (rendering)
        {
            done = true;
            Image?.Dispose();
        }
    }
}
