/*
 * Breaks packages, saves and downloads on disk and checks that the game reports the trouble, keeps
 * the player's progress and recovers. Most tests start a WholeGame, do the damage while it is
 * closed or by blocking a path, and then play on through the real buttons. Says looks for the
 * translated notice on the screen, and LoggedErrors.Take shows what was logged. Where content is
 * fetched again, the test goes on until it can be used.
 */
using System.IO.Compression;
using GamePlay;
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Storage;

namespace Lobbyhop.Tests;

/// <summary>Damaged files and a disk that refuses: the player loses nothing, and is told.</summary>
public sealed class DamageTests
{
    /// <summary>
    /// Single makes the test fail if the pack is absent or lies in more than one place.
    /// </summary>
    static string PackOfHotel2(WholeGame game) => Directory.GetFiles(game.DataFolder, "hotel2.pack", SearchOption.AllDirectories).Single();

    static bool Says(WholeGame game, string term) =>
        game.Stage.FindAll<Label>().Any(label => label.Text == I18nExtension.GetTextI18n(term));

    [Fact]
    public void A_data_folder_serves_one_copy_at_a_time()
    {
        var folder = Directory.CreateTempSubdirectory("lobbyhop");
        // While the first lock is held, a second Take gives null instead of throwing.
        using (DataFolderLock.Take(folder.FullName)) Assert.Null(DataFolderLock.Take(folder.FullName));
        using (var next = DataFolderLock.Take(folder.FullName)) Assert.NotNull(next);

        File.Delete(Path.Combine(folder.FullName, "lock"));
        // A folder in the place of the lock file can't be opened as a file. That is a fault of the
        // disk and not a second copy, so it must throw rather than give null.
        folder.CreateSubdirectory("lock");
        Assert.Throws<UnreadableSaveException>(() => DataFolderLock.Take(folder.FullName));
        folder.Delete(recursive: true);
    }

    static void DamageInside(WholeGame game)
    {
        byte[] pack = File.ReadAllBytes(PackOfHotel2(game));
        // Zeroes 200 bytes but keeps the length, so a check of the size alone would not notice the
        // damage.
        pack.AsSpan(pack.Length / 2, 200).Clear();
        File.WriteAllBytes(PackOfHotel2(game), pack);
    }

    /// <summary>As a package of another version would.</summary>
    static void NameSomethingUnknown(WholeGame game, string pack, string layout)
    {
        string file = Directory.GetFiles(game.DataFolder, pack, SearchOption.AllDirectories).Single();
        using var zip = ZipFile.Open(file, ZipArchiveMode.Update);
        // The old entry has to go first, as CreateEntry would add a second one of the same name.
        zip.GetEntry($"layouts/{layout}.xml")!.Delete();
        // Declared after the archive and so closed before it, which puts the text into the entry
        // before the archive is written.
        using var text = new StreamWriter(zip.CreateEntry($"layouts/{layout}.xml").Open());
        text.Write("<object><Unheard/></object>");
    }

    [Theory]
    [InlineData("Maps/map2", "'Unheard'")]
    [InlineData("Hotels/hotel2", "'Unheard'")]
    [InlineData(null, "is damaged")]
    public void A_hotel_that_cannot_be_read_is_fetched_again_while_the_player_waits_on_the_map(string? layout, string fault)
    {
        using var game = new WholeGame(new() { Hotel = 2, Won = 3 });
        game.Restart(whileClosed: () =>
        {
            // Two kinds of damage: bytes that spoil the archive, or a sound archive whose layout
            // names an element that the game doesn't know.
            if (layout == null) DamageInside(game);
            else NameSomethingUnknown(game, "hotel2.pack", layout);
        });
        game.WaitUntil(() => Says(game, "choose_data_res_download_content"));
        // The player was in hotel 2 and is put into hotel 1 while hotel 2 is being fetched.
        Assert.Equal(1, GamePlayManager.currentHotel);
        Assert.Contains(fault, Assert.Single(LoggedErrors.Take()));

        game.WaitUntil(() => BundleGamePlayManager.IsDownloaded(2));
        game.ClearMap();
        // Goes into the hotel and starts a level, since a finished download alone would not show
        // that the new pack can be read.
        MapController.Instance!.OnChooseHotel(2, 0, null);
        game.ClearMap();
        game.Tap("btnPlay2");
        game.Tap(game.WaitFor<LevelGoalPopup>().btnPlay);
        game.WaitUntil(() => game.Stage.Scenes.Name == SCENE_NAME.GAMEPLAY);
    }

