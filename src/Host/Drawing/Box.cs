using System.Numerics;

namespace Lobbyhop.Host;

/// <summary>A rectangle by its lower left corner and its size; y points up.</summary>
public readonly record struct Box(float X, float Y, float Width, float Height)
{
    public Vector2 Size => new(Width, Height);
    public Vector2 Center => new(X + Width / 2, Y + Height / 2);
    public float Right => X + Width;
    public float Top => Y + Height;
    public bool Contains(Vector2 p) => p.X >= X && p.X <= Right && p.Y >= Y && p.Y <= Top;
}
