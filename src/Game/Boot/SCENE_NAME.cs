public static class SCENE_NAME
{
    public const string DownloadData = "DownloadData";
    public const string Map = "Map";
    public const string GamePlay = "GamePlay";
    public const string Decorate = "Decorate";
}
