/*
 * Keeps instrument definitions and builds instruments from them. Define only stores a line's base
 * name and settings. Make has Collect follow the base names, if need be into the other band, down
 * to one of the models, which is then built with the gathered settings. Base names are looked up
 * only then, so a line may refer to a later one.
 */
using Lobbyhop.Pack.Sounds.Instruments;

namespace Lobbyhop.Pack.Sounds;

/// <summary>
/// The instruments by name. Each is defined by another one and what differs: "lead = marimba  pan -.2  ring 2".
/// </summary>
public sealed class Band(Band? others = null)
{
    static readonly Dictionary<string, Func<Settings, Instrument>> Models = new()
    {
        ["struck"] = s => new Struck(s),
        ["plucked"] = s => new Plucked(s),
        ["held"] = s => new Held(s),
        ["shaken"] = s => new Shaken(s),
        ["spoken"] = s => new Spoken(s),
    };

    readonly Dictionary<string, (string Like, Dictionary<string, string[]> Words)> definitions = [];

    /// <summary>Without those of the others.</summary>
    public IEnumerable<string> Names => definitions.Keys;

    public void Define(string line)
    {
        int equals = line.IndexOf('=');
        if (equals < 1) throw new ScoreError("an instrument is \"name = other instrument and what differs\"");
        string name = line[..equals].Trim();
        var parts = Split(line[(equals + 1)..]);
        // Collect stops at a model's name, so a definition under that name would never be read.
        if (parts.Count == 0 || Models.ContainsKey(name)) throw new ScoreError($"\"{name}\" cannot be defined so");
        var words = new Dictionary<string, string[]>();
        for (int i = 1; i < parts.Count;)
        {
            string word = parts[i++];
            // Values run up to the next word: "marimba pan -.2 ring 2" gives pan [-.2] and ring
            // [2]. If none follows, first equals i.
            int first = i;
            while (i < parts.Count && !IsWord(parts[i])) i++;
            if (!IsWord(word) || first == i) throw new ScoreError($"\"{word}\" needs a value");
            words[word] = [.. parts[first..i].Select(value => value.Trim('"'))];
        }
        definitions[name] = (parts[0], words);
    }

    public Instrument Make(string name)
    {
        var words = new Dictionary<string, string[]>();
        string model = Collect(name, words);
        var settings = new Settings(name, words);
        var instrument = Models[model](settings);
        settings.RefuseTheRest();
        return instrument;
    }

    string Collect(string name, Dictionary<string, string[]> words)
    {
        if (Models.ContainsKey(name)) return name;
        if (!definitions.TryGetValue(name, out var own))
            return others?.Collect(name, words) ?? throw new ScoreError($"no instrument \"{name}\"");
        // TryAdd keeps what is there, so the definition nearest to the requested name wins over
        // those it builds on.
        foreach (var (word, values) in own.Words) words.TryAdd(word, values);
        // A score may define its "marimba" by the common one.
        return own.Like == name && others != null ? others.Collect(name, words) : Collect(own.Like, words);
    }

    /// <summary>
    /// Text that Pitch can read counts as a value though it starts with a letter. Parts are never
    /// empty, so text[0] exists.
    /// </summary>
    static bool IsWord(string text) => char.IsLetter(text[0]) && !Pitch.TryRead(text, out _);

    static List<string> Split(string text)
    {
        var parts = new List<string>();
        // Quoted pieces land at odd indexes and stay whole. They keep their quotes so that IsWord
        // takes them for values; Define trims them.
        var inQuotes = text.Split('"');
        for (int i = 0; i < inQuotes.Length; i++)
            if (i % 2 == 1) parts.Add($"\"{inQuotes[i]}\"");
            else parts.AddRange(inQuotes[i].Split(' ', StringSplitOptions.RemoveEmptyEntries));
        return parts;
    }
}
