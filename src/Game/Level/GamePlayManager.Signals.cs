namespace GamePlay;

// What the level tells the things in it. They join when they appear and leave when they go.
public sealed partial class GamePlayManager
{
    sealed class Signals
    {
        public readonly Signal Pause = new(), UnPause = new(), Start = new(), Reset = new(), CusChange = new();
        public readonly Signal Genie = new(), Rocket = new(), RocketOver = new();
        public readonly Signal<int> Score = new();
    }

    static readonly PerStage<Signals> signals = new(static () => new());

    /// <summary>The goal's counter has grown, by so much.</summary>
    public static Signal<int> onScoreChange => signals.Value.Score;
    public static Signal onGamePause => signals.Value.Pause;
    public static Signal onUnPause => signals.Value.UnPause;

    /// <summary>The first guest comes.</summary>
    public static Signal onStartLevel => signals.Value.Start;
    public static Signal onResetLevel => signals.Value.Reset;
    public static Signal onCusChange => signals.Value.CusChange;
    public static Signal onUsingGenie => signals.Value.Genie;
    public static Signal onUsingRocket => signals.Value.Rocket;
    public static Signal onRocketTimeOver => signals.Value.RocketOver;

    public void UsingGenie() => onUsingGenie.Fire();
    public void UsingRocket() => onUsingRocket.Fire();
    public void UsingRocketTimeOver() => onRocketTimeOver.Fire();
}
