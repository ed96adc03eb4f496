using System.Numerics;

namespace Lobbyhop.Host.Drawing;

/// <summary>Hides what is below this node wherever it leaves the node's rectangle; touches end there too.</summary>
public sealed class Mask : Component
{
    Clip? clip;

    internal Clip Over(Clip? outer) => clip != null && clip.Outer == outer ? clip : clip = new Clip(Node, outer);
}

/// <summary>A mask within the masks around it.</summary>
sealed record Clip(Node Node, Clip? Outer)
{
    public bool Contains(Vector2 world) => Node.Box.Contains(Node.ToLocal(world)) && (Outer?.Contains(world) ?? true);
}