    [Fact]
    public void A_tulip_hotel_that_this_game_cannot_read_is_fetched_again()
    {
        using var game = new WholeGame(new() { Won = 33 });
        game.ClearMap();
        // The pack has to be there before the restart, or there would be nothing to spoil.
        game.WaitUntil(EventTulip.APIManager.HotelDownloaded);
        game.Restart(whileClosed: () => NameSomethingUnknown(game, "hotel5.pack", "Hotels/hotel5"));
        game.ClearMap();
        Assert.Contains("'Unheard'", Assert.Single(LoggedErrors.Take()));
        game.WaitUntil(EventTulip.APIManager.HotelDownloaded);
        Assert.Empty(game.Stage.Layouts.Check("Hotels/hotel5").Problems);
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
            // Cuts the JSON after nine bytes; the archive around it stays sound, so the fault
            // shows when the level is read.
            levels.SetLength(9);
        });
        game.ClearMap();
        // The map's button leads to the normal level; the endless one is reached by opening its
        // window directly.
        if (file == "DataFile.json") game.Tap("btnPlay2");
        else PopupManager.Instance.OpenPopup(UIConstants.UILevelGoalEndless);
        game.Tap(game.WaitFor<LevelGoalPopup>().btnPlay);
        game.Run(1);
        Assert.True(Says(game, "level_unreadable"));
        // Still on the map and at level 3, so nothing was lost. The hotel no longer counts as
        // downloaded, which lets it be fetched again.
        Assert.Equal((SCENE_NAME.MAP, 3, false), (game.Stage.Scenes.Name, MapGame.Hotel(2).Level, BundleGamePlayManager.IsDownloaded(2)));
        Assert.Contains($"Hotel 2 has no readable {file}.", LoggedErrors.Take());
    }

    [Fact]
    public void The_player_is_told_once_that_saving_fails()
    {
        using var game = new WholeGame(new() { Won = 3 });
        game.ClearMap();
        game.Stage.Preferences.Save();
        // A folder under the name of the file that a save writes first makes the saves after it
        // fail.
        Directory.CreateDirectory(Path.Combine(game.DataFolder, "preferences.json.new"));
        foreach (bool told in new[] { true, false })
        {
            // Changes a value in both rounds, so that there is something to save each time.
            CurrencyManager.SetGem(CurrencyManager.GetGem() + 1);
            game.Stage.Preferences.Save();
            game.Run(1);
            Assert.Equal(told, Says(game, "save_failed"));
            game.ClearMap();
        }
        // Two saves failed, but one error is logged, just as the player is told once.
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
        // Pairs the package to be fetched with the player's way of asking for it.
        var (package, ask) = wanted switch
        {
            "hotel" => (BundleGamePlayManager.GetModelDownload(2)!, () => BundleGamePlayManager.DownloadOrOpenMapHotel(2, null)),
            "tulip" => (tables.tableEventTulip.bundle_game_play, () => TapIn(UIConstants.UIEventTulip, "UIEventTulip/btnPlay")),
            _ => (tables.tableMiniGame.config[0].bundle_download, (Action)(() => TapIn(UIConstants.UIMiniGame, "ball_sort/btnPlay"))),
        };
        // With version 0 stored, the package counts as not downloaded, so asking for it leads to a
        // download.
        DataManager.Get().download.SetInt(package.file_key, 0);
        // Either the connection ends before the first byte, or a folder blocks the name of the
        // first part file. The two must lead to different notices.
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

    [Theory]
    [InlineData("genius/level_7")]
    [InlineData("'Unheard'")]
    public void A_mini_game_with_an_unreadable_later_board_or_layout_costs_no_ticket_and_is_fetched_again(string fault)
    {
        using var game = new WholeGame(new() { Hotel = 2, Won = 6 });
        game.ClearMap();
        // The board belongs to a later level, so the damage must be found before play and not when
        // the player gets there.
        if (fault == "'Unheard'") NameSomethingUnknown(game, "BallSort", "Games/BallSort/BallSort");
        else File.WriteAllText(Path.Combine(game.DataFolder, $"MiniGameResource/BallSort/LevelData/{fault}.bytes"), "damaged");
        game.Tap("btnMiniGame");
        game.Tap("ball_sort/btnPlay");
        // All three tickets are still there although play was tapped.
        Assert.Equal((3, true), (DataMiniGame.GetTicket(), Says(game, "unexpected_error_content")));
        Assert.Contains(LoggedErrors.Take(), error => error.Contains(fault));

        // Agrees to the notice and taps play twice; by then the game is running and has cost one
        // ticket, 3 to 2.
        foreach (string button in new[] { "btnYes", "ball_sort/btnPlay", "ball_sort/btnPlay" }) game.Tap(button);
        Assert.Equal((2, true), (DataMiniGame.GetTicket(), MiniGameController.Instance.IsPlaying()));
    }
}
