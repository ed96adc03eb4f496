/*
 * Follows the start of the program through the download scene to the first level or the map.
 * Restart closes and reopens the game and then begins the start sequence, as opening the program
 * would. The tests differ in what is stored beforehand and in how fast the server answers.
 */
using GamePlay;

namespace Lobbyhop.Tests;

/// <summary>From the start of the program to the first thing to play.</summary>
public sealed class StartTests : IDisposable
{
    readonly ServedGame game = new();

    public void Dispose() => game.Dispose();

    Stage Stage => game.Stage;

    void Restart()
    {
        game.Restart();
        GameStart.Begin(Stage);
    }

    [Theory]
    [InlineData(0, 0, 0, .2)]
    [InlineData(1, 0, 0, 4)]
    [InlineData(1, 60, 5, 5.3)]
    public void The_start_waits_for_remote_parameters_but_not_for_new_players_and_not_for_ever(int levelsWon, int delay, double earliest,
        double latest)
    {
        // Decides whether this is a new player, so it has to be stored before the start begins.
        DataManager.Get().GetDataHotel(1).Level = levelsWon;
        game.Server.Troubles["/remote"] = new() { Delay = TimeSpan.FromSeconds(delay) };
        GameStart.Begin(Stage);
        Stage.PlayUntil(() => Stage.Scenes.Name == SCENE_NAME.DOWNLOAD_DATA);
        double began = Stage.Clock.RealSeconds;
        // Slowly, so that the server has the time that it would have.
        Stage.RunUntil(() => Stage.Find<DownloadData>() != null);
        // With an answer delayed by 60 seconds, the start goes on after 5 to 5.3 seconds; a new
        // player, with no level won, goes on within .2.
        Assert.InRange(Stage.Clock.RealSeconds - began, earliest, latest);
    }

    [Fact]
    public void Every_start_leads_into_the_first_level_until_it_is_won()
    {
        // The second round shows that leaving the level unfinished leads back into it.
        for (int i = 0; i < 2; i++)
        {
            Restart();
            Stage.PlayUntil(() => GamePlayManager.Instance is { inGame: true });
            Assert.Equal((SCENE_NAME.GAMEPLAY, 1, 1), (Stage.Scenes.Name, GamePlayManager.currentHotel, GamePlayManager.currentLevel));
        }
        TutorialController.Instance!.FinishTutorial();
        var level = new HotelGame(Stage);
        var player = new SensiblePlayer(level);
        // Plays in steps until the win window opens; the limit of 20 keeps a level that can't be
        // won from running for ever.
        for (int i = 0; i < 20 && !PopupManager.Instance.IsActivePopup(UIConstants.UIGameWin); i++) level.Run(10, player.Think);
        ((UIGameWin)PopupManager.Instance.GetActivePopup(UIConstants.UIGameWin)!).closeBtn.Click();
        Stage.PlayUntil(() => Stage.Scenes.Name == SCENE_NAME.MAP);

        Restart();
        Stage.PlayUntil(() => Stage.Scenes.Name == SCENE_NAME.MAP);
        Assert.Equal(1, DataManager.Get().GetHotelLevel(1));
        Assert.NotNull(MapController.Instance);
    }
}
