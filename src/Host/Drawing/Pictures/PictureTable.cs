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
        foreach (string path in content.List("art").Where(path => path.EndsWith("/pictures.txt", StringComparison.OrdinalIgnoreCase)))
            foreach (var (index, line) in content.ReadText(path)!.Split('\n').Index())
                if (!Read(line))
                    throw new ContentException(path, index + 1, "A folder needs the size of its unit, a picture four borders and a scale.");
    }

    /// <summary>False if it cannot be understood.</summary>
    bool Read(string line)
    {
        string[] words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        if (words.Length == 0 || words[0].StartsWith('#')) return true;
        var numbers = words.Skip(1).Select(static word => word == "height" ? 0 : Number(word)).ToArray();
        if (words[0].EndsWith('/') && numbers is [> 0 and var unit]) folders.Add((words[0], unit));
        else if (numbers is [var left, var top, var right, var bottom, var scale]) borders[words[0]] = new(left, top, right, bottom, scale);
        else return false;
        return !numbers.Contains(float.NaN);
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

    static float Number(string word) =>
        float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out float number) ? number : float.NaN;
}
