using GamePlay;
using Lobbyhop.Host.Storage;

namespace Lobbyhop.Tests;

/// <summary>A hotel in a running level without a window, and a hand that taps it.</summary>
sealed class HotelGame : IDisposable
{
    /// <param name="won">Levels that the player has completed.</param>
    /// <param name="also">A folder below tests/content whose files come before those of the game.</param>
    /// <param name="data">Where the player's data lies; otherwise nothing is saved.</param>
    public HotelGame(int level = 3, int seed = 1, int won = 0, int hotel = 1, string also = "", string? data = null)
    {
        IReadOnlyList<string> content = also == ""
            ? Content.OfProgram
            : [Path.Combine(GameContent.Folder, "../tests/content", also), .. Content.OfProgram];
        Stage = new Stage(new StageOptions { Content = content, Seed = seed, DataFolder = data });
        if (hotel > 1 && also == "") Stage.Content.Mount(HotelPackages.PackOf(hotel));
        TableManager.Instance.Init();
        GamePlayDataManager.Instance.GetGeneralData();
        HotelDataManager.SetUnlockHotel1();
        DataManager.Get().GetDataHotel(hotel).Level = won;
        (GamePlayManager.currentHotel, GamePlayManager.currentLevel) = (hotel, level);
        GamePlayDataManager.Instance.ParseLevelData();
        Stage.Layouts.Make("Level/World", Stage.Lasting);
        Level.SetUpLevel();
        TutorialController.Instance!.FinishTutorial();
        Run(.1f);
    }

    /// <summary>A level that runs already.</summary>
    public HotelGame(Stage stage) => Stage = stage;

    public Stage Stage { get; }
    public GamePlayManager Level => GamePlayManager.Instance!;
    public CustomerManager Guests => CustomerManager.Instance!;

    public void Run(float seconds, Action? each = null)
    {
        for (float time = 0; time < seconds; time += 1 / 30f)
        {
            each?.Invoke();
            Stage.Frame(1 / 30.0);
        }
    }

    /// <summary>Lets the game go on until it is so.</summary>
    public void Until(Func<bool> isSo, string what, float seconds = 60)
    {
        for (float time = 0; !isSo(); time += 1 / 30f)
        {
            Assert.True(time < seconds, what + " never happens.");
            Run(1 / 30f);
        }
    }

    public void Lose()
    {
        GamePlayManager.previousState = GamePreviousState.NotEnoughCoin;
        Level.HandleGameLose();
    }

    public void Tap(params ReadOnlySpan<string> things)
    {
        foreach (string thing in things) Level.objGamePlay!.Find(thing)!.GetBelow<TouchArea>()!.Press();
    }

    public void Dispose() => Stage.Dispose();
}
