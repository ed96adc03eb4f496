/*
 * Collects small checks on features that report to analytics or write to the log. A test brings
 * the game to the moment in question, starts a Reports or LogWatch there or reads LoggedErrors
 * afterwards, and compares names, counts or texts. The texts matter, since several kinds of
 * failure end in the same result and only the log tells them apart. The last test is of another
 * kind and looks up the pictures of ranked events.
 */
using GamePlay;

namespace Lobbyhop.Tests;

/// <summary>What features tell analytics and the log, and when they keep quiet.</summary>
public class ReportTests
{
    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void A_tap_on_a_video_button_is_reported_only_with_internet(bool offline, int reported)
    {
        using var game = new HotelGame(level: 11, won: 10);
        game.Level.StartLevel();
        game.Level.HandleGameWin();
        game.Run(6);
        // Watching starts when the win screen is already open, so that just the tap and what
        // follows it are counted.
        var reports = Reports.Watch();
        InternetManager.Instance.Offline = offline;
        game.Stage.Find<UIGameWin>()!.btnWatchAd.Click();
        Assert.Equal(reported, reports.Count(report => report.Name == "WinAdsBtnClick"));
    }

    /// <summary>
    /// In the rows an empty path, version 0 for a game that is not downloaded, and a downloaded
    /// game with nothing in it each fail with their own error. The last still counts as played,
    /// because its download was there.
    /// </summary>
    [Theory]
    [InlineData("", 1, "mini-game has no start configuration", 0)]
    [InlineData("MiniGameResource/CardGame", 0, "game not downloaded", 0)]
    [InlineData("MiniGameResource/CardGame", 1, "holds no game", 1)]
    public void A_mini_game_is_reported_as_played_unless_it_is_missing(string path, int version, string error, int reported)
    {
        using var game = new InterfaceGame();
        var reports = Reports.Watch();
        DataManager.Get().download.SetInt("game", version);
        MiniGameController.Instance.InitGame(new() { download_path = path, bundle_download = new() { file_key = "game" } }, false);

        // Other errors may come before it, so only the last one is compared.
        Assert.Contains(error, LoggedErrors.Take()[^1]);
        Assert.Equal(reported, reports.Count(report => report.Name == "PlayMiniGame"));
    }

    [Theory]
    [InlineData(null, "mini-game not downloaded")]
    [InlineData("", "json is NULL")]
    [InlineData("damaged", "LoadStageData : ")]
    public void The_log_says_why_a_mini_games_file_was_not_read(string? text, string error)
    {
        using var game = new InterfaceGame();
        string folder = Directory.CreateDirectory(Path.Combine(game.DataFolder, "MiniGameResource")).FullName;
        // A null leaves the file out altogether, while "" creates an empty one. The two are told
        // apart in the log, although Read gives null for both.
        if (text != null) File.WriteAllText(Path.Combine(folder, "file.json"), text);

        Assert.Null(MiniGameFiles.Read<MiniGameGeneralData>("file.json", "LoadStageData"));
        Assert.StartsWith(error, Assert.Single(LoggedErrors.Take()));
    }

    [Fact]
    public void The_end_of_an_endless_run_is_reported_in_words_and_the_vip_packs_without_any()
    {
        using var game = new HotelGame(level: 11, won: 10);
        var reports = Reports.Watch();
        PopupManager.Instance.OpenPopup(UIConstants.UIFinishEndless);
        PopupManager.Instance.OpenPopup(UIConstants.UIVipPack);
        var run = reports.Single(static report => report.Name == "ShowLoseEndless").Parameters;
        // Nothing was collected in this run, and the zeros are still sent, as text.
        Assert.Equal(["0", "0", "0"], [run["coin"], run["buy_nsc"], run["lv_trash"]]);
        // is_test is added to the event by the tracking, so having it alone means that the popup
        // gave no parameters.
        Assert.Equal(["is_test"], reports.Single(static report => report.Name == "VIP_PACK_POPUP_SHOW").Parameters.Keys);
    }

    [Fact]
    public void The_log_says_why_a_level_failed_and_why_no_star_was_given()
    {
        using var game = new HotelGame(level: 3);
        using var log = new LogWatch();
        game.Level.StartLevel();
        game.Level.HandleMissKey();
        // Nothing has been scored, so the check ends the level as lost and logs the first line.
        game.Level.CheckGameResult();
        // A lost level cannot be lost again, so it is reset and started once more for the second
        // reason.
        game.Level.RefreshLevel();
        game.Level.StartLevel();
        // With this flag one item thrown away is enough to fail the level.
        game.Level.currentLevelData.no_trash = 1;
        game.Level.HandleTrashItem();
        // The unlock level 9 is above the player's 3, so AddStar gives nothing and logs that it is
        // locked.
        TableManager.Instance.tableGlobal.starGiftUnlock.level = 9;
        StarGiftManager.AddStar(1);

        Assert.Equal(["CheckGameResult HandleGameLose score not enough", "HandleTrashItem", "AddStar Lock"],
            log.Lines.Where(line => line != "second chance is locked"));
    }

    [Fact]
    public void Everything_that_a_ranked_event_can_count_has_a_picture()
    {
        using var stage = new Stage();
        // The ranges cover the countable kinds, 1 to 5 here and 1 to 7 for the tournament. A kind
        // added to either enum is tested only when its range grows too.
        var endless = Enumerable.Range(1, 5)
            .Select(kind => EventEndless.APIManager.GetIconEvent(new() { count_by = (EventEndless.EventCountBy)kind }));
        var tournament = Enumerable.Range(1, 7)
            .Select(kind => EventHT.APIManager.GetIconEvent(new() { count_by = (EventHT.EventCountType)kind }));
        Assert.All(endless.Concat(tournament), name => Assert.NotNull(stage.Pictures.Find(name)));
    }
}
