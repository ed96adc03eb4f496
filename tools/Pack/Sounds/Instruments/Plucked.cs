namespace Lobbyhop.Pack.Sounds.Instruments;

/// <summary>A string: a short push runs round and round in it and grows duller with every turn.</summary>
public sealed class Plucked(Settings settings) : Instrument(settings)
{
    readonly double ring = settings.Number("ring", 2);

    /// <summary>0 nylon and dull to 1 steel and bright.</summary>
    readonly double bright = settings.Number("bright", .5);

    /// <summary>Hz above which the finger's push grows weak, and the scratch of its nail.</summary>
    readonly double finger = settings.Number("finger", 2500);
    readonly float nail = (float)settings.Number("nail", .02);

    /// <summary>Where the string is plucked, from its end.</summary>
    readonly double place = settings.Number("place", .2);

    /// <summary>Tones of the wooden body: Hz, loudness.</summary>
    readonly double[][] body = settings.Rows("body");

    public override float[] Play(in Note note, ref Dice dice)
    {
        double noteRing = ring * Math.Pow(2, (60 - note.Pitch) / 36);
        var sound = new float[Samples(note, noteRing)];
        double period = Rate / note.Frequency;
        // The loss a turn: an even one for the ringing time, and a low-pass whose delay belongs to the string's length.
        float dull = (float)(.5 * (1 - bright) * Math.Min(1, 320 / note.Frequency + .25));
        float keep = (float)Math.Pow(.001, period / (noteRing * Rate));
        double turn = Math.Tau / period;
        double filterDelay = Math.Atan2(dull * Math.Sin(turn), 1 - dull * Math.Cos(turn)) / turn;
        double wanted = period - filterDelay;
        int delay = (int)(wanted - .3);
        float rest = (float)(wanted - delay), allpass = (1 - rest) / (1 + rest);

        var line = Push(delay, note.Frequency, note.Force, ref dice);
        float low = 0, lastIn = 0, lastOut = 0;
        for (int i = 0, at = 0; i < sound.Length; i++)
        {
            float value = line[at];
            sound[i] = value;
            low = value * (1 - dull) + low * dull;
            lastOut = allpass * (low - lastOut) + lastIn;
            lastIn = low;
            line[at] = lastOut * keep;
            if (++at == line.Length) at = 0;
        }
        AddBody(sound);
        return LetGo(sound, note);
    }

    /// <summary>One turn of the string as the finger leaves it: overtones that have a knot at that place are missing.</summary>
    float[] Push(int length, double frequency, double force, ref Dice dice)
    {
        var push = new float[length];
        double softest = finger * (.4 + force);
        int count = Math.Min(length / 2, (int)(14000 / frequency));
        for (int n = 1; n <= count; n++)
        {
            double tone = n * frequency / softest;
            double loudness = force * Math.Sin(n * Math.PI * place) / n / (1 + tone * tone);
            var (sin, cos) = Math.SinCos(Math.Tau * n / length);
            double x = loudness, y = 0;
            for (int i = 0; i < length; i++)
            {
                push[i] += (float)x;
                (x, y) = (x * cos - y * sin, x * sin + y * cos);
            }
        }
        for (int i = 0; i < length; i++) push[i] += dice.Noise() * nail * (float)force;
        return push;
    }

    void AddBody(float[] sound)
    {
        if (body.Length == 0) return;
        var filters = body.Select(tone => new Filter(tone[0], 4)).ToArray();
        for (int i = 0; i < sound.Length; i++)
        {
            float dry = sound[i];
            for (int tone = 0; tone < filters.Length; tone++) sound[i] += filters[tone].Band(dry) * (float)body[tone][1];
        }
    }
}
