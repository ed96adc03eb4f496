/// <summary>Lets players try a level of a mini-game for a small prize, once a day, until the hub opens.</summary>
public static class MiniGamePromote
{
    public const string WasOffered = "show_promote";
    const string WonDay = "play_time";

    sealed class State
    {
        public int winLevelCount, loseLevelCount, playedLevelLoseCount;
        public MiniGameModel? model;
        public bool isPromoteMode;
    }

    static readonly PerSave<State> state = new(static () => new());

    /// <summary>The game of the last offer.</summary>
    public static MiniGameModel? gameReadyToPlayModel => state.Value.model;

    /// <summary>From the offer's Play until the hub is opened.</summary>
    public static bool isPromoteMode => state.Value.isPromoteMode;

    static TableGlobal Rules => TableManager.Instance.tableGlobal;
    static DataMiniGame Saved => DataManager.Get().minigame;
    static string Today => DateTimeUtils.ToShortDateStringExact(Stage.Current.Clock.DeviceNow);
    static bool IsRunning =>
        GameUtils.IsFeatureUnlocked(Rules.miniGamePromoteUnlock) && !GameUtils.IsFeatureUnlocked(Rules.miniGameUnlock);

    static bool IsDue => Saved.GetInt(WasOffered) == 0
        || state.Value.winLevelCount >= Rules.winCountMiniGamePromote
        || state.Value.loseLevelCount >= Rules.loseCountMiniGamePromote;

    public static void CountWinLevel()
    {
        if (IsRunning) state.Value.winLevelCount++;
    }

    public static void CountLoseLevel()
    {
        if (IsRunning) state.Value.loseLevelCount++;
    }

    public static void ResetWinLevel() => state.Value.winLevelCount = 0;
    public static void ResetLoseLevel() => state.Value.loseLevelCount = 0;

    public static void SetPromoteMode() => state.Value.isPromoteMode = true;
    public static void ResetMode() => state.Value.isPromoteMode = false;

    /// <summary>Promoted levels that were lost in this run of the game.</summary>
    public static int playedLevelLoseCount => state.Value.playedLevelLoseCount;

    /// <summary>Never: a lost level can be tried again until it is won.</summary>
    public static bool IsReachMaxLose() => false;
    public static void PlayLoseCount() => state.Value.playedLevelLoseCount++;
    public static void ResetPlayLoseCount() => state.Value.playedLevelLoseCount = 0;

    public static bool IsPlayedMiniGameToday() => Saved.GetString(WonDay, "") == Today;
    public static void SetKeyPlayMiniGame() => Saved.SetString(WonDay, Today);

    public static int GetRandomLevelToPlay() =>
        gameReadyToPlayModel is { } game ? Stage.Current.Random.Next(game.start_lvl_promote, game.end_lvl_promote + 1) : 1;

    /// <summary>A step of the map's chain, which ends with the offer.</summary>
    public static Action CanAutoPopup(Action? next) => () =>
    {
        if (!IsRunning || !IsDue || IsPlayedMiniGameToday() || CheckHasMiniGameReadyToPlay() is not { } game)
        {
            next?.Invoke();
            return;
        }
        state.Value.model = game;
        ResetWinLevel();
        ResetLoseLevel();
        Saved.SetInt(WasOffered, 1);
        PopupManager.Instance.OpenPopup(UIConstants.UIMiniGamePromote);
    };

    static MiniGameModel? CheckHasMiniGameReadyToPlay()
    {
        var ready = TableManager.Instance.tableMiniGame.config.FindAll(game => game.is_coming_soon != 1
            && MiniGameController.CheckFileDownloaded(game)
            && MiniGameController.GetVersionDownload(game) >= game.promote_require_version);
        return ready.Count == 0 ? null : ready[Stage.Current.Random.Next(ready.Count)];
    }
}
