namespace GamePlay;

/// <summary>Teaches by doing: leads the player through the first seconds of some levels.</summary>
public sealed class TutorialController : SingletonOnce<TutorialController>
{
    sealed class Shared
    {
        public bool HasTut, HoldsGuests, HoldsPatience, HoldsClock;
        public readonly Signal ReleasePatience = new();
    }

    static readonly PerStage<Shared> shared = new(static () => new());

    /// <summary>A lesson is running: the player's taps go through it.</summary>
    public static ref bool hasTut => ref shared.Value.HasTut;
    public static ref bool pauseCreatCus => ref shared.Value.HoldsGuests;
    public static ref bool pauseCusTimer => ref shared.Value.HoldsPatience;
    public static ref bool pauseTopBarTime => ref shared.Value.HoldsClock;
    public static Signal onUnPauseTimeCus => shared.Value.ReleasePatience;

    public static bool IsOverrideTimeDelayCallOrder(CustomerController customer, out float seconds)
    {
        seconds = 0;
        return false;
    }

    /// <summary>A lesson's own work time for a thing, if it has one.</summary>
    public static float? TimeFor(string configName) => null;

    public static BubbleStatus IsOverrideStatusCus(CustomerController customer) => BubbleStatus.None;

    public void OnSetUpLevelEvent() { }
    public void OnStartGameEvent() { }
    public void OnBubbleShowEvent(CustomerController customer) { }
    public void OnCusFinishHappyEvent(CustomerController customer) { }
    public void OnCusStorageBag() { }
    public void OnMainCharFinishActionEvent() { }
    public void OnReceptionFinishActionEvent() { }
}
