using System.Numerics;
using Newtonsoft.Json;

namespace Lobbyhop.Host.Drawing;

/// <summary>A joint and what hangs on it. y points down, angles turn clockwise.</summary>
sealed record Bone(string Name, int Parent, Vector2 At, float Rotation);

/// <summary>
/// A place in the drawing order that shows one part at a time, whose upper left corner lies at <paramref name="At"/> on the bone.
/// </summary>
/// <param name="Hold">How high a picture from elsewhere is drawn here; 0: in its own size.</param>
/// <param name="Grip">Where it is held, from its top (0) to its foot (1).</param>
sealed record Slot(string Name, int Bone, int Part, Vector2 At, float Hold, float Grip);

/// <summary>Bones, slots and animations that many looks share, turned from rig.json into numbers that are quick to read.</summary>
sealed class Rig
{
    public const int Nothing = -1;
    readonly List<string> parts = [];
    readonly Dictionary<string, Dictionary<string, float[]>> looks;
    readonly Dictionary<string, Dictionary<string, RigAnimation>> groups = new(StringComparer.OrdinalIgnoreCase);

    public Rig(string json)
    {
        var file = JsonConvert.DeserializeObject<RigFile>(json) ?? throw new FormatException("The rig is empty.");
        var names = file.Bones.Select(b => b.Name).ToList();
        Bones = file.Bones.Select(b =>
            new Bone(b.Name, b.Parent == null ? Nothing : names.IndexOf(b.Parent), new(b.X, b.Y), b.Rotation)).ToArray();
        Slots = file.Slots.Select(s => new Slot(s.Name, names.IndexOf(s.Bone), PartIndex(s.Part), new(s.X, s.Y), s.Hold, s.Grip)).ToArray();
        looks = file.Looks;
        UnitSize = file.UnitSize ?? 1;
        SizeOnScreen = file.UnitSize / View.CanvasScale ?? 1;
        Shadow = file.Shadow is { } size ? new(size[0], size[1]) : null;
        foreach (var (group, animations) in file.Animations)
            groups[group] = animations.ToDictionary(a => a.Key, a => new RigAnimation(a.Key, a.Value, this),
                StringComparer.OrdinalIgnoreCase);
    }

    public Bone[] Bones { get; }
    public Slot[] Slots { get; }

    /// <summary>World units for one unit of the drawing; figures for popups have none and count in canvas units.</summary>
    public float UnitSize { get; }

    /// <summary>Canvas units for one unit of the drawing.</summary>
    public float SizeOnScreen { get; }

    /// <summary>Half-axes of the ellipse on the ground.</summary>
    public Vector2? Shadow { get; }

    /// <summary>The names of the pictures that slots and animations ask for.</summary>
    public IReadOnlyList<string> Parts => parts;

    /// <summary>Looked up every frame by bone followers.</summary>
    public int BoneIndex(string name)
    {
        for (int i = 0; i < Bones.Length; i++)
            if (Bones[i].Name == name) return i;
        return Nothing;
    }

    public int SlotIndex(string name) => Array.FindIndex(Slots, s => s.Name == name);

    public int PartIndex(string? name)
    {
        if (name == null) return Nothing;
        if (!parts.Contains(name)) parts.Add(name);
        return parts.IndexOf(name);
    }

    /// <summary>The animation of the look's own group ("guest" for "guest_lady"), else the one for all.</summary>
    public RigAnimation? Animation(string look, string name) =>
        groups.GetValueOrDefault(look.Split('_')[0])?.GetValueOrDefault(name) ?? groups.GetValueOrDefault("all")?.GetValueOrDefault(name);

    public IEnumerable<string> AnimationsOf(string look) =>
        new[] { look.Split('_')[0], "all" }.SelectMany(g => groups.GetValueOrDefault(g)?.Keys ?? Enumerable.Empty<string>()).Distinct();

    /// <summary>Where the joints of a look are: short legs, broad shoulders.</summary>
    public Vector2[] JointsOf(string look)
    {
        var own = looks.GetValueOrDefault(look);
        return Bones.Select(b => own?.GetValueOrDefault(b.Name) is { } at ? new Vector2(at[0], at[1]) : b.At).ToArray();
    }
}
