namespace Lobbyhop.Bot;

/// <summary>How a level went.</summary>
public sealed record LevelRun(bool Won, GamePreviousState Reason, int Score, int Goal, int SecondsLeft, int Coins, int Missed)
{
    /// <summary>Longer than any level takes.</summary>
    const float Patience = 900;

    public static LevelRun Play(int hotel, int level, Skill skill, int seed, Action<BotGame>? prepare = null)
    {
        using var game = new BotGame(hotel, seed);
        GamePlayManager.currentLevel = level;
        prepare?.Invoke(game);
        game.Level.SetUpLevel();
        TutorialController.Instance!.FinishTutorial();
        game.Frame();
        game.Level.StartLevel();
        var player = new Player(game, skill);
        for (float time = 0; time < Patience && !GamePlayManager.hasGameResult; time += BotGame.Step)
        {
            player.Think();
            if (PopupManager.Instance.GetActivePopup(UIConstants.UISecondChance) is { Alive: true } offer) offer.OnClickBtnClose();
            game.Frame();
        }
        var (data, count) = (game.Level.currentLevelData, GamePlayManager.dataCount);
        int score = APIManager.GetGameScore(data, count), goal = APIManager.GetLevelGoal(data);
        bool won = GamePlayManager.previousState == GamePreviousState.None && score >= goal;
        return new(won, GamePlayManager.previousState, score, goal, UiTopbarGameplay.Instance!.GetTimeRemain(), count.gold, count.no_expire);
    }
}
