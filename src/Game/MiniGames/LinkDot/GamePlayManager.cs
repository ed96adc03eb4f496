using Lobbyhop.Host.Drawing;

namespace LinkDot;

/// <summary>Link-dot: join each pair of dots so that the paths fill the board. Its clock counts whole real seconds.</summary>
public sealed class GamePlayManager : MiniGameScreen
{
    const string GeneralFile = "LinkDot/GeneralData/GeneralData.json";

    /// <summary>A run outlives a visit that the player did not end.</summary>
    static readonly PerSave<(int Level, int Score)> run = new(static () => (1, 0));

    public BoardManager boardPrefab = null!;
    public UITimeUp uiTimeUp = null!;

    MiniGameGeneralData generalData = null!;
    LinkDotData currentLevelData = null!;
    Routine? ticking;

    /// <summary>Real seconds. The start moves on by the length of each pause.</summary>
    double startTime, pauseTime;
    bool isPaused;

    public override MiniGameTraits Traits { get; } =
        new(MinigameType.LinkDot, "ld_bs", "MiniGame/ld_level", "ClaimLinkDot", "claim link dot game")
        {
            BoostPlacement = "MiniGameWatchAdsBoostIdGame" + (int)MinigameType.LinkDot,
            OpenSound = AudioConstant.Open_Popup,
            CloseSound = AudioConstant.Close_Popup,
            IsReplayFree = true,
            HasDetailedFinish = false,
        };

    public override int currentLevel { get => run.Value.Level; protected set => run.Value.Level = value; }
    public override int currentScore { get => run.Value.Score; protected set => run.Value.Score = value; }
    public BoardManager? Board { get; private set; }
    public int LevelSeconds => currentLevelData.time;
    protected override List<MiniGameStage> Stages => generalData.reward_datas;

    double Now => Stage.Clock.RealSeconds;

    public override bool LoadData()
    {
        if (MiniGameFiles.Read<MiniGameGeneralData>(GeneralFile, "LoadStageData") is not { } file) return false;
        generalData = file;
        return true;
    }

    protected override void StartLevel()
    {
        string file = LinkDotData.FileOf(currentLevel);
        // A run ends after the last level, or at one that cannot be read.
        if (!Stage.Content.Has(file) || MiniGameFiles.ReadBuiltIn<LinkDotData>(file, "LoadData") is not { } level)
        {
            ShowFinish();
            return;
        }
        currentLevelData = level;
        var solved = Board;
        Board = boardPrefab.Node.Copy().Get<BoardManager>()!;
        Board.Init(currentLevelData, OnComplete);
        solved?.ClearBoard();
        ShowLevel();
        ReplayLevel();
    }

    public void OnComplete()
    {
        Effects.Show("clean", Board!.Node);
        NextLevel(currentLevelData.p);
    }

    /// <summary>A full clock for the board as it is.</summary>
    public void ReplayLevel()
    {
        startTime = Now;
        StartTimer();
    }

    void StartTimer()
    {
        ticking?.End();
        ticking = this.InvokeRepeatingSafe(Tick, 0, 1);
    }

    void Tick()
    {
        int elapsed = (int)(Now - startTime);
        EventManager.Fire(new TimerEvent { time = elapsed });
        if (elapsed < LevelSeconds) return;

        // A stroke must not go on behind the panel, and ending it may still solve the level.
        int level = currentLevel;
        Board!.Release();
        if (level == currentLevel) uiTimeUp.Show();
    }

    protected override void SetPaused(bool paused)
    {
        if (paused == isPaused) return;
        isPaused = paused;
        if (paused)
        {
            pauseTime = Now;
            ticking?.End();
            return;
        }
        startTime += Now - pauseTime;
        StartTimer();
    }

    public void UseHint()
    {
        if (!HasBooster(BoostType.MiniGameHint)) return;
        Board!.OnUseBoost();
        UseBooster(BoostType.MiniGameHint);
    }

    public void ShowFinish() => ShowFinishPopup(fanfare: false);

    /// <summary>Quitting from the pause panel forfeits the run's reward.</summary>
    public override void GiveUp() => Leave();

    public override void Leave()
    {
        run.Value = (1, 0);
        base.Leave();
    }
}
