namespace GamePlay;

/// <summary>
/// Teaches by doing: some levels begin with a lesson that holds the hotel still, shows one thing at a time and lets the
/// player tap nothing else.
/// </summary>
public sealed partial class TutorialController : SingletonOnce<TutorialController>
{
    sealed class Shared
    {
        public bool HasTut, HoldsGuests, HoldsPatience, HoldsClock;
        public readonly Signal HoldPatience = new(), ReleasePatience = new();
    }

    static readonly PerStage<Shared> shared = new(static () => new());

    /// <summary>A lesson is running: the player's taps go through it.</summary>
    public static ref bool hasTut => ref shared.Value.HasTut;
    public static ref bool pauseCreatCus => ref shared.Value.HoldsGuests;
    public static ref bool pauseCusTimer => ref shared.Value.HoldsPatience;
    public static ref bool pauseTopBarTime => ref shared.Value.HoldsClock;
    public static Signal onPauseTimeCus => shared.Value.HoldPatience;
    public static Signal onUnPauseTimeCus => shared.Value.ReleasePatience;

    public List<TutGamePlayConfig> tutConfigs = [];

    List<TutModel> steps = [];

    public TutModel? currentModel { get; private set; }

    /// <summary>How many steps have begun.</summary>
    public int currentStep { get; private set; }

    static GamePlayManager Level => GamePlayManager.Instance!;
    TutModel? Next => hasTut && currentStep < steps.Count ? steps[currentStep] : null;
    bool IsLast => currentStep == steps.Count;

    protected override void OnEnable()
    {
        Forget();
        if (GamePlayManager.currentMode == LevelModeType.Endless) return;
        if (tutConfigs.Find(static c => c.level == GamePlayManager.currentLevel) is not { } lesson) return;
        steps = lesson.tutModels;
        hasTut = true;
    }

    /// <summary>A lesson that is left early leaves nothing behind.</summary>
    protected override void OnDisable()
    {
        if (!hasTut) return;
        Forget();
        HideTeachers();
    }

    void Forget()
    {
        StopTimers();
        hasTut = pauseCreatCus = pauseCusTimer = pauseTopBarTime = false;
        (steps, currentStep, currentModel) = ([], 0, null);
    }

    static void HideTeachers()
    {
        TutorialManager.Instance.HideBubble(null, hideWithAnim: true);
        TutorialManager.Instance.HideInTutAnim();
        UIFocusHelper.Instance.HideForcus();
    }

    /// <summary>The player goes on alone.</summary>
    public void FinishTutorial()
    {
        if (!hasTut) return;
        bool callsGuests = currentModel is { callCusOut: StatusCare.True };
        Forget();
        HideTeachers();
        if (callsGuests) Level.SpawnCustomer();
        Level.UnPause();
        onUnPauseTimeCus.Fire();
    }

    /// <summary>Another player or other saved data: no lesson any more.</summary>
    public void OnChooseServer() => FinishTutorial();

    public void OnSetUpLevelEvent() => Hear(ActiveByTrigger.OnSetUpLevel);
    public void OnStartGameEvent() => Hear(ActiveByTrigger.StartGame);
    public void OnBubbleShowEvent() => Hear(ActiveByTrigger.FoodBubbleShow);
    public void OnCusFinishHappyEvent() => Hear(ActiveByTrigger.OnCusFinishHappy);
    public void OnCusStorageBag() => Hear(ActiveByTrigger.CusStorageBag);
    public void OnMainCharFinishActionEvent() => Hear(ActiveByTrigger.MainCharFinishAction);
    public void OnReceptionFinishActionEvent() => Hear(ActiveByTrigger.ReceptionFinishAction);

    void Hear(ActiveByTrigger happened)
    {
        if (Next is { } next && next.trigger == happened) Begin(next);
    }

    /// <summary>How soon the guest of this step orders.</summary>
    public static bool IsOverrideTimeDelayCallOrder(out float seconds)
    {
        seconds = TaughtGuest?.timeDelayCallOrder ?? -1;
        return seconds >= 0;
    }

    /// <summary>In which mood the guest of this step orders.</summary>
    public static BubbleStatus IsOverrideStatusCus() => TaughtGuest?.bubbleStatus ?? BubbleStatus.None;

    static CusStartInfor? TaughtGuest => hasTut && Instance?.currentModel is { overrideCusOrderIndex: not -1 } step ? step.cusInfor : null;

    /// <summary>A lesson's own work time for a thing, if it has one.</summary>
    public static float? TimeFor(string configName) =>
        hasTut ? Instance?.currentModel?.listTimerOverride.Find(t => t.configName == configName)?.timeSet : null;
}
