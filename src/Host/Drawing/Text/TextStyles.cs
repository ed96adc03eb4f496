using System.Collections.Concurrent;
using Lobbyhop.Host.Storage;
using Newtonsoft.Json.Linq;

namespace Lobbyhop.Host.Drawing;

/// <summary>The named styles in the files of styles/.</summary>
sealed class TextStyles(Content content)
{
    readonly Lazy<Dictionary<string, JObject>> named = new(() => NamedEntries.Read(content, "styles"));
    readonly ConcurrentDictionary<string, TextStyle> made = new(StringComparer.OrdinalIgnoreCase);

    public bool Has(string names) => Split(names).All(named.Value.ContainsKey);

    /// <summary>One or more style names; later ones override earlier ones.</summary>
    public TextStyle Get(string names) => made.GetOrAdd(names, Make);

    TextStyle Make(string names)
    {
        var merged = new JObject();
        foreach (var name in Split(names))
        {
            if (named.Value.TryGetValue(name, out var style)) merged.Merge(style);
            else Log.Error($"There is no text style {name}.");
        }
        var plain = new TextStyle();
        return new TextStyle
        {
            Size = (float?)merged["size"] ?? plain.Size,
            Color = ColorOf(merged, "color") ?? plain.Color,
            Foot = ColorOf(merged, "foot"),
            Outline = ColorOf(merged, "outline"),
            OutlineWidth = (float?)merged["outlineWidth"] ?? plain.OutlineWidth,
            LineSpacing = (float?)merged["lineSpacing"] ?? plain.LineSpacing,
            Bold = (string?)merged["weight"] != "normal",
        };
    }

    static string[] Split(string names) => names.Split(' ', StringSplitOptions.RemoveEmptyEntries);

    static Color? ColorOf(JObject style, string key) => (string?)style[key] is { } text ? Color.Parse(text) : null;
}
