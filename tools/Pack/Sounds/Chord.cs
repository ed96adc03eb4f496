namespace Lobbyhop.Pack.Sounds;

/// <summary>A chord by its usual name, such as "Gm7" or "C/E".</summary>
public sealed class Chord
{
    static readonly Dictionary<string, int[]> Kinds = new()
    {
        [""] = [0, 4, 7],
        ["m"] = [0, 3, 7],
        ["aug"] = [0, 4, 8],
        ["sus"] = [0, 5, 7],
        ["sus2"] = [0, 2, 7],
        ["6"] = [0, 4, 7, 9],
        ["m6"] = [0, 3, 7, 9],
        ["69"] = [0, 4, 7, 9, 14],
        ["add9"] = [0, 4, 7, 14],
        ["madd9"] = [0, 3, 7, 14],
        ["7"] = [0, 4, 7, 10],
        ["m7"] = [0, 3, 7, 10],
        ["maj7"] = [0, 4, 7, 11],
        ["m7b5"] = [0, 3, 6, 10],
        ["dim7"] = [0, 3, 6, 9],
        ["7sus"] = [0, 5, 7, 10],
        ["7#5"] = [0, 4, 8, 10],
        ["7b9"] = [0, 4, 7, 10, 13],
        ["mmaj7"] = [0, 3, 7, 11],
        ["9"] = [0, 4, 7, 10, 14],
        ["m9"] = [0, 3, 7, 10, 14],
        ["maj9"] = [0, 4, 7, 11, 14],
        ["9sus"] = [0, 5, 7, 10, 14],
        ["13"] = [0, 4, 10, 14, 21],
    };

    readonly int[] tones;

    Chord(int root, int bass, int[] tones) => (Root, Bass, this.tones) = (root, bass, tones);

    public int Root { get; }
    public int Bass { get; }

    public static Chord Read(string name, int line)
    {
        int slash = name.IndexOf('/');
        string upper = slash < 0 ? name : name[..slash];
        int letters = Pitch.ReadClass(upper, out int root);
        int bass = root;
        if (letters == 0 || !Kinds.TryGetValue(upper[letters..], out var tones)
            || (slash >= 0 && Pitch.ReadClass(name[(slash + 1)..], out bass) == 0))
            throw new ScoreError($"no chord \"{name}\"", line);
        return new Chord((root + 12) % 12, (bass + 12) % 12, tones);
    }

    /// <summary>Semitones from the root to the chord's own third, fifth, seventh and so on.</summary>
    public int Interval(int degree) => degree switch
    {
        1 => 0,
        2 => 2,
        3 => tones[1],
        4 => 5,
        5 => Among(6, 8, 7),
        6 => 9,
        7 => Among(9, 11, 10),
        8 => 12,
        9 => Among(13, 15, 14),
        _ => throw new ScoreError($"no step {degree} in a chord"),
    };

    int Among(int low, int high, int usual) => Array.Find(tones, t => t >= low && t <= high) is var tone and > 0 ? tone : usual;

    /// <summary>
    /// The chord for so many strings from the given pitch up, with as little movement from the last one as can be,
    /// and no two strings a semitone apart.
    /// </summary>
    public double[] Voice(int strings, double lowest, double[]? last)
    {
        var classes = Essential(strings).Select(tone => (Root + tone) % 12).Distinct().Order().ToArray();
        double[]? best = null;
        double bestCost = double.MaxValue;
        for (int low = (int)lowest; low < lowest + 12; low++)
        {
            int at = Array.IndexOf(classes, low % 12);
            if (at < 0) continue;
            var voices = new double[strings];
            for (int i = 0; i < strings; i++)
                voices[i] = low + (classes[(at + i) % classes.Length] - low % 12 + 12) % 12 + 12 * (i / classes.Length);
            double cost = last == null ? low - lowest : voices.Zip(last, (a, b) => Math.Abs(a - b)).Sum();
            cost += 9 * voices.Skip(1).Where((voice, i) => voice - voices[i] == 1).Count();
            if (cost < bestCost) (best, bestCost) = (voices, cost);
        }
        return best!;
    }

    /// <summary>Crowded chords lose first their root, which the bass has, then their fifth.</summary>
    IEnumerable<int> Essential(int strings) => tones.Length <= strings ? tones
        : tones.Length == strings + 1 ? tones.Skip(1)
        : tones.Where(tone => tone is not (0 or 7)).Take(strings);
}
