using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Storage;

/// <summary>Files in the player's data folder.</summary>
public static class IOUtils
{
    /// <summary>The full path; null for one that leads out of the folder, or when this game writes no files.</summary>
    public static string? GetPersistentPath(string relative) =>
        Stage.Current.Options.DataFolder is { } folder ? SafePath.Below(folder, relative) : null;

    /// <summary>None when there is no such file or it is no picture.</summary>
    public static Sprite? LoadSpriteFromCache(string? assetPath) =>
        File.Exists(assetPath) ? Stage.Current.Pictures.ReadFile(assetPath) : null;
}
