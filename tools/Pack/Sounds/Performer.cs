using Lobbyhop.Pack.Sounds.Instruments;

namespace Lobbyhop.Pack.Sounds;

/// <summary>
/// Reads one player's part as a musician would: with swing, accents, the section's dynamics and small human slips.
/// Signs: "." rest, "-" hold, "c4" a tone, "c4+e4" several, "1 3 5 8" steps of the chord ("5," an octave lower, "1'" higher),
/// "s1 s2 s3" single strings of the chord, "x" the player's own tone or its whole chord, "d" and "u" strums;
/// "!" behind a sign is an accent, "?" a soft touch.
/// </summary>
public sealed class Performer(Score score, string player, Instrument instrument)
{
    const double Normal = .72, Accent = .95, Soft = .45;

    readonly List<Stroke> strokes = [];
    Dice dice = new(score.Name + player);
    double[]? voices;
    Chord? chord;

    /// <summary>The notes in seconds from the start of the piece.</summary>
    public IEnumerable<Note> Play()
    {
        double beat = 0;
        foreach (var section in score.Parts)
        {
            if (section.Find(player) is { } track) PlaySection(section, track, beat);
            beat += section.Bars * score.Beats;
        }
        foreach (var stroke in strokes)
        {
            double start = Seconds(stroke.Beat), slip = dice.Slip() * instrument.Loose;
            double force = stroke.Force * (1 + dice.Slip() * .05);
            yield return new Note(Math.Max(0, start + slip + instrument.Late + stroke.Delay), Seconds(stroke.Beat + stroke.Beats) - start,
                stroke.Pitch, Math.Clamp(force, .05, 1));
        }
    }

    void PlaySection(Section section, Track track, double start)
    {
        int lastSign = strokes.Count;
        for (int round = 0; round < section.Bars; round += track.Bars)
        {
            foreach (var step in track.Steps)
            {
                double bar = round + step.At;
                if (bar >= section.Bars) return;
                double beats = step.Length * score.Beats;
                if (step.Sign == "-") Hold(lastSign, beats);
                if (step.Sign is "-" or ".") continue;
                lastSign = strokes.Count;
                try
                {
                    chord = section.ChordAt(bar) ?? chord;
                    Strike(step.Sign, start + bar * score.Beats, beats, section.Level(bar) * (bar % 1 == 0 ? 1.05 : 1));
                }
                catch (ScoreError e) when (e.Line == 0) { throw new ScoreError(e.Message, step.Line); }
            }
        }
    }

    void Hold(int first, double beats)
    {
        for (int i = first; i < strokes.Count; i++) strokes[i] = strokes[i] with { Beats = strokes[i].Beats + beats };
    }

    void Strike(string sign, double beat, double beats, double force)
    {
        force *= sign[^1] switch { '!' => Accent, '?' => Soft, _ => Normal };
        sign = sign.TrimEnd('!', '?');
        if (sign is "d" or "u") Strum(sign == "u", beat, beats, force);
        else if (sign == "x" && instrument.Strings > 0)
            foreach (double pitch in Voices()) strokes.Add(new(beat, beats, pitch, force));
        else if (sign == "x") strokes.Add(new(beat, beats, instrument.From, force));
        else
            foreach (string tone in sign.Split('+')) strokes.Add(new(beat, beats, ReadTone(tone), force));
    }

    /// <summary>Down over all strings; up lighter and over the high ones.</summary>
    void Strum(bool up, double beat, double beats, double force)
    {
        var strings = Voices();
        int count = up ? Math.Min(3, strings.Length) : strings.Length;
        for (int i = 0; i < count; i++)
        {
            double pitch = up ? strings[^(i + 1)] : strings[i];
            strokes.Add(new(beat, beats, pitch, force * (up ? .75 : 1) * (1 - .05 * i), i * instrument.Strum * (up ? .7 : 1)));
        }
    }

    double[] Voices() => voices = Playing().Voice(instrument.Strings > 0 ? instrument.Strings : 4, instrument.From, voices);

    Chord Playing() => chord ?? throw new ScoreError($"{player} needs chords");

    double ReadTone(string sign)
    {
        if (Pitch.TryRead(sign, out double pitch)) return pitch;
        if (sign.Length == 2 && sign[0] == 's' && sign[1] - '1' is >= 0 and < 9 and var number && number < instrument.Strings)
            return Voices()[number];
        string digits = sign.TrimEnd('\'', ',');
        if (!int.TryParse(digits, out int degree)) throw new ScoreError($"{player} cannot play \"{sign}\"");
        int shift = 12 * (sign.Count(c => c == '\'') - sign.Count(c => c == ','));
        int tone = degree == 1 ? Playing().Bass : (Playing().Root + Playing().Interval(degree)) % 12;
        double low = instrument.From;
        return low + (tone - low % 12 + 12) % 12 + shift + (degree >= 8 ? 12 : 0);
    }

    double Seconds(double beat)
    {
        double whole = Math.Floor(beat + 1e-9), part = Math.Max(0, beat - whole);
        double swung = part < .5 ? part * 2 * score.Swing : score.Swing + (part - .5) * 2 * (1 - score.Swing);
        return (whole + swung) * score.BeatSeconds;
    }

    /// <summary>A note as it is written; the delay is in seconds.</summary>
    readonly record struct Stroke(double Beat, double Beats, double Pitch, double Force, double Delay = 0);
}
