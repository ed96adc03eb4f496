namespace Lobbyhop.Pack.Sounds;

/// <summary>Scores become WAV files. Each is recorded once, until it or the synthesiser changes.</summary>
public sealed class ScoreStep : IPackStep
{
    public bool Takes(string path) => path.StartsWith(ScoreLibrary.Folder);

    public string DependsOn(Workshop workshop) => new ScoreLibrary(workshop.Content).Players;

    public IEnumerable<PackedFile> Make(string path, Workshop workshop)
    {
        if (!path.EndsWith(ScoreLibrary.Ending)) return [];
        var library = new ScoreLibrary(workshop.Content);
        var wav = workshop.Kept(library.Key(path), () => WavFile.Write(Studio.Record(library.Read(path, library.ReadBand()))));
        return [new PackedFile(Path.ChangeExtension(path, "wav"), wav)];
    }
}
