/*
 * Splits a tool's arguments in one pass of the constructor into plain words and option values;
 * Text and Value then only read what was stored.
 */
using System.Globalization;

namespace Lobbyhop.Bot;

/// <summary>A tool's arguments: words, and options such as "--at 2". An unknown option throws <see cref="ArgumentException"/>.</summary>
public sealed class CommandLine
{
    readonly Dictionary<string, string> options = [];

    public CommandLine(IReadOnlyList<string> arguments, params string[] knownOptions)
    {
        for (int i = 0; i < arguments.Count; i++)
        {
            string word = arguments[i];
            // Whatever follows an option is its value, even if it starts with dashes, and a
            // repeated option keeps the last one. So "go --at 2" gives the word "go" and at = "2".
            if (!word.StartsWith("--")) Words.Add(word);
            else if (!knownOptions.Contains(word[2..])) throw new ArgumentException($"There is no option {word}.");
            else options[word[2..]] = ++i < arguments.Count ? arguments[i] : throw new ArgumentException($"{word} needs a value.");
        }
    }

    public List<string> Words { get; } = [];

    /// <summary>Null if the option was not given.</summary>
    public string? Text(string option) => options.GetValueOrDefault(option);

    /// <summary>
    /// The invariant culture reads "0.5" alike on every machine.
    /// </summary>
    public T? Value<T>(string option) where T : struct, IParsable<T> => Text(option) switch
    {
        null => null,
        var text => T.TryParse(text, CultureInfo.InvariantCulture, out var value)
            ? value
            : throw new ArgumentException($"--{option} cannot be '{text}'."),
    };
}
