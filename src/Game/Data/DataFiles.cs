/// <summary>Data files that come with the game: encrypted in its packs, plain where it runs from the sources.</summary>
public static class DataFiles
{
    /// <summary>Null when there is no such file.</summary>
    public static string? ReadText(string path) => Stage.Current.Content.ReadText(path) is { } text ? Decode(text) : null;

    static string Decode(string text) => text.TrimStart().StartsWith('{') || text.TrimStart().StartsWith('[')
        ? text
        : EncryptUtils.DecryptStringDefault(text);
}
