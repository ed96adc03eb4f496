using Lobbyhop.Host.Drawing;

/// <summary>Overrides the offset of a bone follower, such as one that a used layout brings.</summary>
public sealed class BoneFollowerForce : Component
{
    public Vector2 offet;
    public BoneFollower bone = null!;

    protected override void OnStart() => bone.Offset = offet;
}
