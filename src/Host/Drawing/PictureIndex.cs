/*
 * Turns a picture's name into its path in the content: a bare name goes through a table built at
 * first use and then kept, while a name with a slash is probed directly, ending by ending.
 */
using Lobbyhop.Host.Storage;

namespace Lobbyhop.Host.Drawing;

/// <summary>Where pictures lie, by their short names.</summary>
sealed class PictureIndex(Content content)
{
    /// <summary>
    /// The order matters for names with a slash: hotels/1/bed finds bed.svg before bed.png.
    /// </summary>
    static readonly string[] Endings = [".svg", ".png", ".jpg"];
    Dictionary<string, List<string>>? byName;

    /// <summary>
    /// Files that differ only in folder or ending share an entry, so panel.svg beside panel.png
    /// makes panel ambiguous.
    /// </summary>
    Dictionary<string, List<string>> ByName => byName ??= Endings
        .SelectMany(ending => content.List("art").Where(path => path.EndsWith(ending, StringComparison.OrdinalIgnoreCase)))
        .GroupBy(path => Path.GetFileNameWithoutExtension(path), StringComparer.OrdinalIgnoreCase)
        .ToDictionary(group => group.Key, group => group.ToList(), StringComparer.OrdinalIgnoreCase);

    /// <summary>The one file that is meant, or none.</summary>
    public string? PathOf(string name)
    {
        if (!name.Contains('/')) return ByName.TryGetValue(name, out var found) ? OnlyOne(found) : null;
        foreach (var ending in Endings)
        {
            if (content.Has($"art/{name}{ending}")) return $"art/{name}{ending}";
            if (content.Has(name + ending)) return name + ending;
        }
        return null;
    }

    /// <summary>The interface's pictures win over others of their name.</summary>
    static string? OnlyOne(List<string> paths)
    {
        if (paths.Count == 1) return paths[0];
        var common = paths.FindAll(path => path.StartsWith("art/interface/", StringComparison.OrdinalIgnoreCase));
        // Two interface pictures of one name stay ambiguous and give null.
        return common.Count == 1 ? common[0] : null;
    }

    public string WhyNot(string name) => ByName.TryGetValue(name, out var found)
        ? $"Several pictures are called {name}: {string.Join(", ", found)}. Say which folder."
        : $"There is no picture {name}.";

    /// <summary>A folder below art/ by its path or its own name, without "art/".</summary>
    public string? FolderOf(string name)
    {
        // The leading slash lets only whole folder names match: 1 finds art/hotels/1 but not
        // art/hotels/11.
        string end = "/" + name;
        foreach (var path in content.List("art"))
        {
            string folder = path[..path.LastIndexOf('/')];
            // The first match in listing order wins.
            if (folder.EndsWith(end, StringComparison.OrdinalIgnoreCase)) return folder["art/".Length..];
        }
        return null;
    }
}
