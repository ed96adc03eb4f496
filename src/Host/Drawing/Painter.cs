using System.Numerics;
using SkiaSharp;

namespace Lobbyhop.Host.Drawing;

/// <summary>A canvas with the matrix, opacity and clip of the thing being drawn. y points down here.</summary>
public sealed class Painter : IDisposable
{
    readonly SKPaint paint = new() { IsAntialias = true };
    Matrix3x2 toDevice;
    Clip? clip;

    /// <summary>For drawables that need more than the methods here.</summary>
    public SKCanvas Canvas { get; private set; } = null!;

    /// <summary>Of the thing being drawn, with everything above it.</summary>
    public float Opacity { get; private set; } = 1;

    /// <summary>Device pixels for one unit of the thing being drawn.</summary>
    public float PixelsPerUnit { get; private set; } = 1;

    /// <summary>Draws from now on to that canvas; the view fills the given part of it, in pixels.</summary>
    public void Open(SKCanvas canvas, SKRect view)
    {
        Canvas = canvas;
        float zoom = view.Width / View.Width;
        toDevice = Matrix3x2.CreateScale(zoom, -zoom) * Matrix3x2.CreateTranslation(view.MidX, view.MidY);
    }

    internal void Begin(Camera camera, Matrix3x2 world, float opacity, Clip? clip)
    {
        if (clip != this.clip)
        {
            if (this.clip != null) Canvas.Restore();
            this.clip = clip;
            if (clip != null)
            {
                Canvas.Save();
                for (var c = clip; c != null; c = c.Outer) ClipTo(c.Node, camera);
            }
        }
        var m = Matrix3x2.CreateScale(1, -1) * world * camera.Matrix * toDevice;
        Canvas.SetMatrix(ToSkia(m));
        PixelsPerUnit = MathF.Sqrt(MathF.Abs(m.GetDeterminant()));
        Opacity = opacity;
    }

    void ClipTo(Node node, Camera camera)
    {
        Canvas.SetMatrix(ToSkia(node.World * camera.Matrix * toDevice));
        var box = node.Box;
        Canvas.ClipRect(new SKRect(box.X, box.Y, box.Right, box.Top), antialias: true);
    }

    internal void End()
    {
        if (clip != null) Canvas.Restore();
        clip = null;
        Canvas.ResetMatrix();
    }

    /// <summary>The one paint there is, set to that colour and the current opacity: use it at once.</summary>
    public SKPaint Paint(Color color)
    {
        paint.ColorF = new SKColorF(color.R, color.G, color.B, color.A * Opacity);
        return paint;
    }

    static SKMatrix ToSkia(Matrix3x2 m) => new(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1);

    public void Dispose() => paint.Dispose();
}
