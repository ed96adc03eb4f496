using System.Security.Cryptography;
using Lobbyhop.Host.Storage;
using Newtonsoft.Json;

/// <summary>The data files of the games. Each read returns null, with a logged error, if its file is missing or unreadable.</summary>
public static class MiniGameFiles
{
    const string Folder = "MiniGameResource/";

    /// <summary>Reads a file that was unpacked from a game's package.</summary>
    /// <param name="path">Like "CardGame/DataFile.json".</param>
    /// <param name="source">What the log calls a failure; the path if left out.</param>
    public static T? Read<T>(string path, string? source = null) where T : class
    {
        if (IOUtils.GetPersistentPath(Folder + path) is not { } file || !File.Exists(file))
        {
            Log.Error("mini-game not downloaded");
            return null;
        }
        return Parse<T>(Decrypt, source ?? path);

        string? Decrypt() => File.ReadAllText(file) is { Length: > 0 } text ? EncryptUtils.DecryptStringDefault(text) : null;
    }

    /// <summary>Reads a file that comes with the game itself.</summary>
    public static T? ReadBuiltIn<T>(string path, string source) where T : class => Parse<T>(() => DataFiles.ReadText(path), source);

    static T? Parse<T>(Func<string?> readJson, string source) where T : class
    {
        try
        {
            if (JsonUtils.DeserializeObject<T>(readJson() ?? "") is { } data) return data;
            Log.Error("json is NULL");
        }
        catch (Exception e) when (DiskErrors.Is(e) || e is FormatException or CryptographicException or JsonException)
        {
            Log.Error(e, source);
        }
        return null;
    }
}
