using System.Numerics;

namespace Lobbyhop.Host;

/// <summary>Maps the world to the view. The house camera may pan and zoom; the interface camera never does.</summary>
public sealed class Camera
{
    float size = View.Size.Y / 2;

    /// <summary>Raised before a new size applies; the map fades its cover with it.</summary>
    public event Action<float>? SizeChanging;
    public Vector2 Position { get; set; }

    /// <summary>Half the height that is seen, in world units.</summary>
    public float Size
    {
        get => size;
        set
        {
            if (size == value) return;
            SizeChanging?.Invoke(value);
            size = value;
        }
    }

    float Zoom => View.Size.Y / 2 / size;

    /// <summary>From the world to the view: canvas units, origin in the middle, y up.</summary>
    public Vector2 ToView(Vector2 world) => (world - Position) * Zoom / View.CanvasScale;
    public Vector2 ToWorld(Vector2 view) => view * View.CanvasScale / Zoom + Position;

    internal Matrix3x2 Matrix => Matrix3x2.CreateTranslation(-Position) * Matrix3x2.CreateScale(Zoom / View.CanvasScale);
}
