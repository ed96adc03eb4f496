public sealed class MiniGameModel
{
    public int game_id;
    public int is_coming_soon;
    public string game_name = "";
    public string download_path = "";

    /// <summary>The oldest package with which the game may be recommended.</summary>
    public int promote_require_version;
    public ModelDownload bundle_download = new();
    public int start_lvl_promote, end_lvl_promote;
}
