using GamePlay;
using Lobbyhop.Host.Storage;

namespace Lobbyhop.Tests;

/// <summary>From the start of the program to the first thing to play.</summary>
public sealed class StartTests : IDisposable
{
    readonly Stage stage = new(new StageOptions { Content = Content.OfProgram, Seed = 1 });

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_new_player_comes_straight_into_the_first_level()
    {
        GameStart.Begin(stage);
        PlayUntil(() => GamePlayManager.Instance is { inGame: true });
        Assert.Equal((SCENE_NAME.GamePlay, 1, 1), (stage.Scenes.Name, GamePlayManager.currentHotel, GamePlayManager.currentLevel));
    }

    /// <summary>Scenes are prepared on other threads, so some real time must pass too.</summary>
    void PlayUntil(Func<bool> happened)
    {
        for (int i = 0; i < 3000 && !happened(); i++)
        {
            Thread.Sleep(1);
            stage.Frame(1 / 30.0);
        }
        Assert.True(happened());
    }
}
