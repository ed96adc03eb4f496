/*
 * Makes the finished clip of a score. Record plays one player at a time into a buffer of its own,
 * scales it to the instrument's level and adds it to the dry mix and, by its Air, to what the room
 * hears. The room is added once all players are in, and Master comes last, so that the loudness is
 * measured with the echoes and after the silent end is cut off. Loops keep their exact length, as
 * their tails go on at the beginning.
 */
using Lobbyhop.Pack.Sounds.Instruments;

namespace Lobbyhop.Pack.Sounds;

/// <summary>Plays a score, balances the players by ear, adds the room and brings the whole to its loudness.</summary>
public static class Studio
{
    const double LongestTail = 5;

    /// <summary>Nothing is ever louder: -1.2 dB.</summary>
    const float Ceiling = .87f, Knee = .6f;

    public static Stereo Record(Score score)
    {
        int length = (int)Math.Round((score.Seconds + (score.Loops ? 0 : LongestTail)) * Instrument.Rate);
        Stereo mix = new(length), sent = new(length), own = new(length);
        foreach (string name in score.Players)
        {
            own.Clear();
            var instrument = score.Band.Make(name);
            Play(score, name, instrument, own);
            double loudness = Loudness.Of(own);
            // A silent player would get an infinite scale, and zero times infinity would spoil the
            // mix with NaN.
            if (double.IsInfinity(loudness)) continue;
            // With Level 0 and a measured -26 dB this is 10^(6/20), about 2.
            double scale = Math.Pow(10, (instrument.Level - 20 - loudness) / 20);
            mix.Add(own, scale);
            sent.Add(own, scale * instrument.Air);
        }
        Room.Add(sent, mix, score.Room, score.Loops);
        var clip = score.Loops ? mix : Trim(mix);
        Master(clip, score.Loudness);
        return clip;
    }

    static void Play(Score score, string name, Instrument instrument, Stereo own)
    {
        var dice = new Dice(name + score.Name);
        foreach (var note in new Performer(score, name, instrument).Play())
        {
            // A note 12 semitones above From sits at Pan itself, one 36 above it a whole Width
            // further.
            double pan = instrument.Pan + instrument.Width * (note.Pitch - instrument.From - 12) / 24;
            own.Add(instrument.Play(note, ref dice), (int)(note.Start * Instrument.Rate), pan, score.Loops);
        }
    }

    /// <summary>Ends the clip where nobody hears it any more.</summary>
    static Stereo Trim(Stereo sound)
    {
        float threshold = Math.Max(sound.Left.Max(Math.Abs), sound.Right.Max(Math.Abs)) / 1000;
        int end = sound.Length;
        while (end > 1 && Math.Abs(sound.Left[end - 1]) < threshold && Math.Abs(sound.Right[end - 1]) < threshold) end--;
        var trimmed = new Stereo(end);
        Array.Copy(sound.Left, trimmed.Left, end);
        Array.Copy(sound.Right, trimmed.Right, end);
        // At most 20 ms and a quarter of the clip; the last sample becomes 0, so the cut does not
        // click.
        int fade = Math.Min(end / 4, Instrument.Rate / 50);
        for (int i = 0; i < fade; i++)
        {
            trimmed.Left[end - 1 - i] *= (float)i / fade;
            trimmed.Right[end - 1 - i] *= (float)i / fade;
        }
        return trimmed;
    }

    static void Master(Stereo sound, double loudness)
    {
        float peak = Math.Max(sound.Left.Max(Math.Abs), sound.Right.Max(Math.Abs));
        // A short knock may never get as loud as wanted: bending its peak by more than this would be heard.
        float scale = Math.Min((float)Math.Pow(10, (loudness - Loudness.Of(sound)) / 20), 1.2f / peak);
        foreach (var channel in new[] { sound.Left, sound.Right })
            for (int i = 0; i < channel.Length; i++) channel[i] = Bend(channel[i] * scale);
    }

    /// <summary>
    /// Leaves samples up to Knee as they are and bends the rest towards Ceiling: 1.2, the highest
    /// peak Master lets in, becomes about .864.
    /// </summary>
    static float Bend(float sample)
    {
        float over = (Math.Abs(sample) - Knee) / (Ceiling - Knee);
        return over <= 0 ? sample : MathF.CopySign(Knee + (Ceiling - Knee) * MathF.Tanh(over), sample);
    }
}
