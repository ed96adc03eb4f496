using System.Reflection;
using System.Security.Cryptography;

namespace Lobbyhop.Pack.Sounds;

/// <summary>The scores in content/sounds with the band that plays them.</summary>
public sealed class ScoreLibrary(Content content)
{
    public const string Folder = "sounds/", Ending = ".score", Instruments = Folder + "instruments.txt";

    // The synthesiser's source lies in this program, so that its clips are made anew when it changes, and only then.
    static readonly string Synthesiser = Convert.ToHexString(SHA256.HashData(
        [.. Assembly.GetExecutingAssembly().GetManifestResourceNames().Where(name => name.StartsWith("synthesiser/")).Order()
            .SelectMany(ReadResource)]));

    readonly string instruments = content.ReadText(Instruments) ?? "";

    public IEnumerable<string> Scores => content.List(Folder).Where(path => path.EndsWith(Ending));

    /// <summary>Everything that all clips depend on.</summary>
    public string Players => $"{Synthesiser}\n{instruments}";

    /// <summary>Everything that the clip depends on.</summary>
    public string Key(string path) => $"{Players}\n{path}\n{content.ReadText(path)}";

    public Band ReadBand()
    {
        var band = new Band();
        int number = 0;
        foreach (string line in instruments.Split('\n'))
        {
            number++;
            if (line.Trim() is "" or ['#', ..]) continue;
            try { band.Define(line); }
            catch (ScoreError e) { throw new ScoreError(e.Message, number); }
        }
        return band;
    }

    public Score Read(string path, Band band) =>
        Score.Read(Path.GetFileNameWithoutExtension(path), content.ReadText(path) ?? throw new FileNotFoundException(path), band);

    static byte[] ReadResource(string name)
    {
        using var stream = Assembly.GetExecutingAssembly().GetManifestResourceStream(name)!;
        var bytes = new byte[stream.Length];
        stream.ReadExactly(bytes);
        // Git may write other line endings on another machine.
        return Array.FindAll(bytes, b => b != '\r');
    }
}
