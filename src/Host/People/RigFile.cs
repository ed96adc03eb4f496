/*
 * Holds rig.json as Json.NET reads it, until the constructors of Rig and RigAnimation turn names
 * into indices and key frames into arrays.
 */
using Newtonsoft.Json.Linq;

namespace Lobbyhop.Host.Drawing;

/// <summary>rig.json as it is written.</summary>
sealed record RigFile(RigFile.BoneLine[] Bones, RigFile.SlotLine[] Slots)
{
    public float? UnitSize { get; init; }
    public float[]? Shadow { get; init; }
    public Dictionary<string, Dictionary<string, float[]>> Looks { get; init; } = [];
    public Dictionary<string, Dictionary<string, AnimationLine>> Animations { get; init; } = [];

    /// <summary>
    /// A parent must come before its children, because Pose.Place reads the parent's matrix in the
    /// same pass.
    /// </summary>
    public sealed record BoneLine(string Name, string? Parent, float X, float Y, float Rotation);

    public sealed record SlotLine(string Name, string Bone, string? Part, float X, float Y, float Hold)
    {
        public float Grip { get; init; } = 1;
    }

    /// <summary>Key frames are [time, values..., easing].</summary>
    public sealed record AnimationLine(float Length, bool Loop, float Stride, string? Ending)
    {
        public Dictionary<string, Dictionary<string, JArray[]>> Bones { get; init; } = [];
        /// <summary>
        /// Here a key frame is [time, part]; a null part empties the slot until the next one.
        /// </summary>
        public Dictionary<string, JArray[]> Slots { get; init; } = [];
    }
}
