using System.Numerics;

namespace Lobbyhop.Host;

/// <summary>What the player sees: 16:9, whatever the window is. Hotel and interface share one world space.</summary>
public static class View
{
    /// <summary>The interface canvas, origin in the middle.</summary>
    public const float Width = 1280, Height = 720;

    /// <summary>A canvas unit in world units: 10.8 world units are 720 canvas units.</summary>
    public const float CanvasScale = 10.8f / Height;
    public static readonly Vector2 Size = new Vector2(Width, Height) * CanvasScale;
}
