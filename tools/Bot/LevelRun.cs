/*
 * Plays one level with a bot in stepped game time and sums up the outcome. Play builds its own
 * game from the task, lets a Player act before each frame until there is a result, then runs on
 * briefly so that a win is paid before the coins are read.
 */
namespace Lobbyhop.Bot;

/// <summary>A level to be played, by whom and with what.</summary>
public sealed record LevelTask(int Hotel, int Level, float Reaction, int Seed, IReadOnlyDictionary<int, int> Upgrades);

/// <summary>How it went.</summary>
public sealed record LevelRun(bool Won, GamePreviousState Reason, int Score, int Goal, int Guests, int SecondsLeft, int Coins, int Missed)
{
    /// <summary>Longer than any level takes, and than the cheering over a won one until it is paid.</summary>
    const float Patience = 900, Cheering = 5;

    public static LevelRun Play(LevelTask task)
    {
        using var game = new BotGame(task.Hotel, task.Level, task.Upgrades, task.Seed);
        game.Level.SetUpLevel();
        TutorialController.Instance!.FinishTutorial();
        game.Frame();
        game.Level.StartLevel();
        var player = new Player(new Finger(game.Stage), new Skill(task.Reaction).Today(game.Stage.Random));
        for (float time = 0; time < Patience && !GamePlayManager.hasGameResult; time += BotGame.Step)
        {
            player.Think();
            // Turns down the second chance, so a run is judged without it.
            if (PopupManager.Instance.GetActivePopup(UIConstants.UISecondChance) is { Alive: true } offer) offer.OnClickBtnClose();
            game.Frame();
        }
        // Reason and the seconds left are fixed here, before the extra frames; Won and the coins
        // are read after them.
        var (data, count, reason) = (game.Level.currentLevelData, GamePlayManager.dataCount, GamePlayManager.previousState);
        int left = UiTopbarGameplay.Instance!.GetTimeRemain();
        // Stops once the state turns to Win; without a win it runs all 5 game seconds.
        for (float time = 0; time < Cheering && GamePlayManager.previousState != GamePreviousState.Win; time += BotGame.Step) game.Frame();
        return new(GamePlayManager.previousState == GamePreviousState.Win, reason, APIManager.GetGameScore(data, count),
            APIManager.GetLevelGoal(data), data.num_cus, left, CurrencyManager.GetCoin(task.Hotel), count.no_expire);
    }
}
