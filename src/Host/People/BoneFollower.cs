using System.Numerics;

namespace Lobbyhop.Host.Drawing;

/// <summary>Keeps its node on a bone of a <see cref="Person"/>.</summary>
public sealed class BoneFollower : Component
{
    /// <summary>Whom to follow; if left out, the nearest one above.</summary>
    public Person? Person { get; set; }
    public string Bone { get; set; } = "";

    /// <summary>From the bone, in the person's node; it does not turn with the bone.</summary>
    public Vector2 Offset { get; set; }

    /// <summary>Whether the node turns with the bone as well.</summary>
    public bool Turns { get; set; }
}
