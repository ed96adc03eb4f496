namespace Lobbyhop.Pack.Sounds.Instruments;

/// <summary>Turns notes into sound. The words here are known to all instruments.</summary>
public abstract class Instrument(Settings settings)
{
    public const int Rate = 44100;

    /// <summary>Decibels against the other players, as heard over the whole piece.</summary>
    public double Level { get; } = settings.Number("level");

    /// <summary>-1 left to 1 right.</summary>
    public double Pan { get; } = settings.Number("pan");

    /// <summary>How far its low tones lie left and the high ones right.</summary>
    public double Width { get; } = settings.Number("width");

    /// <summary>How much of it the room hears.</summary>
    public double Air { get; } = settings.Number("air", .2);

    /// <summary>Its lowest tone, or the only one.</summary>
    public double From { get; } = settings.Number("from", 60);

    /// <summary>How many tones of a chord it plays; 0 plays one.</summary>
    public int Strings { get; } = (int)settings.Number("strings");

    /// <summary>Seconds between two strings of a strum.</summary>
    public double Strum { get; } = settings.Number("strum", .011);

    /// <summary>Seconds that it plays behind the beat, and by which it strays.</summary>
    public double Late { get; } = settings.Number("late");
    public double Loose { get; } = settings.Number("loose", .003);

    /// <summary>Seconds in which a tone dies once it is let go; 0 lets it ring.</summary>
    protected double Damp { get; } = settings.Number("damp");

    /// <summary>The sound of one note with all its ringing, at about full scale when played with full force.</summary>
    public abstract float[] Play(in Note note, ref Dice dice);

    /// <summary>How long a sound can last that would ring on by itself for so many seconds.</summary>
    protected int Samples(in Note note, double ring) =>
        1 + (int)(Rate * Math.Min(ring, Damp > 0 ? note.Length + Damp : ring));

    /// <summary>Lets go at the note's end, and leaves no edge where the sound begins and ends.</summary>
    protected float[] LetGo(float[] sound, in Note note)
    {
        int held = Damp > 0 ? (int)(note.Length * Rate) : sound.Length;
        for (int i = held; i < sound.Length; i++)
        {
            float left = 1 - (float)(i - held) / (sound.Length - held);
            sound[i] *= left * left;
        }
        int start = Math.Min(sound.Length, Rate / 1200), end = Math.Min(sound.Length, Rate / 200);
        for (int i = 0; i < start; i++) sound[i] *= (float)i / start;
        for (int i = 0; i < end; i++) sound[^(i + 1)] *= (float)i / end;
        return sound;
    }
}
