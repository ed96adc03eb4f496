using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Storage;

/// <summary>Files in the player's data folder.</summary>
public static class IOUtils
{
    const int DaysKept = 4;

    /// <summary>The full path; null for one that leads out of the folder, or when this game writes no files.</summary>
    public static string? GetPersistentPath(string relative) =>
        Stage.Current.Options.DataFolder is { } folder ? SafePath.Below(folder, relative) : null;

    public static void CheckAndCreateDirectory(string dir) => Directory.CreateDirectory(dir);

    /// <summary>Throws for a name that leads out of the folder.</summary>
    public static void SaveCache(string folderPath, string fileName, byte[] bytes)
    {
        string path = SafePath.Below(folderPath, fileName) ?? throw new ArgumentException($"'{fileName}' leads out of the cache.");
        CheckAndCreateDirectory(folderPath);
        File.WriteAllBytes(path, bytes);
    }

    public static byte[] LoadCache(string savePath) => File.ReadAllBytes(savePath);

    /// <summary>Null if the file is missing, cannot be read or is no picture.</summary>
    public static Sprite? LoadSpriteFromCache(string? assetPath)
    {
        try
        {
            return File.Exists(assetPath) ? CreateSpriteFromBytes(LoadCache(assetPath), assetPath) : null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error(e.Message);
            return null;
        }
    }

    /// <summary>Decodes SVG, PNG or JPEG; null if the bytes are no picture.</summary>
    public static Sprite? CreateSpriteFromBytes(byte[] bytes, string name = "") => Stage.Current.Pictures.Read(bytes, name);

    /// <summary>Deletes the folder's files that are four days old or older.</summary>
    public static void ClearCacheFiles(string assetPath)
    {
        try
        {
            if (!Directory.Exists(assetPath)) return;
            foreach (var file in new DirectoryInfo(assetPath).GetFiles())
                if ((Stage.Current.Clock.DeviceNow - file.CreationTime).TotalDays >= DaysKept) file.Delete();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error(e, nameof(ClearCacheFiles));
        }
    }
}
