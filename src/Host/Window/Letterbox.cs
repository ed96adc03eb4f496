using System.Numerics;
using SkiaSharp;

namespace Lobbyhop.Host.Window;

/// <summary>The largest 16:9 part in the middle of a window, in its pixels. The rest is bars.</summary>
public readonly record struct Letterbox(SKRect Pixels)
{
    public static Letterbox In(int width, int height)
    {
        float zoom = Math.Min(width / View.Width, height / View.Height);
        var size = new SKSize(MathF.Round(View.Width * zoom), MathF.Round(View.Height * zoom));
        var corner = new SKPoint(MathF.Floor((width - size.Width) / 2), MathF.Floor((height - size.Height) / 2));
        return new(SKRect.Create(corner, size));
    }

    /// <summary>From a pixel of the window to view units: origin in the middle, y up.</summary>
    public Vector2 ToView(float x, float y) =>
        new((x - Pixels.MidX) * View.Width / Pixels.Width, (Pixels.MidY - y) * View.Height / Pixels.Height);

    public Vector2 ToWindow(Vector2 view) =>
        new(Pixels.MidX + view.X * Pixels.Width / View.Width, Pixels.MidY - view.Y * Pixels.Height / View.Height);
}
