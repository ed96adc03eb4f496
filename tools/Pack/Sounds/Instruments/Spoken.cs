namespace Lobbyhop.Pack.Sounds.Instruments;

/// <summary>A voice: pulses of the throat and breath, shaped by the resonances of a moving mouth.</summary>
public sealed class Spoken(Settings settings) : Instrument(settings)
{
    const int Frame = Rate / 1000, Mouths = 8;

    // Without words it hums.
    readonly Speech speech = new(settings.Text("says", "m"), settings.Number("pace", 1));

    /// <summary>The smaller the head, the higher its resonances: 1 a man, 1.17 a woman, 1.35 a child.</summary>
    readonly double throat = settings.Number("throat", 1);

    /// <summary>Air in the voice.</summary>
    readonly double airy = settings.Number("airy", .05);

    /// <summary>How firmly it speaks: the weight of its upper tones.</summary>
    readonly double firm = settings.Number("firm", 1.5);

    /// <summary>Semitones that the voice trembles.</summary>
    readonly double tremble = settings.Number("tremble", .08);

    public override float[] Play(in Note note, ref Dice dice)
    {
        var sound = new float[speech.Length * Frame];
        var mouth = new Resonator[Mouths];
        var hiss = new Filter(5000, 1.2);
        double phase = 0, tone = 0, low = 0, drift = 0;
        for (int ms = 0; ms < speech.Length; ms++)
        {
            var now = speech.Tracks.Select(track => (double)track[ms]).ToArray();
            Shape(mouth, now);
            hiss.Tune(Math.Max(400, now[Speech.HissHertz] * Math.Sqrt(throat)), 1.6);
            drift += (dice.Noise() - drift) * .08;
            double semitones = speech.Melody(ms) + drift * 4 * tremble + tremble * Math.Sin(ms * .033);
            double step = note.Frequency * Math.Pow(2, semitones / 12) / Rate;
            for (int i = ms * Frame; i < (ms + 1) * Frame; i++)
            {
                phase += step;
                if (phase >= 1) phase--;
                float noise = dice.Noise();
                tone += (Pulse(phase, step) - tone) * .6;
                low += (tone - low) * .2;
                // Breath flows while the throat is open.
                double air = noise * (now[Speech.Breath] * .6 + now[Speech.Voice] * airy * (phase < Open ? 1 : .3) * .6);
                double value = (tone + firm * (tone - low)) * now[Speech.Voice] + air;
                for (int r = 0; r < Mouths; r++) value = mouth[r].Step(value);
                sound[i] = (float)(value + hiss.Band(noise) * now[Speech.Hiss] * 2);
            }
        }
        return LetGo(sound, note);
    }

    void Shape(Resonator[] mouth, double[] now)
    {
        for (int r = 0; r < Mouths; r++)
        {
            double hertz = r < Speech.Resonances ? now[r] : 500 + 1000 * r;
            double width = r switch { 0 => 70, 1 => 90, 2 => 140, _ => 50 + 50 * r };
            mouth[r].Tune(hertz * throat, width * throat);
        }
    }

    const double Open = .62;

    /// <summary>The air's change of speed between the vocal cords: it swells, and stops when they close.</summary>
    static double Pulse(double phase, double step)
    {
        double value = 0;
        if (phase < Open)
        {
            double x = phase / Open;
            value = 2 * x - 3 * x * x;
        }
        // The stop falls between two samples; rounding it off keeps the voice from rasping.
        double past = (phase - Open) / step;
        if (past is >= 0 and < 1) value -= (1 - past) * (1 - past) / 2;
        else if (past is < 0 and > -1) value += (1 + past) * (1 + past) / 2;
        return value;
    }

    struct Resonator
    {
        double a, b, c, last, before;

        public void Tune(double hertz, double width)
        {
            double fade = Math.Exp(-Math.PI * width / Rate);
            c = -fade * fade;
            b = 2 * fade * Math.Cos(Math.Tau * Math.Min(hertz, Rate * .45) / Rate);
            a = 1 - b - c;
        }

        public double Step(double input)
        {
            double output = a * input + b * last + c * before;
            (before, last) = (last, output);
            return output;
        }
    }
}
