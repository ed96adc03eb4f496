using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>
/// The root of a game: a run of levels with a score, a clock and the panels that all games share. The clock stands still
/// while any panel is open.
/// </summary>
public abstract class MiniGameScreen : Component
{
    public Label txtLevel = null!;
    public Button btnPause = null!;
    public MiniGameClock clock = null!;
    public MiniGameRewardBar rewardBar = null!;
    public MiniGamePause uiPause = null!;
    public MiniGameFinish uiFinish = null!;
    public MiniGameBuyBoost uiBuyBoost = null!;

    readonly HashSet<MiniGamePanel> openPanels = [];

    public abstract MiniGameTraits Traits { get; }

    /// <summary>The number of the level being played, from 1.</summary>
    public virtual int currentLevel { get; protected set; } = 1;
    public virtual int currentScore { get; protected set; }

    /// <summary>The level that the finish panel names, and the one that it reports.</summary>
    public virtual int LevelReached => currentLevel - 1;
    public virtual int LevelReported => currentLevel - 1;

    public RewardLadder Ladder => new(Stages, currentScore);
    public int BestScore => DataManager.Get().minigame.GetInt(Traits.BestScoreKey);
    public bool HasOpenPanel => openPanels.Count > 0;

    /// <summary>Whether the pause button does anything now.</summary>
    protected virtual bool CanPause => !HasOpenPanel;

    protected abstract List<MiniGameStage> Stages { get; }

    /// <summary>Reads the game's files before it is shown. False if it cannot be played.</summary>
    public abstract bool LoadData();

    protected override void OnStart()
    {
        btnPause.AddListener(OnClickBtnPause);
        Begin();
    }

    /// <summary>Starts the first level of a visit.</summary>
    protected virtual void Begin()
    {
        ShowScore();
        StartLevel();
    }

    /// <summary>Sets up <see cref="currentLevel"/>, or ends the run if there is no such level.</summary>
    protected abstract void StartLevel();

    /// <summary>A new run from level 1.</summary>
    public virtual void Replay()
    {
        currentLevel = 1;
        currentScore = 0;
        ShowScore();
        StartLevel();
    }

    protected void NextLevel(int points)
    {
        currentLevel++;
        AddScore(points);
        StartLevel();
    }

    protected void AddScore(int points)
    {
        currentScore += points;
        ShowScore();
    }

    protected virtual void ShowScore() => rewardBar.SetUpUI(Ladder);
    protected void ShowLevel() => txtLevel.SetTextI18n(Traits.LevelTerm, "LEVEL", currentLevel);

    void OnClickBtnPause()
    {
        if (CanPause) uiPause.Show();
    }

    /// <summary>The pause panel's Quit.</summary>
    public abstract void GiveUp();

    /// <summary>The finish panel's close button.</summary>
    public virtual void Leave() => MiniGameController.Instance.QuitGame();

    protected void ShowFinishPopup(bool fanfare)
    {
        clock.Stop();
        uiFinish.Show();
        if (fanfare) AudioManager.Instance.PlayAudio(AudioConstant.Mini_Game_Win);
    }

    public void OnPanelChanged(MiniGamePanel panel, bool isOpen)
    {
        if (isOpen) openPanels.Add(panel);
        else openPanels.Remove(panel);
        SetPaused(HasOpenPanel);
    }

    protected virtual void SetPaused(bool paused) => clock.Paused = paused;

    /// <summary>Offers more of a booster if none is left.</summary>
    protected bool HasBooster(BoostType type)
    {
        if (DataMiniGame.GetMiniGameBoosterQuantity(type) > 0) return true;
        uiBuyBoost.Offer(type);
        return false;
    }

    /// <summary>Spends one and counts it for quests and achievements.</summary>
    protected static void UseBooster(BoostType type)
    {
        DataMiniGame.MinusBooster(type, 1,
            new() { ["location"] = GameAnalytics.GetTrackingLocation(), ["mini_game_name"] = MiniGameController.GameName });
        CountBoosterUse();
    }

    protected static void CountBoosterUse()
    {
        ChapterManager.CountBoostUseMinigame();
        AchievementManager.CountUseBoostMinigame();
    }

    /// <summary>Grants without change notices: those follow when the rewards have flown to the top bar.</summary>
    public void Grant(List<GameRewardItem> rewards, int score, int level)
    {
        GameUtils.SaveListGameRewardItem(rewards, raiseEvent: false, Report());
        GameAnalytics.TrackEvent(Traits.ClaimEvent, Report());

        Dictionary<string, object> Report() =>
            new()
            {
                ["score"] = score,
                ["level"] = level,
                ["detail"] = Traits.ClaimDetail,
                ["change_type"] = TRACK_EVENT_NAME.REWARD_END_MINIGAME,
            };
    }
}
