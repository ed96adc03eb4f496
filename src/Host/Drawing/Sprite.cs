using System.Numerics;

namespace Lobbyhop.Host.Drawing;

/// <summary>A picture that has been read, ready to be drawn at any size.</summary>
public sealed class Sprite(string name, Vector2 size)
{
    public string Name { get; } = name;

    /// <summary>In canvas units.</summary>
    public Vector2 Size { get; } = size;
}
