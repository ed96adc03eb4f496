/*
 * Shows score, goal, guests and special rules of the running level in the bar at the top. InitData
 * caches the current level, and the counters are worked out from that copy, so it has to run for
 * each new level. It writes a zero score but does not clear the stored one; ResetTopbar does that,
 * together with the clock. In between, the signals joined in OnEnable drive the display. The icons
 * stay hidden until the goal banner calls ShowAllIcon.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

namespace GamePlay;

/// <summary>Time, guests and goal of the running level. It also keeps the level's clock.</summary>
public sealed partial class UiTopbarGameplay : SingletonOnce<UiTopbarGameplay>
{
    public Label txtTime = null!, txtNumCus = null!, txtCurrentScore = null!, txtGoal = null!;
    public Image imgProcess = null!, iconGoal = null!, imgBgTime = null!, imgGoalDone = null!;
    public Node iconMissKey = null!, iconMissOrder = null!, iconTrash = null!;
    public Node bgTime = null!, bgCus = null!, imgProcessIce = null!;

    /// <summary>A light at the tip of the goal's bar.</summary>
    public Node progressGlow = null!;
    public Button btnPause = null!;
    public Particles flareGoal = null!;
    public EventHalloween.CandyGamePlayController candyCounter = null!;

    /// <summary>
    /// An empty level until InitData sets the real one, so the counters need no null check before
    /// that.
    /// </summary>
    LevelData currentLevel = new();
    /// <summary>
    /// The goal stays 0 in endless mode, where SetUpCurrentScore returns before it divides by it.
    /// </summary>
    int goal, currentScore;
    Tween? tweenFill;
    Sequence? tweenZoom;

    static bool IsEndless => GamePlayManager.IsEndless;
    Node[] Conditions => [iconMissKey, iconMissOrder, iconTrash];

    protected override void OnStart() => btnPause.AddListener(OnClickBtnPause);

    protected override void OnEnable()
    {
        this.Listen(GamePlayManager.onCusChange, CountDownCus);
        this.Listen(GamePlayManager.onScoreChange, SetUpCurrentScore);
        this.Listen(GamePlayManager.onGamePause, OnPauseGame);
        this.Listen(GamePlayManager.onUnPause, OnUnPause);
        this.Listen(GamePlayManager.onStartLevel, OnStartLevel);
    }

    public void InitData()
    {
        currentLevel = GamePlayManager.Instance!.currentLevelData;
        goal = IsEndless ? 0 : APIManager.GetLevelGoal(currentLevel);
        txtGoal.Text = IsEndless ? "" : $"/ {goal}";
        txtCurrentScore.Text = "0";
        if (!IsEndless) ShowTime();
        CountDownCus();
        iconGoal.Picture = GoalIcon(currentLevel);
        imgGoalDone.Node.Active = false;
        txtGoal.Node.Active = true;
        iconMissKey.Active = APIManager.IsLevelMissKey(currentLevel);
        iconTrash.Active = APIManager.IsLevelTrash(currentLevel);
        iconMissOrder.Active = APIManager.IsLevelMissOrder(currentLevel);
        bgTime.Active = bgCus.Active = !IsEndless;
        // Endless mode has no goal to approach, so its bar is full from the start.
        ShowProgress(IsEndless ? 1 : 0);
        candyCounter.CheckShowCandyIcon();
        // Comes after the rule icons are set active or not, and hides them by scale only.
        HideAllIcon();
    }

    /// <summary>What the goal banner and this bar show for the level's goal.</summary>
    public static string GoalIcon(LevelData level) => GamePlayManager.currentMode switch
    {
        LevelModeType.Tulip when APIManager.IsLevelCoin(level) => "coin_default",
        LevelModeType.Endless when APIManager.IsLevelCoin(level) => EventEndless.APIManager.GetIconEvent(EventEndless.APIManager.eventData),
        _ => APIManager.GetIconGoal(level),
    };

    /// <summary>The goal banner flies the icons in.</summary>
    void HideAllIcon()
    {
        iconGoal.Node.Active = false;
        // Scale hides them because Active already tells whether the level has the rule.
        // ShowAllIcon can so restore all three without revealing one that does not apply.
        foreach (var icon in Conditions) icon.Scale = Vector2.Zero;
    }

    public void ShowAllIcon()
    {
        iconGoal.Node.Active = true;
        foreach (var icon in Conditions) icon.Scale = Vector2.One;
    }

    /// <summary>
    /// Takes the change, not the new total. With a goal of 20 and a score of 5, a change of 3 gives
    /// 8 and the bar moves to 0.4.
    /// </summary>
    void SetUpCurrentScore(int delta)
    {
        currentScore += delta;
        txtCurrentScore.Text = $"{currentScore}";
        if (IsEndless) return;
        // Two running fills would both write the bar; the new one goes on from where the old one
        // stopped.
        tweenFill?.Kill();
        tweenFill = Node.Count(imgProcess.Fill, (float)currentScore / goal, .6f, ShowProgress);
        // The score can rise further past the goal, and the check for the shown sign lets it pop
        // in only once.
        if (currentScore >= goal && !imgGoalDone.Node.Active) ShowDoneIcon();
    }

    void ShowProgress(float fraction)
    {
        imgProcess.Fill = fraction;
        // The light sits at the bar's tip: 0.4 of a bar 200 wide puts it at 80. An empty or full
        // bar has no tip to mark, and a score past the goal gives more than 1.
        progressGlow.Active = fraction is > 0 and < 1;
        progressGlow.At = new(fraction * imgProcess.Node.Width, 0);
    }

    void ShowDoneIcon()
    {
        txtGoal.Node.Active = false;
        imgGoalDone.Node.Active = true;
        imgGoalDone.Node.Scale = Vector2.Zero;
        Node.Sequence().Append(imgGoalDone.Node.ScaleTo(1.2f, .3f)).Append(imgGoalDone.Node.ScaleTo(1, .15f));
    }

    /// <summary>Something collected has arrived.</summary>
    public void ZoomIconTopbar()
    {
        // Things collected in quick succession restart the pulse, so that no two of them scale the
        // icon at once.
        tweenZoom?.Kill();
        tweenZoom = iconGoal.Node.Pulse();
        flareGoal.Play();
    }

    public void CountDownCus() => txtNumCus.Text = $"{GetCusRemain()}";
    /// <summary>
    /// The level's guests less those already counted: 12 with 5 counted leaves 7. The second chance
    /// reads this to tell whether nobody is left to come.
    /// </summary>
    public int GetCusRemain() => currentLevel.num_cus - GamePlayManager.dataCount.num_cus;
    public int GetCurrentScore() => currentScore;

    /// <summary>
    /// This and the three below are the targets of the goal banner's flying icons, read while the
    /// icons here are still hidden.
    /// </summary>
    public Vector2 GetPosIconGoal() => iconGoal.Node.WorldPosition;
    public Vector2 GetPosIconMissKey() => iconMissKey.WorldPosition;
    public Vector2 GetPosIconMissOrder() => iconMissOrder.WorldPosition;
    public Vector2 GetPosIconTrash() => iconTrash.WorldPosition;

    public void OnClickBtnPause()
    {
        if (GamePlayManager.isPreventTouch) return;
        // Locked for one second, so that a double tap does not pause and report twice.
        btnPause.Interactable = false;
        GamePlayManager.Instance!.PauseGame(isShowUI: true);
        GameAnalytics.TrackEventGamePlayOld("ClickPauseBtn");
        Node.After(1, () => btnPause.Interactable = true);
    }

    public void ResetTopbar()
    {
        // A fill still running would write over the zero set below.
        tweenFill?.Kill();
        // The cached level stays, so until the next InitData the guest and time counters still use
        // the old level's limits.
        goal = currentScore = 0;
        ShowProgress(0);
        ResetClock();
    }
}
