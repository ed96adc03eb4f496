using SkiaSharp;

namespace Lobbyhop.Host.Drawing;

/// <summary>Sectors of the unit circle, clockwise from the top. Cached, because a timer needs a new one in every frame.</summary>
static class Wedges
{
    const int Steps = 720;

    static readonly SKPath?[] all = new SKPath[Steps];

    /// <param name="fraction">Of the circle, between 0 and 1.</param>
    public static SKPath Of(float fraction)
    {
        int step = Math.Clamp((int)MathF.Round(fraction * Steps), 1, Steps - 1);
        return all[step] ??= Make(360f * step / Steps);
    }

    static SKPath Make(float degrees)
    {
        using var wedge = new SKPathBuilder();
        wedge.MoveTo(0, 0);
        wedge.ArcTo(new SKRect(-1, -1, 1, 1), -90, degrees, false);
        wedge.Close();
        return wedge.Detach();
    }
}
