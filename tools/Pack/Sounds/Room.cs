using Lobbyhop.Pack.Sounds.Instruments;

namespace Lobbyhop.Pack.Sounds;

/// <summary>A small warm room: eight echoes that feed each other and lose their high tones at every wall.</summary>
public sealed class Room
{
    static readonly double[] Walls = [.0231, .0277, .0313, .0359, .0397, .0437, .0479, .0533];

    readonly float[][] lines = [.. Walls.Select(seconds => new float[(int)(seconds * Instrument.Rate)])];
    readonly int[] at = new int[Walls.Length];
    readonly float[] dull = new float[Walls.Length], keep, heard = new float[Walls.Length];
    readonly Diffuser[] diffusers = [new(.0047), new(.0073), new(.0053), new(.0067)];

    public Room(double ring) => keep = [.. Walls.Select(seconds => (float)Math.Pow(.001, seconds / ring))];

    /// <summary>Adds the room's answer to a sound. For a loop the room already rings from its end when it begins.</summary>
    public static void Add(Stereo sent, Stereo mix, double ring, bool loops)
    {
        var room = new Room(ring);
        int before = loops ? Math.Min(mix.Length, (int)(ring * 1.5 * Instrument.Rate)) : 0;
        for (int i = -before; i < mix.Length; i++)
        {
            int from = i < 0 ? i + mix.Length : i;
            var (left, right) = room.Step(sent.Left[from], sent.Right[from]);
            if (i < 0) continue;
            mix.Left[i] += left;
            mix.Right[i] += right;
        }
    }

    (float Left, float Right) Step(float left, float right)
    {
        left = diffusers[1].Step(diffusers[0].Step(left));
        right = diffusers[3].Step(diffusers[2].Step(right));
        float sum = 0;
        for (int i = 0; i < lines.Length; i++)
        {
            dull[i] += (lines[i][at[i]] - dull[i]) * .62f;
            heard[i] = dull[i] * keep[i];
            sum += heard[i];
        }
        sum *= 2f / lines.Length;
        for (int i = 0; i < lines.Length; i++)
        {
            lines[i][at[i]] = heard[i] - sum + (i % 2 == 0 ? left : right) * .5f;
            if (++at[i] == lines[i].Length) at[i] = 0;
        }
        return (heard[0] - heard[2] + heard[4] - heard[6], heard[1] - heard[3] + heard[5] - heard[7]);
    }

    /// <summary>Scatters a stroke into many, without a colour of its own.</summary>
    sealed class Diffuser(double seconds)
    {
        readonly float[] line = new float[(int)(seconds * Instrument.Rate)];
        int at;

        public float Step(float input)
        {
            float old = line[at], into = input + old * .6f;
            line[at] = into;
            if (++at == line.Length) at = 0;
            return old - into * .6f;
        }
    }
}
