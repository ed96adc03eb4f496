namespace Lobbyhop.Pack.Sounds.Instruments;

/// <summary>Bars, bells, skins and drops: a few tones that start together and ring out, each at its own pace.</summary>
public sealed class Struck(Settings settings) : Instrument(settings)
{
    const int Block = 32;

    /// <summary>Each as frequency (times the note's), loudness, and ringing time (times the note's).</summary>
    readonly double[][] tones = settings.Rows("tones");
    readonly double ring = settings.Number("ring", 1);

    /// <summary>How much longer low notes ring than high ones: octaves to double the time.</summary>
    readonly double fall = settings.Number("fall", 2);

    /// <summary>Seconds until full loudness: the softness of the mallet.</summary>
    readonly double soft = settings.Number("soft", .0015);

    /// <summary>The mallet's own noise: loudness, pitch in Hz, seconds.</summary>
    readonly double[]? knock = settings.Rows("knock").FirstOrDefault();

    /// <summary>Begins so many semitones off, and is in tune after so many seconds.</summary>
    readonly double[]? glide = settings.Rows("glide").FirstOrDefault();

    /// <summary>A slow change of loudness: times a second, depth.</summary>
    readonly double[]? pulse = settings.Rows("pulse").FirstOrDefault();

    public override float[] Play(in Note note, ref Dice dice)
    {
        double noteRing = ring * Math.Pow(2, (60 - note.Pitch) / 12 / fall);
        var sound = new float[Samples(note, noteRing * tones.Max(tone => Last(tone, 2, 1)))];
        foreach (var tone in tones) Add(sound, note, tone, noteRing);
        for (int i = 0; i < sound.Length; i++)
        {
            float time = (float)i / Rate;
            if (time < soft * 8) sound[i] *= 1 - MathF.Exp(-time / (float)soft);
            if (pulse != null) sound[i] *= 1 - (float)pulse[1] * (.5f + .5f * MathF.Sin(time * (float)(pulse[0] * Math.Tau)));
        }
        if (knock != null) AddKnock(sound, note.Force, ref dice);
        return LetGo(sound, note);
    }

    void Add(float[] sound, in Note note, double[] tone, double noteRing)
    {
        double frequency = note.Frequency * tone[0];
        if (frequency > 15000) return;
        // The harder the stroke, the more of the high tones.
        double loudness = note.Force * Last(tone, 1, 1) * Math.Pow(note.Force, Math.Min(1.2, .45 * (tone[0] - 1)));
        double seconds = noteRing * Last(tone, 2, 1);
        int length = Math.Min(sound.Length, (int)(seconds * Rate));
        double fade = Math.Pow(.001, 1 / (seconds * Rate));
        double x = loudness, y = 0;
        for (int start = 0; start < length; start += Block)
        {
            double bend = glide == null ? 1 : Math.Pow(2, glide[0] / 12 * Math.Exp(-start / (glide[1] * Rate)));
            var (sin, cos) = Math.SinCos(Math.Tau * frequency * bend / Rate);
            sin *= fade;
            cos *= fade;
            for (int i = start; i < Math.Min(start + Block, length); i++)
            {
                sound[i] += (float)y;
                (x, y) = (x * cos - y * sin, x * sin + y * cos);
            }
        }
    }

    void AddKnock(float[] sound, double force, ref Dice dice)
    {
        var filter = new Filter(knock![1], 1);
        double fade = Math.Exp(-1 / (knock[2] * Rate)), loudness = knock[0] * force * force * 2;
        for (int i = 0; i < Math.Min(sound.Length, knock[2] * 7 * Rate); i++, loudness *= fade)
            sound[i] += filter.Band(dice.Noise()) * (float)(loudness * Math.Min(1, i / 20.0));
    }

    static double Last(double[] row, int at, double usual) => at < row.Length ? row[at] : usual;
}
