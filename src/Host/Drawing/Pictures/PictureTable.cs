using System.Globalization;
using System.Numerics;
using Lobbyhop.Host.Storage;

namespace Lobbyhop.Host.Drawing;

/// <summary>The files pictures.txt below art/: which pictures stretch and how, and which folders are drawn in units of the world.</summary>
sealed class PictureTable
{
    readonly Dictionary<string, Borders> borders = new(StringComparer.OrdinalIgnoreCase);
    readonly List<(string Folder, float Unit)> folders = [];

    public PictureTable(Content content)
    {
        var lists = content.List("art").Where(path => path.EndsWith("/pictures.txt", StringComparison.OrdinalIgnoreCase));
        foreach (var line in lists.SelectMany(path => content.ReadText(path)!.Split('\n')))
        {
            var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
            if (words.Length == 0 || words[0].StartsWith('#')) continue;
            if (words[0].EndsWith('/')) folders.Add((words[0], Number(words[1])));
            else borders[words[0]] =
                new(Number(words[1]), Number(words[2]), Number(words[3]), Number(words[4]), words[5] == "height" ? 0 : Number(words[5]));
        }
    }

    public Borders? BordersOf(string path) =>
        WorldUnitOf(path) == 0 && borders.TryGetValue(Path.GetFileNameWithoutExtension(path), out var found) ? found : null;

    /// <summary>How large a unit of the file is in the world; 0 for pictures of the interface, which count in canvas units.</summary>
    public float WorldUnitOf(string path)
    {
        var place = path.AsSpan(path.StartsWith("art/", StringComparison.OrdinalIgnoreCase) ? 4 : 0);
        foreach (var (folder, unit) in folders)
            if (place.StartsWith(folder, StringComparison.OrdinalIgnoreCase)) return unit;
        return 0;
    }

    static float Number(string word) => float.Parse(word, CultureInfo.InvariantCulture);
}
