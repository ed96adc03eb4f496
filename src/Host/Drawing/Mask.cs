using System.Numerics;

namespace Lobbyhop.Host.Drawing;

/// <summary>Clips drawing and touches of this node's descendants to its rectangle.</summary>
public sealed class Mask : Component
{
    Clip? clip;

    internal Clip Over(Clip? outer) => clip != null && clip.Outer == outer ? clip : clip = new Clip(Node, outer);
}

/// <summary>A mask, linked to the masks around it.</summary>
sealed record Clip(Node Node, Clip? Outer)
{
    public bool Contains(Vector2 world) => Node.Box.Contains(Node.ToLocal(world)) && (Outer?.Contains(world) ?? true);
}
