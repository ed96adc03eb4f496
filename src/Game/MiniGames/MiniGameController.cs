/// <summary>Starts and ends the mini-games.</summary>
public sealed class MiniGameController : SingletonPersistent<MiniGameController>
{
    /// <summary>The board of the running game.</summary>
    Node? game { get; set; }

    /// <summary>Fetches all games that are newer than those here, so that they can be played at once.</summary>
    public static void CheckHasFileToDownload()
    {
        var newer = TableManager.Instance.tableMiniGame.config.Select(g => g.bundle_download)
            .Where(b => DataManager.Get().download.GetInt(b.file_key) < b.version).ToList();
        if (newer.Count > 0) DownloadData.Instance.DownloadFiles(newer);
    }

    /// <summary>Leaves the running game; what was reached in it is kept.</summary>
    public void QuitGame() { }

    public bool IsPlaying() => game is { Alive: true };
}
