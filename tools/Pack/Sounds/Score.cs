/*
 * Turns the text of a score into a Score that Performer and Studio play from. Read walks the lines
 * once and hands each to ReadLine, which opens a section, adds bars to the current one, passes a
 * definition to the band or sets a number; the section it returns is where the next bars go.
 * Arrange runs last, because the order line may name sections that are written after it.
 */
using System.Globalization;

namespace Lobbyhop.Pack.Sounds;

/// <summary>A clip as it is written in content/sounds. The README there explains the signs.</summary>
public sealed class Score
{
    readonly Dictionary<string, Section> sections = [];
    /// <summary>
    /// The keys are also the words that Set accepts: a word without a default here is refused.
    /// </summary>
    readonly Dictionary<string, double> numbers = new()
    {
        ["tempo"] = 120,
        ["beats"] = 4,
        ["swing"] = .5,
        ["loudness"] = -20,
        ["room"] = .6,
        ["loop"] = 0,
    };
    string order = "";

    Score(string name, Band band) => (Name, Band) = (name, new Band(band));

    public string Name { get; }
    public Band Band { get; }

    /// <summary>The sections in the order in which they are played.</summary>
    public IReadOnlyList<Section> Parts { get; private set; } = [];

    public IEnumerable<string> Players => Parts.SelectMany(part => part.Players).Distinct();

    public double BeatSeconds => 60 / numbers["tempo"];
    public double Beats => numbers["beats"];

    /// <summary>Where in a beat its second half begins: .5 is straight, .67 a full swing.</summary>
    public double Swing => numbers["swing"];

    /// <summary>As measured by <see cref="Sounds.Loudness"/>.</summary>
    public double Loudness => numbers["loudness"];

    /// <summary>Seconds that the room rings on.</summary>
    public double Room => numbers["room"];
    public bool Loops => numbers["loop"] > 0;
    public double Seconds => Parts.Sum(part => part.Bars) * Beats * BeatSeconds;

    public static Score Read(string name, string text, Band band)
    {
        var score = new Score(name, band);
        // Bars written before the first [title] go into this section.
        var section = score.sections[""] = new Section();
        int number = 0;
        foreach (string raw in text.Split('\n'))
        {
            number++;
            // Within a line the # needs a space on both sides, so that a tone such as a#3 is not
            // cut off.
            int comment = raw.StartsWith('#') ? 0 : raw.IndexOf(" # ", StringComparison.Ordinal);
            string line = (comment < 0 ? raw : raw[..comment]).Trim();
            try { if (line.Length > 0) section = score.ReadLine(line, number, section); }
            catch (ScoreError e) { throw new ScoreError(e.Message, number); }
        }
        score.Arrange();
        return score;
    }

    Section ReadLine(string line, int number, Section section)
    {
        if (line.StartsWith('[')) return Begin(line.Trim('[', ']'));
        int bar = line.IndexOf('|');
        if (bar > 0) section.Add(line[..bar].Trim(), line[bar..], number);
        else if (line.Contains('=')) Band.Define(line);
        else Set(line);
        return section;
    }

    Section Begin(string title)
    {
        var names = title.Split('=', StringSplitOptions.TrimEntries);
        Section? like = null;
        // "[b = a]" needs an a that has already been read; b then takes from a each track that it
        // does not write itself.
        if (names.Length > 1 && !sections.TryGetValue(names[1], out like)) throw new ScoreError($"no section \"{names[1]}\"");
        return sections[names[0]] = new Section(like);
    }

    void Set(string line)
    {
        int space = line.IndexOf(' ');
        string word = space < 0 ? line : line[..space], value = line[word.Length..].Trim();
        if (word == "order") order = value;
        else if (!numbers.ContainsKey(word)) throw new ScoreError($"\"{word}\" means nothing here");
        else if (double.TryParse(value, CultureInfo.InvariantCulture, out double number)) numbers[word] = number;
        else throw new ScoreError($"\"{word}\" needs a number");
    }

    void Arrange()
    {
        var names = order.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (names.FirstOrDefault(name => !sections.ContainsKey(name)) is { } unknown) throw new ScoreError($"no section \"{unknown}\"");
        // With an order, a section named twice is played twice; without one, sections that have no
        // bars are left out.
        Parts = names.Length > 0 ? [.. names.Select(name => sections[name])] : [.. sections.Values.Where(part => part.Bars > 0)];
        if (Parts.Count == 0) throw new ScoreError("there is nothing to play");
    }
}
