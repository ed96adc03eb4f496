namespace Lobbyhop.Pack.Sounds.Instruments;

/// <summary>Noise with a colour: shakers, brushes, snaps, whooshes and water.</summary>
public sealed class Shaken(Settings settings) : Instrument(settings)
{
    /// <summary>Hz of its middle, and how far that moves while it sounds, in octaves.</summary>
    readonly double tone = settings.Number("tone", 5000);
    readonly double sweep = settings.Number("sweep");

    /// <summary>.5 is broad air, 5 nearly whistles.</summary>
    readonly double narrow = settings.Number("narrow", .8);

    /// <summary>Seconds to grow and to fade.</summary>
    readonly double rise = settings.Number("rise", .004);
    readonly double ring = settings.Number("ring", .08);

    /// <summary>Grains a second, as of beads or water; 0 is smooth.</summary>
    readonly double grains = settings.Number("grains");

    public override float[] Play(in Note note, ref Dice dice)
    {
        var sound = new float[Samples(note, rise + ring)];
        var first = new Filter(tone, narrow);
        var second = new Filter(tone, narrow);
        float grain = 0;
        for (int i = 0; i < sound.Length; i++)
        {
            double time = (double)i / Rate;
            if (i % 32 == 0 && sweep != 0)
            {
                double now = tone * Math.Pow(2, sweep * time / (rise + ring));
                first.Tune(now, narrow);
                second.Tune(now, narrow);
            }
            float noise = dice.Noise();
            if (grains > 0)
            {
                grain = (dice.Noise() + 1) / 2 < grains / Rate ? 1 : grain * .993f;
                noise *= grain * 2;
            }
            double loudness = time < rise ? Math.Pow(time / rise, 1.5) : Math.Pow(.001, (time - rise) / ring);
            sound[i] = second.Band(first.Band(noise)) * (float)(loudness * note.Force * 2);
        }
        return LetGo(sound, note);
    }
}
