/*
 * Reads named styles from JSON and merges them on request. The files are read once, at the first
 * Has or Get, and each merged style is kept under the string that asked for it, so callers share
 * one instance.
 */
using System.Collections.Concurrent;
using Lobbyhop.Host.Storage;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Lobbyhop.Host.Drawing;

/// <summary>The named styles in the files of styles/.</summary>
sealed class TextStyles(Content content)
{
    /// <summary>
    /// A misspelt property in a file throws instead of being ignored.
    /// </summary>
    static readonly JsonSerializer reader = JsonSerializer.Create(new()
    {
        MissingMemberHandling = MissingMemberHandling.Error,
        Converters = { new ValueReader<Color?>(static color => Color.Parse((string)color!)) },
    });

    readonly Lazy<Dictionary<string, JObject>> named = new(() => NamedEntries.Read(content, "styles", static style =>
    {
        // A trial run on a throwaway style, so that a bad entry fails while the files are read.
        Apply(style, new());
        return style;
    }));
    readonly ConcurrentDictionary<string, TextStyle> made = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>
    /// Also true for a string without names.
    /// </summary>
    public bool Has(string names) => Split(names).All(named.Value.ContainsKey);

    /// <summary>One or more style names; later ones override earlier ones.</summary>
    public TextStyle Get(string names) => made.GetOrAdd(names, Make);

    TextStyle Make(string names)
    {
        var merged = new TextStyle();
        foreach (var name in Split(names))
        {
            // An unknown name is logged and skipped; the others still count.
            if (named.Value.TryGetValue(name, out var style)) Apply(style, merged);
            else Log.Error($"There is no text style {name}.");
        }
        return merged;
    }

    /// <summary>Sets what the file says of the style.</summary>
    static void Apply(JObject style, TextStyle target)
    {
        using var values = style.CreateReader();
        // Touches only properties the JSON names: a size from the first style survives a second
        // that sets just a colour.
        reader.Populate(values, target);
    }

    static string[] Split(string names) => names.Split(' ', StringSplitOptions.RemoveEmptyEntries);
}
