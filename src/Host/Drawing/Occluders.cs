using System.Numerics;
using SkiaSharp;

namespace Lobbyhop.Host.Drawing;

/// <summary>
/// The large opaque rectangles of a frame, such as backdrops and panels, in device pixels. Without a graphics card, filling pixels is
/// nearly all that a frame costs, so those below them are left out.
/// </summary>
sealed class Occluders
{
    /// <summary>Saving fewer pixels than this is not worth the additional drawing commands.</summary>
    const float LeastArea = 40_000;

    /// <summary>Pixels along an edge that smoothing and snapping may leave translucent.</summary>
    const int Edge = 2;

    /// <summary>Pixels by which a box of the view's own size may miss the view through rounding errors.</summary>
    const float Slack = .05f;

    readonly List<(int Index, SKRect Pixels)> all = [];
    SKRect view;

    /// <summary>The drawing list's index of the topmost one that hides the whole view; 0 if there is none.</summary>
    public int FirstVisible { get; private set; }

    public void Begin(SKRect view)
    {
        this.view = SKRect.Inflate(view, -Slack, -Slack);
        all.Clear();
        FirstVisible = 0;
    }

    /// <summary>In drawing order.</summary>
    public void Add(int index, Box opaque, in Matrix3x2 toDevice)
    {
        if (toDevice is not { M12: 0, M21: 0 }) return;
        var pixels = PixelsOf(opaque, toDevice);
        if (pixels.Contains(view)) FirstVisible = index;
        else if (AreaOf(pixels) >= LeastArea) all.Add((index, SKRectI.Floor(SKRect.Inflate(pixels, -Edge, -Edge), inwards: true)));
    }

    /// <summary>The opaque rectangle that hides most of a drawable's box; null if none hides enough.</summary>
    public SKRect? Over(int index, Drawable what, in Matrix3x2 viewToDevice)
    {
        if (all.Count == 0 || all[^1].Index <= index) return null;
        var pixels = SKRect.Intersect(PixelsOf(what.Node.Box, what.Node.World * viewToDevice), view);
        SKRect? best = null;
        float most = LeastArea;
        foreach (var other in all)
        {
            float hidden = other.Index > index ? AreaOf(SKRect.Intersect(pixels, other.Pixels)) : 0;
            if (hidden <= most) continue;
            best = other.Pixels;
            most = hidden;
        }
        return best;
    }

    static float AreaOf(SKRect rect) => rect.Width * rect.Height;

    static SKRect PixelsOf(Box box, in Matrix3x2 toDevice)
    {
        var from = Vector2.Transform(new(box.X, box.Y), toDevice);
        var to = Vector2.Transform(new(box.Right, box.Top), toDevice);
        return new SKRect(from.X, from.Y, to.X, to.Y).Standardized;
    }
}
