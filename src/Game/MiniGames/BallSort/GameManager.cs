/*
 * Runs a sorting game from board to board. LoadData reads the settings and boards and draws the
 * first one, Begin wires popups, events and boosters and shows it, and StartLevel draws and shows
 * a further one. TubeLayout reports solved tubes and landed balls by events, which become points
 * and the decision between win and loss. The phase of play is not stored but worked out in
 * gameState from the tutorial, two flags and the layout.
 */
using Lobbyhop.Host.Drawing;

namespace Pexwick.MiniGame.BallSort.Data;

/// <summary>Ball sort: board after board against the clock, each harder, with points for every solved tube.</summary>
public sealed partial class GameManager : PromotableGame
{
    /// <summary>Seconds to admire a solved board, and from its fading to the next one.</summary>
    const float WinPause = 1, BetweenBoards = .25f;

    /// <summary>The folders of the difficulties, in the order of their badges.</summary>
    static readonly string[] modes = ["normal", "advanced", "master", "expert", "genius"];

    public TubeLayout tubeLayout = null!;
    public Label txtDifficulty = null!, txtRunScore = null!, txtRunBest = null!, txtStage = null!;
    public Image imgMode = null!;

    /// <summary>Keeps taps from the tubes while the last ball of a lost board lands.</summary>
    public Node btnDisableGameBoardOnLose = null!;

    /// <summary>By file.</summary>
    readonly Dictionary<string, LevelData> levels = [];
    LevelConfig levelConfig = null!;
    LevelDifficulty difficultyConfig = null!;
    LevelData levelData = null!;
    List<MiniGameStage> stages = [];
    int randomStagePerDifficulty;
    bool isWon, isTimeUp;

    public override MiniGameTraits Traits { get; } =
        new(MinigameType.BallSort, "bs_best_score", "MiniGame/ballsort_level", "ClaimBallSort", "claim mini game ball sort")
        {
            BoostPlacement = "BallSortBuyBoost",
            BoostClickEvent = "WATCH_BUY_BOOST_BALL_SORT_CLICK",
            IsVideoBoostEarned = true,
            OpenSound = AudioConstant.Open_Popup,
        };

    /// <summary>
    /// The order decides: with the time up and a ball still flying this gives LOSE, not MOVING, and
    /// during the tutorial nothing else counts.
    /// </summary>
    public GameState gameState => tutorial.IsShowing ? GameState.IN_TUTORIAL
        : isWon ? GameState.WIN
        : isTimeUp ? GameState.LOSE
        : tubeLayout.IsMoving ? GameState.MOVING
        : GameState.PLAYING;

    /// <summary>
    /// Counts the boards before the current one, but at least 1: boards 1 and 2 both give 1, board
    /// 5 gives 4.
    /// </summary>
    public override int LevelReached => Math.Max(1, currentLevel - 1);
    public override int LevelReported => currentLevel;
    protected override List<MiniGameStage> Stages => stages;
    protected override string HelpKey => "bs_first_time";
    protected override bool CanPause => base.CanPause && gameState == GameState.PLAYING;

    BallSortBoard Board => tubeLayout.Board;
    /// <summary>
    /// IndexOf gives -1 for a folder that is not listed; Max turns that into 0, the first badge.
    /// </summary>
    int Mode => Math.Max(0, Array.IndexOf(modes, difficultyConfig.source_dir));

    public override bool LoadData()
    {
        if (MiniGameFiles.Read<LevelConfig>("BallSort/level_config_new.json") is not { } config) return false;
        levelConfig = config;
        stages = config.rewards.ConvertAll(reward => reward.ToStage());
        // Drawn before the loop so that Union can add it: a promoted level's number need not lie
        // within the range of its difficulty. Union also drops files named twice.
        string first = DrawLevelFile();
        // Every board is read now: a damaged one that came up in the run would already have cost the ticket.
        foreach (string file in config.level_dificulty.SelectMany(difficulty => difficulty.Files).Union([first]))
        {
            if (MiniGameFiles.Read<LevelData>(file) is not { } level) return false;
            levels[file] = level;
        }
        levelData = levels[first];
        return true;
    }

    /// <summary>Draws the next board's difficulty and stage.</summary>
    string DrawLevelFile()
    {
        difficultyConfig = levelConfig.DrawDifficulty(currentLevel, Stage.Random);
        // Next leaves out its upper bound, so the + 1 lets the last stage be drawn: 1 to 3 gives
        // 1, 2 or 3.
        randomStagePerDifficulty = Stage.Random.Next(difficultyConfig.min_level, difficultyConfig.max_level + 1);
        return difficultyConfig.FileOf(IsPromoted ? MiniGamePromote.GetRandomLevelToPlay() : randomStagePerDifficulty);
    }

