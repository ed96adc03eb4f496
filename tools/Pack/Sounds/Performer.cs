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

    static readonly Dictionary<string, double> Marks = new() { ["pp"] = .5, ["p"] = .64, ["mp"] = .8, ["mf"] = 1, ["f"] = 1.15, ["ff"] = 1.3 };

    readonly List<(double Beat, double Beats, double Pitch, double Force, double Delay)> notes = [];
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
        foreach (var note in notes)
        {
            double start = Seconds(note.Beat), slip = dice.Slip() * instrument.Loose;
            double force = note.Force * (1 + dice.Slip() * .05);
            yield return new Note(Math.Max(0, start + slip + instrument.Late + note.Delay), Seconds(note.Beat + note.Beats) - start, note.Pitch, Math.Clamp(force, .05, 1));
        }
    }

    void PlaySection(Section section, Track track, double start)
    {
        var chords = section.Find("chords");
        var dynamics = Dynamics(section);
        int lastOfStep = notes.Count;
        for (int round = 0; round < section.Bars; round += track.Bars)
        {
            foreach (var step in track.Steps)
            {
                double at = round + step.At;
                if (at >= section.Bars) return;
                double beat = start + at * score.Beats, beats = step.Length * score.Beats;
                if (step.Sign == "-") Hold(lastOfStep, beats);
                if (step.Sign is "-" or ".") continue;
                lastOfStep = notes.Count;
                if (chords != null) chord = ChordAt(chords, at);
                double force = Level(dynamics, at) * (at % 1 == 0 ? 1.05 : 1);
                Strike(step.Sign, beat, beats, force);
            }
        }
    }

    void Hold(int first, double beats)
    {
        for (int i = first; i < notes.Count; i++) notes[i] = notes[i] with { Beats = notes[i].Beats + beats };
    }

    void Strike(string sign, double beat, double beats, double force)
    {
        force *= sign[^1] switch { '!' => Accent, '?' => Soft, _ => Normal };
        sign = sign.TrimEnd('!', '?');
        if (sign is "d" or "u") Strum(sign == "u", beat, beats, force);
        else if (sign == "x" && instrument.Strings > 0)
            foreach (double pitch in Voices()) notes.Add((beat, beats, pitch, force, 0));
        else if (sign == "x") notes.Add((beat, beats, instrument.From, force, 0));
        else
            foreach (string tone in sign.Split('+')) notes.Add((beat, beats, ReadTone(tone), force, 0));
    }

    /// <summary>Down over all strings; up lighter and over the high ones.</summary>
    void Strum(bool up, double beat, double beats, double force)
    {
        var strings = Voices();
        int count = up ? Math.Min(3, strings.Length) : strings.Length;
        for (int i = 0; i < count; i++)
        {
            double pitch = up ? strings[^(i + 1)] : strings[i];
            notes.Add((beat, beats, pitch, force * (up ? .75 : 1) * (1 - .05 * i), i * instrument.Strum * (up ? .7 : 1)));
        }
    }

    double[] Voices() => voices = Playing().Voice(instrument.Strings > 0 ? instrument.Strings : 4, instrument.From, voices);

    Chord Playing() => chord ?? throw new ScoreError($"{player} needs chords");

    double ReadTone(string sign)
    {
        if (Pitch.TryRead(sign, out double pitch)) return pitch;
        if (sign.Length == 2 && sign[0] == 's' && sign[1] - '1' is >= 0 and < 9 and var number && number < instrument.Strings) return Voices()[number];
        string digits = sign.TrimEnd('\'', ',');
        if (!int.TryParse(digits, out int degree)) throw new ScoreError($"{player} cannot play \"{sign}\"");
        int shift = 12 * (sign.Count(c => c == '\'') - sign.Count(c => c == ','));
        int tone = degree == 1 ? Playing().Bass : (Playing().Root + Playing().Interval(degree)) % 12;
        double low = instrument.From;
        return low + (tone - low % 12 + 12) % 12 + shift + (degree >= 8 ? 12 : 0);
    }

    static Chord ChordAt(Track chords, double bar)
    {
        var sign = chords.Steps.Last(step => step.Sign != "-" && step.At <= bar % chords.Bars + 1e-6).Sign;
        return Chord.Read(sign);
    }

    static List<(double Bar, double Level)> Dynamics(Section section)
    {
        var marks = new List<(double, double)>();
        foreach (var step in section.Find("dynamics")?.Steps ?? [])
            if (step.Sign != "-") marks.Add((step.At, Marks.TryGetValue(step.Sign, out double level) ? level : throw new ScoreError($"no dynamics \"{step.Sign}\"")));
        return marks;
    }

    /// <summary>Grows or fades evenly from one mark to the next.</summary>
    static double Level(List<(double Bar, double Level)> marks, double bar)
    {
        int next = marks.FindIndex(mark => mark.Bar > bar);
        if (marks.Count == 0) return 1;
        if (next <= 0) return marks[next < 0 ? ^1 : 0].Level;
        var (from, to) = (marks[next - 1], marks[next]);
        return from.Level + (to.Level - from.Level) * (bar - from.Bar) / (to.Bar - from.Bar);
    }

    double Seconds(double beat)
    {
        double whole = Math.Floor(beat + 1e-9), part = Math.Max(0, beat - whole);
        double swung = part < .5 ? part * 2 * score.Swing : score.Swing + (part - .5) * 2 * (1 - score.Swing);
        return (whole + swung) * score.BeatSeconds;
    }
}
