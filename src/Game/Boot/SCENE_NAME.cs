/// <summary>
/// Scene names, for loading a scene and for asking which one runs.
/// </summary>
public static class SCENE_NAME
{
    public const string DOWNLOAD_DATA = "DownloadData";
    public const string MAP = "Map";
    public const string GAMEPLAY = "GamePlay";
    public const string DECORATE = "Decorate";
}
