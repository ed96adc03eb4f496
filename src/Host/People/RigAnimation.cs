using Newtonsoft.Json.Linq;

namespace Lobbyhop.Host.Drawing;

/// <summary>The key frames of one animation, in arrays.</summary>
sealed class RigAnimation
{
    /// <summary>One number of one bone over time. Each ease leads from its key frame to the next.</summary>
    readonly record struct Curve(int Target, float[] Times, float[] Values, Ease[] Eases);
    readonly record struct PartChange(int Slot, float[] Times, int[] Parts);

    readonly Curve[] curves;
    readonly PartChange[] changes;

    public RigAnimation(string name, RigFile.AnimationLine line, Rig rig)
    {
        (Name, Length, Loop, Stride, Ending) = (name, line.Length, line.Loop, line.Stride, line.Ending);
        curves = line.Bones.SelectMany(b => b.Value.SelectMany(m => Curves(rig.BoneIndex(b.Key), m.Key, m.Value))).ToArray();
        changes = line.Slots.Select(s => new PartChange(rig.SlotIndex(s.Key), Times(s.Value),
            s.Value.Select(k => rig.PartIndex((string?)k[1])).ToArray())).ToArray();
    }

    public string Name { get; }
    public float Length { get; }
    public bool Loop { get; }

    /// <summary>The drawing's units that the feet cover in a second; 0 if they stay where they are.</summary>
    public float Stride { get; }

    /// <summary>What plays over the next animation for a moment when this one gives way, such as braking after a run.</summary>
    public string? Ending { get; }

    static IEnumerable<Curve> Curves(int bone, string move, JArray[] keys)
    {
        var eases = keys.Select(k => EaseOf(k[^1])).ToArray();
        var (first, count) = move switch
        {
            "rotate" => (Pose.Turn, 1),
            "move" => (Pose.MoveX, 2),
            "scale" => (Pose.ScaleX, 2),
            _ => throw new FormatException($"Bones cannot '{move}'."),
        };
        for (int i = 0; i < count; i++)
            yield return new(bone * Pose.Numbers + first + i, Times(keys), keys.Select(k => (float)k[i + 1]).ToArray(), eases);
    }

    static float[] Times(JArray[] keys) => keys.Select(k => (float)k[0]).ToArray();

    static Ease EaseOf(JToken? last) => last?.Type != JTokenType.String ? Ease.Smooth : (string?)last switch
    {
        "line" => Ease.Linear,
        "in" => Ease.In,
        "out" => Ease.Out,
        var other => throw new FormatException($"No easing is called '{other}'."),
    };

    /// <summary>Writes what this animation says into the pose and leaves the rest as it is.</summary>
    public void Apply(Pose pose, float time, bool loop)
    {
        foreach (ref readonly var curve in curves.AsSpan()) pose.Values[curve.Target] = At(curve, time, loop);
        foreach (ref readonly var change in changes.AsSpan())
        {
            int now = change.Times.Length - 1;
            while (now > 0 && change.Times[now] > time) now--;
            pose.Parts[change.Slot] = change.Parts[now];
        }
    }

    float At(in Curve curve, float time, bool loop)
    {
        var (times, values) = (curve.Times, curve.Values);
        int last = times.Length - 1, next = 0;
        while (next <= last && times[next] <= time) next++;
        if (!loop && next == 0) return values[0];
        if (!loop && next > last || last == 0) return values[last];

        // In a loop the last key frame runs on into the first one.
        int from = next == 0 ? last : next - 1, to = next > last ? 0 : next;
        float start = times[from] - (next == 0 ? Length : 0), end = times[to] + (next > last ? Length : 0);
        return values[from] + (values[to] - values[from]) * curve.Eases[from].At((time - start) / (end - start));
    }
}