    /// <summary>
    /// Needs a successful LoadData, which has already drawn the first board. That is why this calls
    /// ShowBoard and not StartLevel, which would draw another.
    /// </summary>
    protected override void Begin()
    {
        uiNMT!.Init(levelConfig.price_nmt, levelConfig.limit_watch_ads_nmt, RetryOnNeedMoreTime, uiSecondChance.Show);
        uiSecondChance.Init(levelConfig.price_nsc, levelConfig.limit_watch_ads_nsc, RetryLevel, ShowGameFinish);
        // The count is 1 for a solved tube and -1 for an undone one, so at 50 points a tube an
        // undo takes back exactly the 50 that were paid. The price is read when the event comes
        // and follows the current difficulty.
        tubeLayout.SolvedChanged += tubes => AddScore(tubes * difficultyConfig.point_each_tube);
        tubeLayout.Settled += OnSettled;
        WireBoosters();
        ShowScore();
        ShowBoard();
        CheckHasTut();
    }

    protected override void StartLevel()
    {
        // The draw must name a file that LoadData has read, since the indexer throws for any other
        // key.
        levelData = levels[DrawLevelFile()];
        ShowBoard();
    }

    /// <summary>
    /// Expects levelData, difficultyConfig and the stage number to come from the same draw.
    /// </summary>
    void ShowBoard()
    {
        tubeLayout.SetUpTubeLayout(levelData);
        ShowLevel();
        txtDifficulty.SetTextI18n(difficultyConfig.display_name);
        txtStage.SetTextI18n("MiniGame/ballsort_stage", "STAGE", randomStagePerDifficulty);
        imgMode.Picture = "games/BallSort/badge_" + Mode;
        debugScorePanel.Text = $"{difficultyConfig.point_each_tube} a tube, {difficultyConfig.time} s";
        ShowTimer(1);
    }

    protected override void ShowScore()
    {
        base.ShowScore();
        txtRunScore.SetTextI18n("MiniGame/txt_current_score", "SCORE", currentScore);
        txtRunBest.SetTextI18n("MiniGame/txt_best_score", "SCORE", BestScore);
    }

    /// <param name="part">Of the board's time.</param>
    void ShowTimer(float part)
    {
        // Clearing both flags reopens play after a win or a loss. The part scales the seconds: a
        // time of 120 with a part of .25 runs for 30.
        isWon = isTimeUp = false;
        clock.Stop();
        clock.CountDown(difficultyConfig.time * part, OnTimeUp, part);
    }

    /// <summary>A flying ball may still win the board.</summary>
    void OnTimeUp()
    {
        // Set before the branch, because OnSettled reads it to carry out the postponed loss when
        // the last ball has landed.
        isTimeUp = true;
        if (tubeLayout.IsMoving) btnDisableGameBoardOnLose.Active = true;
        else OnLoseGame();
    }

    void OnSettled()
    {
        btnDisableGameBoardOnLose.Active = false;
        // The win is asked first, so a last ball that solves the board after the time is up still
        // wins it.
        if (Board.CheckGameWin()) Win(WinPause);
        else if (isTimeUp) OnLoseGame();
    }

    void Win(float delay)
    {
        // Set before the pause, so that boosters and the pause button are already off while the
        // solved board is on show. Stopping the countdown keeps the time from running out
        // meanwhile.
        isWon = true;
        clock.Stop();
        clock.After(delay, () =>
        {
            tubeLayout.FadeOut();
            // A promoted run needs only one board. Otherwise NextLevel gets 0 points, because each
            // tube was paid when it was solved.
            if (IsPromoted) uiGameWin.Show();
            else clock.After(BetweenBoards, () => NextLevel(points: 0));
        });
    }

    void RetryOnNeedMoreTime()
    {
        AudioManager.Instance.PlayAudio(AudioConstant.Second_Chance);
        // The balls stay where they are; only the clock starts again. The f matters: as whole
        // numbers, 30 / 100 would be 0.
        ShowTimer(levelConfig.time_added_percent / 100f);
    }

    /// <summary>
    /// Starts the same board again without a new draw, so stage and difficulty stay.
    /// </summary>
    public override void RetryLevel()
    {
        AudioManager.Instance.PlayAudio(AudioConstant.Second_Chance);
        RestartBoard();
    }

    /// <summary>The board's points are lost; those of earlier boards stay.</summary>
    void RestartBoard()
    {
        // Must come before FillBall, which clears the moves counted here. Two solving moves at 50
        // points take off 100. Undone moves have left the history, and their points with them, so
        // nothing is taken twice.
        AddScore(-Board.SolvedByMoves * difficultyConfig.point_each_tube);
        tubeLayout.FillBall();
        ShowTimer(1);
    }

    public override void ShowGameFinish() => ShowFinishPopup(fanfare: true);
}
