using System.IO.Compression;
using GamePlay;
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Storage;

namespace Lobbyhop.Tests;

/// <summary>Damaged files and a disk that refuses: the player loses nothing, and is told.</summary>
public sealed class DamageTests
{
    static string PackOfHotel2(WholeGame game) => Directory.GetFiles(game.DataFolder, "hotel2.pack", SearchOption.AllDirectories).Single();

    static bool Says(WholeGame game, string term) =>
        game.Stage.FindAll<Label>().Any(label => label.Text == I18nExtension.GetTextI18n(term));

    [Fact]
    public void A_data_folder_serves_one_copy_at_a_time()
    {
        var folder = Directory.CreateTempSubdirectory("lobbyhop");
        using (DataFolderLock.Take(folder.FullName)) Assert.Null(DataFolderLock.Take(folder.FullName));
        using (var next = DataFolderLock.Take(folder.FullName)) Assert.NotNull(next);
        folder.Delete(recursive: true);
    }

    [Fact]
    public void A_pack_that_is_damaged_inside_counts_as_not_downloaded()
    {
        using var game = new WholeGame(new() { Hotel = 2, Won = 3 });
        game.Restart(whileClosed: () =>
        {
            byte[] pack = File.ReadAllBytes(PackOfHotel2(game));
            pack.AsSpan(pack.Length / 2, 200).Clear();
            File.WriteAllBytes(PackOfHotel2(game), pack);
        });
        game.ClearMap();
        Assert.Contains("is damaged", Assert.Single(LoggedErrors.Take()));
        Assert.Equal((1, false), (GamePlayManager.currentHotel, BundleGamePlayManager.IsDownloaded(2)));
    }

    [Theory]
    [InlineData("DataFile.json")]
    [InlineData("DataEndless.json")]
    public void A_level_whose_file_cannot_be_read_is_refused(string file)
    {
        using var game = new WholeGame(new() { Hotel = 2, Won = 3 });
        game.Restart(whileClosed: () =>
        {
            using var pack = ZipFile.Open(PackOfHotel2(game), ZipArchiveMode.Update);
            using var levels = pack.Entries.Single(entry => entry.Name == file).Open();
            levels.SetLength(9);
        });
        game.ClearMap();
        if (file == "DataFile.json") game.Tap("btnPlay2");
        else PopupManager.Instance.OpenPopup(UIConstants.UILevelGoalEndless);
        game.Tap(game.WaitFor<LevelGoalPopup>().btnPlay);
        game.Run(1);
        Assert.True(Says(game, "level_unreadable"));
        Assert.Equal((SCENE_NAME.MAP, 3, false), (game.Stage.Scenes.Name, MapGame.Hotel(2).Level, BundleGamePlayManager.IsDownloaded(2)));
        Assert.Contains($"Hotel 2 has no readable {file}.", LoggedErrors.Take());
    }

    [Fact]
    public void The_player_is_told_once_that_saving_fails()
    {
        using var game = new WholeGame(new() { Won = 3 });
        game.ClearMap();
        game.Stage.Preferences.Save();
        Directory.CreateDirectory(Path.Combine(game.DataFolder, "preferences.json.new"));
        foreach (bool told in new[] { true, false })
        {
            CurrencyManager.SetGem(CurrencyManager.GetGem() + 1);
            game.Stage.Preferences.Save();
            game.Run(1);
            Assert.Equal(told, Says(game, "save_failed"));
            game.ClearMap();
        }
        Assert.Contains("Preferences", Assert.Single(LoggedErrors.Take()));
    }

    [Theory]
    [InlineData("hotel", "download_no_space")]
    [InlineData("hotel", "no_internet")]
    [InlineData("mini-game", "download_no_space")]
    [InlineData("mini-game", "no_internet")]
    [InlineData("tulip", "download_no_space")]
    public void A_download_tells_a_disk_that_refuses_from_a_lost_connection(string wanted, string notice)
    {
        using var game = new WholeGame(new() { Won = 33 });
        game.ClearMap();
        var tables = TableManager.Instance;
        var (package, ask) = wanted switch
        {
            "hotel" => (BundleGamePlayManager.GetModelDownload(2)!, () => BundleGamePlayManager.DownloadOrOpenMapHotel(2, null)),
            "tulip" => (tables.tableEventTulip.bundle_game_play, () => TapIn(UIConstants.UIEventTulip, "UIEventTulip/btnPlay")),
            _ => (tables.tableMiniGame.config[0].bundle_download, (Action)(() => TapIn(UIConstants.UIMiniGame, "ball_sort/btnPlay"))),
        };
        DataManager.Get().download.SetInt(package.file_key, 0);
        if (notice == "no_internet") game.Server.Troubles[package.path_download] = new() { CutAfter = 0 };
        else Directory.CreateDirectory(Path.Combine(game.DataFolder, package.path_save, package.file_name + ".part1"));
        game.Restart();
        game.ClearMap();

        ask();
        game.WaitUntil(() => Says(game, notice));

        void TapIn(string popup, string button)
        {
            PopupManager.Instance.OpenPopup(popup);
            game.WaitFor<UIPopup>();
            game.Tap(button);
        }
    }

    [Fact]
    public void A_damaged_later_board_of_ball_sort_costs_no_ticket_and_is_fetched_again()
    {
        using var game = new WholeGame(new() { Hotel = 2, Won = 6 });
        game.ClearMap();
        File.WriteAllText(Path.Combine(game.DataFolder, "MiniGameResource/BallSort/LevelData/genius/level_7.bytes"), "damaged");
        game.Tap("btnMiniGame");
        game.Tap("ball_sort/btnPlay");
        Assert.Equal((3, true), (DataMiniGame.GetTicket(), Says(game, "unexpected_error_content")));
        Assert.Contains("genius/level_7", Assert.Single(LoggedErrors.Take()));

        foreach (string button in new[] { "btnYes", "ball_sort/btnPlay", "ball_sort/btnPlay" }) game.Tap(button);
        Assert.Equal((2, true), (DataMiniGame.GetTicket(), MiniGameController.Instance.IsPlaying()));
    }
}
