using Lobbyhop.Host.Drawing;

namespace Lobbyhop.Bot;

/// <summary>A newcomer plays the whole game until a level begins, or until nothing goes on any more.</summary>
/// <param name="pictures">A folder for what the player sees before each tap outside the running levels; or none.</param>
/// <param name="data">A folder for what the player has reached, to go on from by hand; or none.</param>
sealed class CareerRun(float reaction, int seed, string? pictures, string? data)
{
    /// <summary>Seconds of game time in which something has to get on.</summary>
    const float Patience = 60;

    /// <summary>Nobody loses a level so often and goes on.</summary>
    const int MostTries = 30;

    int picture;

    /// <summary>True when that level was reached.</summary>
    public bool Play(int untilHotel, int untilLevel)
    {
        using var game = new WholeGame(new() { Seed = seed, DataFolder = data });
        var (newcomer, diary) = (new Newcomer(game, reaction), new Diary(game.Stage));
        if (pictures != null)
        {
            Directory.CreateDirectory(pictures);
            newcomer.Taps += () => game.Stage.SavePicture(Path.Combine(pictures, $"{picture++:00000}_{string.Join('_', [game.Stage.Scenes.Name, .. Popups(game.Stage)])}.png"), 640, 360);
        }
        diary.Begin();
        object progress = "";
        for (float idle = 0; idle < Patience && diary.Tries < MostTries; idle += BotGame.Step)
        {
            game.Frame();
            newcomer.Think();
            diary.Look();
            if (GamePlayManager.Instance is { inGame: true } && (GamePlayManager.currentHotel, GamePlayManager.currentLevel).CompareTo((untilHotel, untilLevel)) >= 0) return diary.End();
            var now = Progress(game.Stage);
            if (!now.Equals(progress)) idle = 0;
            progress = now;
        }
        Tell(game.Stage);
        return false;
    }

    /// <summary>What changes when the player gets on; opening and closing windows does not count.</summary>
    static object Progress(Stage stage) => (stage.Scenes.Name, GamePlayManager.currentHotel, DataManager.Get().GetHotelLevel(GamePlayManager.currentHotel),
        CurrencyManager.GetCoin(GamePlayManager.currentHotel), CurrencyManager.GetGem(), HeartManager.GetHeart(),
        (TutorialController.Instance?.currentStep, UiTopbarGameplay.Instance?.GetTimeRemain(), GamePlayManager.dataCount.num_cus, TutorialMapManager.Instance.tutorialMapData));

    static IEnumerable<string> Popups(Stage stage) => stage.FindAll<UIPopup>().Select(static p => p.popupName.Split('/')[^1]);

    static void Tell(Stage stage)
    {
        string picture = Path.GetFullPath("stuck.png");
        stage.SavePicture(picture);
        var tutorial = TutorialMapManager.Instance;
        Console.WriteLine($"""
            Nothing gets on any more.
              scene     {stage.Scenes.Name}
              popups    {string.Join(", ", Popups(stage))}
              tutorial  {tutorial.tutorialMapData?.save_key} step {tutorial.currentStepIdx}
              lesson    {(TutorialController.hasTut ? $"level {GamePlayManager.currentLevel} step {TutorialController.Instance?.currentStep} {TutorialController.Instance?.currentModel?.name}" : "")}
              picture   {picture}
            """);
    }
}
