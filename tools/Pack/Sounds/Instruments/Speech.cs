using System.Globalization;

namespace Lobbyhop.Pack.Sounds.Instruments;

/// <summary>
/// A text like "th ae+5 ng k y uw*1.4-2" as it moves the mouth, a thousand times a second: "+5" and "-2" are semitones that
/// the voice reaches there, "*1.4" makes a sound longer.
/// </summary>
public sealed class Speech
{
    public const int Resonances = 3, Voice = 3, Breath = 4, Hiss = 5, HissHertz = 6;

    const int LastBreath = 180;

    // How long, in milliseconds, lips and tongue are on their way; the voice and the hiss change faster.
    static readonly int[] Slowness = [64, 72, 72, 26, 18, 7, 1];

    readonly List<(double At, double Semitones)> melody = [];

    public Speech(string text, double pace)
    {
        var postures = new List<Posture>();
        double at = 0;
        foreach (string sign in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            int end = sign.IndexOfAny(['+', '-', '*']);
            string name = end < 0 ? sign : sign[..end];
            double length = Mark(sign, "*") ?? 1, start = at;
            foreach (var posture in Phoneme.Find(name))
            {
                // Knocks of the tongue cannot be drawn out.
                double milliseconds = posture.Milliseconds / pace * (posture.Milliseconds < 20 ? 1 : length);
                postures.Add(posture with { Milliseconds = milliseconds });
                at += milliseconds;
            }
            if ((Mark(sign, "+") ?? -Mark(sign, "-")) is { } semitones) melody.Add(((start + at) / 2, semitones));
        }
        Length = (int)at + 60;
        Tracks = [.. Slowness.Select((slowness, i) => Smooth(Unfold(postures, i), slowness))];
        // People run out of breath rather than stop.
        for (int i = Math.Max(0, Length - LastBreath); i < Length; i++) Tracks[Voice][i] *= .3f + .7f * (Length - i) / LastBreath;
    }

    /// <summary>Milliseconds.</summary>
    public int Length { get; }
    public float[][] Tracks { get; }

    /// <summary>Semitones above the speaker's own pitch.</summary>
    public double Melody(double millisecond)
    {
        if (melody.Count == 0) return 0;
        int next = melody.FindIndex(mark => mark.At > millisecond);
        if (next == 0) return melody[0].Semitones - (melody[0].At - millisecond) * .01;
        if (next < 0) return melody[^1].Semitones - (millisecond - melody[^1].At) * .008;
        var (from, to) = (melody[next - 1], melody[next]);
        double way = (millisecond - from.At) / (to.At - from.At);
        return from.Semitones + (to.Semitones - from.Semitones) * way * way * (3 - 2 * way);
    }

    static double? Mark(string sign, string mark)
    {
        int at = sign.IndexOf(mark, StringComparison.Ordinal);
        if (at < 0) return null;
        string rest = sign[(at + 1)..];
        int end = rest.IndexOfAny(['+', '-', '*']);
        return double.TryParse(end < 0 ? rest : rest[..end], CultureInfo.InvariantCulture,
            out double value) ? value : throw new ScoreError($"\"{sign}\" cannot be spoken");
    }

    float[] Unfold(List<Posture> postures, int track)
    {
        var values = new float[Length];
        double end = 0;
        int at = 0;
        foreach (var p in postures)
        {
            end += p.Milliseconds;
            double value = track switch { 0 => p.First, 1 => p.Second, 2 => p.Third, Voice => p.Voice, Breath => p.Breath, Hiss => p.Hiss, _ => p.HissHertz };
            while (at < end && at < Length) values[at++] = (float)value;
        }
        // The mouth closes in its last posture.
        for (; at < Length; at++) values[at] = track is Voice or Breath or Hiss ? 0 : values[at - 1];
        return values;
    }

    static float[] Smooth(float[] values, int width)
    {
        var smooth = new float[values.Length];
        for (int i = 0; i < values.Length; i++)
        {
            double sum = 0, weights = 0;
            for (int k = -width / 2; k <= width / 2; k++)
            {
                double weight = .5 + .5 * Math.Cos(Math.Tau * k / (width + 1));
                sum += weight * values[Math.Clamp(i + k, 0, values.Length - 1)];
                weights += weight;
            }
            smooth[i] = (float)(sum / weights);
        }
        return smooth;
    }
}
