using System.Globalization;

namespace Lobbyhop.Pack.Sounds;

/// <summary>What is written about an instrument: words, each followed by its values.</summary>
public sealed class Settings(string name, IReadOnlyDictionary<string, string[]> words)
{
    readonly HashSet<string> known = [];

    public double Number(string word, double usual = 0) => Find(word) is { } values ? Value(word, values[0]) : usual;

    public string Text(string word, string usual) => Find(word)?[0] ?? usual;

    /// <summary>Rows such as "1:1:.9 3.9:.2:.3".</summary>
    public double[][] Rows(string word) =>
        [.. (Find(word) ?? []).Select(row => row.Split(':').Select(value => Value(word, value)).ToArray())];

    string[]? Find(string word)
    {
        known.Add(word);
        return words.GetValueOrDefault(word);
    }

    static double Value(string word, string text) =>
        Pitch.TryRead(text, out double pitch) ? pitch
        : double.TryParse(text, CultureInfo.InvariantCulture, out double number) ? number
        : throw new ScoreError($"\"{word}\" cannot be \"{text}\"");

    /// <summary>Once the instrument is made: a word that nobody asked for is a slip of the pen.</summary>
    public void RefuseTheRest()
    {
        if (words.Keys.FirstOrDefault(word => !known.Contains(word)) is { } odd) throw new ScoreError($"{name} knows no \"{odd}\"");
    }
}
