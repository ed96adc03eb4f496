/*
 * Drives one game's tile from its config row. SetData binds the row, and each click on Play then
 * chooses by the state at that moment: a message for a coming game, a download if files are
 * missing, the ticket popup if no play is left, or the start. Download news comes back as events
 * matched by file key, which move the progress bar and keep isDownloading up to date.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>A game's tile in the hub. Its Play button fetches the game, asks for a ticket or starts it.</summary>
public sealed class MiniGameItem : Component
{
    public Label txtName = null!;
    public Image imgIcon = null!, imgProgress = null!;
    public Button btnPlay = null!;
    public Node downloadGroup = null!;

    MiniGameModel model = null!;
    bool isDownloading;

    public void SetData(MiniGameModel model)
    {
        this.model = model;
        Node.Name = model.game_name;
        Node.Active = true;
        txtName.SetTextI18n("MiniGame/name_" + model.game_id);
        imgIcon.Sprite = CommonResources.GetSpriteCommonAtlas("game_" + model.game_id);
        ShowMissing();
        btnPlay.AddListener(OnClickBtnPlay);
        this.ListenUntilDestroyed<FileDownloadingEvent>(e => ShowDownload(e.fileKey, e.progress, running: true));
        this.ListenUntilDestroyed<FileDownloadErrorEvent>(e => ShowDownload(e.fileKey, 0, running: false));
        this.ListenUntilDestroyed<FileDownloadFinishEvent>(e => ShowDownload(e.fileKey, 1, running: false));
    }

    void ShowMissing()
    {
        // A game that is still to come never shows as missing, since its click can't start a
        // download.
        downloadGroup.Active = model.is_coming_soon != 1 && !MiniGameController.CheckFileDownloaded(model);
        imgProgress.Fill = 0;
    }

    void ShowDownload(string fileKey, float progress, bool running)
    {
        // Each tile hears the events of all downloads, so those for other files are dropped here.
        if (fileKey != model.bundle_download.file_key) return;
        isDownloading = running;
        imgProgress.Fill = progress;
        // A finish comes with progress 1 and hides the group. An error comes with 0 and keeps it,
        // so the player can try again.
        downloadGroup.Active = running || progress < 1;
    }

    void OnClickBtnPlay()
    {
        if (model.is_coming_soon == 1) Tell("MiniGame/title_coming_soon", "MiniGame/content_coming_soon", "ClickMiniGameComingSoon");
        else if (!MiniGameController.CheckFileDownloaded(model)) Download();
        else if (TicketMiniGameManager.CanPlay()) Play();
        else
        {
            UIBuyTicketMiniGame.Open();
            GameAnalytics.TrackEvent("ClickMiniGameBuyTicket");
        }
    }

    void Play()
    {
        // InitGame comes before the ticket is spent and the play is counted, so a failed start
        // costs nothing. The tile then checks the files again and shows the download group if they
        // are gone.
        if (!MiniGameController.Instance.InitGame(model, playPromote: false))
        {
            ShowMissing();
            return;
        }
        TicketMiniGameManager.Minus();
        Node.GetAbove<UIMiniGame>()!.OnHideAnimation();
        ChapterManager.CountMinigamePlay(model.game_id);
        AchievementManager.CountMinigamePlay();
        PopupManager.Instance.CloseAllPopups();
        // Each popup that closes shows the bar again for the one below it.
        TopBarManager.Instance.HideTopBar();
    }

    void Download()
    {
        // The flag covers clicks on this tile; the controller's check covers a download already
        // running when the hub was opened again and the new tile's flag is still false.
        if (isDownloading || MiniGameController.CheckFileIsDownloading(model.bundle_download))
        {
            Tell("MiniGame/title_wait_download", "MiniGame/content_wait_download", "ClickMiniGameDownloading");
            return;
        }
        if (!UIUtils.RequireInternet())
        {
            GameAnalytics.TrackEvent("ClickMiniGameNoInternet");
            return;
        }
        // Set before the request, so a second click is stopped even before the first progress
        // event. The finish and error events clear it.
        isDownloading = true;
        DownloadData.Instance.DownloadFiles([model.bundle_download], onError: () =>
        {
            // The tile may be destroyed before the download fails, and then no message is shown.
            if (Alive) UIUtils.DownloadFailed();
        });
        GameAnalytics.TrackEvent("ClickMiniGameToDownload");
    }

    static void Tell(string title, string message, string eventName)
    {
        UIUtils.ShowMsgBox(new() { title = title, message = message, yesText = "OK" });
        GameAnalytics.TrackEvent(eventName);
    }
}
