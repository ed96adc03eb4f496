using System.Numerics;

namespace Lobbyhop.Host.Drawing;

/// <summary>Keeps its node on a bone of a <see cref="Person"/>, wherever the node hangs.</summary>
public sealed class BoneFollower : Component
{
    /// <summary>The person to follow; defaults to the nearest one above.</summary>
    public Person? Person { get; set; }
    public string Bone { get; set; } = "";

    /// <summary>From the bone, in the person's node. It neither turns with the bone nor flips with the person.</summary>
    public Vector2 Offset { get; set; }

    /// <summary>Whether the node turns with the bone as well.</summary>
    public bool Turns { get; set; }

    protected internal override void OnEnable() => Follow();
    protected internal override void OnFrame(float seconds) => Follow();

    void Follow()
    {
        Person ??= Node.GetAbove<Person>();
        if (Person is not { Alive: true } person) return;
        Node.WorldPosition = person.Node.ToWorld(person.PlaceOf(Bone) + Offset);
        if (Turns) Node.Rotation = person.TurnOf(Bone);
    }
}
