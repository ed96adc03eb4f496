using System.Security.Cryptography;
using Lobbyhop.Host.Storage;
using Newtonsoft.Json;

/// <summary>The data files that are unpacked from a game's package.</summary>
public static class MiniGameFiles
{
    const string Folder = "MiniGameResource/";

    /// <summary>Null, with a logged error, if the file is missing or unreadable.</summary>
    /// <param name="path">Like "CardGame/DataFile.json".</param>
    public static T? Read<T>(string path) where T : class
    {
        try
        {
            string file = IOUtils.GetPersistentPath(Folder + path) ?? throw new IOException("The path leaves the data folder.");
            return JsonUtils.DeserializeObject<T>(EncryptUtils.DecryptStringDefault(File.ReadAllText(file)));
        }
        catch (Exception e) when (DiskErrors.Is(e) || e is FormatException or CryptographicException or JsonException)
        {
            Log.Error(e, path);
            return null;
        }
    }
}
