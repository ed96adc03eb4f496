namespace Lobbyhop.Pack.Sounds.Instruments;

/// <summary>Breath, reeds and bows: a tone that lasts as long as it is held.</summary>
public sealed class Held(Settings settings) : Instrument(settings)
{
    const int Block = 32;

    /// <summary>Loudness of the tone and its overtones.</summary>
    readonly float[] partials = [.. settings.Rows("partials").Select(row => (float)row[0])];

    /// <summary>Seconds until the tone is there.</summary>
    readonly double rise = settings.Number("rise", .05);

    /// <summary>Air beside the tone.</summary>
    readonly double breath = settings.Number("breath");

    /// <summary>Semitones up and down, which come once the tone stands.</summary>
    readonly double vibrato = settings.Number("vibrato");
    readonly double speed = settings.Number("speed", 5.2);

    /// <summary>Comes from so many semitones below.</summary>
    readonly double scoop = settings.Number("scoop");

    /// <summary>A second player, so many semitones off.</summary>
    readonly double beside = settings.Number("beside");

    public override float[] Play(in Note note, ref Dice dice)
    {
        var sound = new float[1 + (int)((note.Length + Math.Max(Damp, .02)) * Rate)];
        Add(sound, note, -beside / 2, ref dice);
        if (beside > 0) Add(sound, note, beside / 2, ref dice);
        if (breath > 0) AddBreath(sound, note, ref dice);
        for (int i = 0; i < Math.Min(sound.Length, rise * Rate); i++)
        {
            float risen = (float)(i / (rise * Rate));
            sound[i] *= risen * risen * (3 - 2 * risen);
        }
        return LetGo(sound, note);
    }

    void Add(float[] sound, in Note note, double offset, ref Dice dice)
    {
        double phase = dice.Noise(), wave = dice.Noise() * .5 + 1;
        int count = Math.Min(partials.Length, (int)(12000 / note.Frequency));
        float loudness = (float)(note.Force * (beside > 0 ? .3 : .5));
        for (int start = 0; start < sound.Length; start += Block)
        {
            double time = (double)start / Rate;
            double bend = offset - scoop * Math.Exp(-time / .035);
            if (vibrato > 0) bend += vibrato * Math.Clamp((time - .18) / .3, 0, 1) * Math.Sin(time * speed * wave * Math.Tau);
            double turns = note.Frequency * Math.Pow(2, bend / 12) / Rate;
            var (y, x) = MathF.SinCos((float)(phase - Math.Floor(phase)) * MathF.Tau);
            var (sin, cos) = MathF.SinCos((float)turns * MathF.Tau);
            phase += turns * Block;
            for (int i = start; i < Math.Min(start + Block, sound.Length); i++)
            {
                sound[i] += Partials(x, y, count) * loudness;
                (x, y) = (x * cos - y * sin, x * sin + y * cos);
            }
        }
    }

    /// <summary>All overtones from one sine and cosine: sin(n+1) = 2 cos sin(n) - sin(n-1).</summary>
    float Partials(float cos, float sin, int count)
    {
        float before = 0, sum = 0;
        for (int n = 0; n < count; n++)
        {
            sum += sin * partials[n];
            (before, sin) = (sin, 2 * cos * sin - before);
        }
        return sum;
    }

    void AddBreath(float[] sound, in Note note, ref Dice dice)
    {
        var tone = new Filter(Math.Min(note.Frequency * 2, 5000), 1.5);
        for (int i = 0; i < sound.Length; i++) sound[i] += tone.Band(dice.Noise()) * (float)(breath * note.Force);
    }
}
