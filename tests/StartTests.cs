using GamePlay;
using Lobbyhop.LocalServices;

namespace Lobbyhop.Tests;

/// <summary>From the start of the program to the first thing to play.</summary>
public sealed class StartTests : IDisposable
{
    readonly Stage stage = new(new StageOptions { Seed = 1 });
    readonly LocalServer server = new(new());

    public StartTests() => stage.Http.LocalServer = server.Address;

    public void Dispose()
    {
        stage.Dispose();
        server.Dispose();
    }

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
        stage.PlayUntil(() => stage.Find<DownloadData>() != null);
        Assert.InRange(stage.Clock.RealSeconds - began, earliest, latest);
    }

    [Fact]
    public void A_new_player_comes_straight_into_the_first_level()
    {
        GameStart.Begin(stage);
        stage.PlayUntil(() => GamePlayManager.Instance is { inGame: true });
        Assert.Equal((SCENE_NAME.GamePlay, 1, 1), (stage.Scenes.Name, GamePlayManager.currentHotel, GamePlayManager.currentLevel));
    }

    [Fact]
    public void Whoever_has_won_a_level_comes_to_the_map()
    {
        DataManager.Get().GetDataHotel(1).Level = 1;
        GameStart.Begin(stage);
        stage.PlayUntil(() => stage.Scenes.Name == SCENE_NAME.Map);
        Assert.NotNull(MapController.Instance);
    }
}
