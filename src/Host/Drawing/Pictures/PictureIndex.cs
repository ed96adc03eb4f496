/*
 * Resolves names through two lookups over the listing of art, each built at first use; picture
 * names with a slash skip them and are tested against the content directly.
 */
using Lobbyhop.Host.Storage;

namespace Lobbyhop.Host.Drawing;

/// <summary>Maps short picture names to paths.</summary>
sealed class PictureIndex(Content content)
{
    const string Top = "art/";
    static readonly string[] endings = [".svg", ".png", ".jpg"];
    /// <summary>
    /// Lazy builds the lookup once, even when Pictures.Prepare searches from several threads.
    /// </summary>
    readonly Lazy<ILookup<string, string>> byName = new(() => content.List("art")
        .Where(path => endings.Contains(Path.GetExtension(path).ToLowerInvariant()))
        .ToLookup(path => Path.GetFileNameWithoutExtension(path), StringComparer.OrdinalIgnoreCase));

    /// <summary>
    /// art/hotels/1/bed.svg is cut to hotels/1 and filed under 1. For a picture directly in art the
    /// last slash is at 3, before the prefix's end, so its folder is empty.
    /// </summary>
    readonly Lazy<ILookup<string, string>> folders = new(() => content.List("art")
        .Select(path => path.LastIndexOf('/') is var end && end > Top.Length ? path[Top.Length..end] : "").Distinct()
        .ToLookup(folder => folder[(folder.LastIndexOf('/') + 1)..], StringComparer.OrdinalIgnoreCase));

    /// <summary>The picture's path; null if it is missing or ambiguous.</summary>
    public string? PathOf(string name)
    {
        if (!name.Contains('/')) return OnlyOne(byName.Value[name].ToList());
        foreach (var ending in endings)
        {
            // Both places are tried before the next ending, so an SVG at the root wins over a PNG
            // below art/.
            if (content.Has($"art/{name}{ending}")) return $"art/{name}{ending}";
            if (content.Has(name + ending)) return name + ending;
        }
        return null;
    }

    /// <summary>The interface's pictures win over others of their name.</summary>
    static string? OnlyOne(List<string> paths)
    {
        if (paths.Count < 2) return paths.FirstOrDefault();
        var common = paths.FindAll(path => path.StartsWith("art/interface/", StringComparison.OrdinalIgnoreCase));
        return common.Count == 1 ? common[0] : null;
    }

    /// <summary>
    /// Keys hold no slash, so a name with a folder gets the second message.
    /// </summary>
    public string WhyNot(string name) => byName.Value.Contains(name)
        ? $"Several pictures are called '{name}': {string.Join(", ", byName.Value[name])}. Say which folder."
        : $"There is no picture '{name}'.";

    /// <summary>A folder below art/ by its own name, without "art/".</summary>
    public string? FolderOf(string name) => folders.Value[name].FirstOrDefault();
}
