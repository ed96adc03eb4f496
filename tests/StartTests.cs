/*
 * Starts the whole game against a local server and a temporary data folder, and follows its scenes
 * to the first level or the map. The constructor only opens a stage, so a test can change saved
 * data or the server's behaviour before it calls GameStart.Begin. Restart imitates closing and
 * reopening the program: the new stage gets the same folder and so finds what the last one saved.
 */
using GamePlay;
using Lobbyhop.LocalServices;

namespace Lobbyhop.Tests;

/// <summary>From the start of the program to the first thing to play.</summary>
public sealed class StartTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("lobbyhop").FullName;
    readonly LocalServer server = new(new());
    Stage stage;

    public StartTests() => stage = Open();

    Stage Open()
    {
        var game = new Stage(new StageOptions { Seed = 1, DataFolder = folder });
        game.Http.LocalServer = server.Address;
        return game;
    }

    void Restart()
    {
        // The old stage goes first, so that two of them never share the folder.
        stage.Dispose();
        stage = Open();
        GameStart.Begin(stage);
    }

    public void Dispose()
    {
        // The stage and the server stop before the folder they may still need is deleted.
        stage.Dispose();
        server.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// Each row gives levels won, the server's delay, and the bounds for the wait in seconds. A new
    /// player (0 levels) must get on within .2 seconds; with one level won and an answer due only
    /// after 60 seconds, the start must give up between 5 and 5.3.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, .2)]
    [InlineData(1, 0, 0, 4)]
    [InlineData(1, 60, 5, 5.3)]
    public void The_start_waits_for_remote_parameters_but_not_for_new_players_and_not_for_ever(int levelsWon, int delay, double earliest, double latest)
    {
        DataManager.Get().GetDataHotel(1).Level = levelsWon;
        server.Troubles["/remote"] = new() { Delay = TimeSpan.FromSeconds(delay) };
        GameStart.Begin(stage);
        stage.PlayUntil(() => stage.Scenes.Name == SCENE_NAME.DownloadData);
        double began = stage.Clock.RealSeconds;
        // Slowly, so that the server has the time that it would have.
        stage.RunUntil(() => stage.Find<DownloadData>() != null);
        Assert.InRange(stage.Clock.RealSeconds - began, earliest, latest);
    }

    [Fact]
    public void Every_start_leads_into_the_first_level_until_it_is_won()
    {
        // Nothing is won in the first round, so the second start must lead to level 1 again.
        for (int i = 0; i < 2; i++)
        {
            Restart();
            stage.PlayUntil(() => GamePlayManager.Instance is { inGame: true });
            Assert.Equal((SCENE_NAME.GamePlay, 1, 1), (stage.Scenes.Name, GamePlayManager.currentHotel, GamePlayManager.currentLevel));
        }
        TutorialController.Instance!.FinishTutorial();
        var game = new HotelGame(stage);
        var player = new SensiblePlayer(game);
        // Plays stretches of 10 seconds, at most 20 of them, and looks for the win popup between
        // them.
        for (int i = 0; i < 20 && !PopupManager.Instance.IsActivePopup(UIConstants.UIGameWin); i++) game.Run(10, player.Think);
        ((UIGameWin)PopupManager.Instance.GetActivePopup(UIConstants.UIGameWin)!).closeBtn.Click();
        stage.PlayUntil(() => stage.Scenes.Name == SCENE_NAME.Map);

        // From here on only what was saved can tell the game that level 1 is won.
        Restart();
        stage.PlayUntil(() => stage.Scenes.Name == SCENE_NAME.Map);
        Assert.Equal(1, DataManager.Get().GetHotelLevel(1));
        Assert.NotNull(MapController.Instance);
    }
}
