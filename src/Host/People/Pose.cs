using System.Numerics;

namespace Lobbyhop.Host.Drawing;

/// <summary>How every bone of a rig is turned, moved and stretched just now, and which part every slot shows.</summary>
sealed class Pose(Rig rig)
{
    public const int Turn = 0, MoveX = 1, ScaleX = 3, Numbers = 5;

    /// <summary>For each bone: degrees, move x and y, scale x and y.</summary>
    public readonly float[] Values = new float[rig.Bones.Length * Numbers];
    public readonly int[] Parts = new int[rig.Slots.Length];

    /// <summary>From the space of each bone to that of the drawing.</summary>
    public readonly Matrix3x2[] Bones = new Matrix3x2[rig.Bones.Length];

    public void Rest()
    {
        Array.Clear(Values);
        for (int i = ScaleX; i < Values.Length; i += Numbers) Values[i] = Values[i + 1] = 1;
        for (int i = 0; i < Parts.Length; i++) Parts[i] = rig.Slots[i].Part;
    }

    /// <summary>Mixes in an older pose: all of it at 0, nothing at 1. Bones turn the short way.</summary>
    public void MixFrom(float[] old, float t)
    {
        for (int i = 0; i < Values.Length; i++)
        {
            float way = Values[i] - old[i];
            if (i % Numbers == Turn) way = MathF.IEEERemainder(way, 360);
            Values[i] = old[i] + way * t;
        }
    }

    public void Place(Vector2[] joints)
    {
        for (int i = 0; i < Bones.Length; i++)
        {
            var bone = rig.Bones[i];
            var v = Values.AsSpan(i * Numbers, Numbers);
            var (sin, cos) = MathF.SinCos((bone.Rotation + v[Turn]) * MathF.PI / 180);
            var local = new Matrix3x2(cos * v[3], sin * v[3], -sin * v[4], cos * v[4], joints[i].X + v[1], joints[i].Y + v[2]);
            Bones[i] = bone.Parent < 0 ? local : local * Bones[bone.Parent];
        }
    }
}
