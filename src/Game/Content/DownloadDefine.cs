/// <summary>Versions of downloaded content.</summary>
public static class DownloadDefine
{
    /// <summary>The version of what the game came with.</summary>
    public const int DefaultVersion = 10507000;
}
