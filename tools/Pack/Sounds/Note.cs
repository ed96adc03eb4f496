namespace Lobbyhop.Pack.Sounds;

/// <summary>One sound of one player. Seconds; pitch in semitones, 60 is the middle C; force from 0 to 1.</summary>
public readonly record struct Note(double Start, double Length, double Pitch, double Force)
{
    public double Frequency => 440 * Math.Pow(2, (Pitch - 69) / 12);
}
