using Lobbyhop.Host.Interface;

namespace LinkDot;

/// <summary>What link-dot shows around its board: the clock, the hint and the testers' button.</summary>
public sealed class UIGamePlayManager : Component
{
    public MiniGameClock clock = null!;
    public MiniGameBoosterButton btnHint = null!;
    public Button btnCheat = null!;

    GamePlayManager Game => Get<GamePlayManager>()!;

    protected override void OnStart()
    {
        btnHint.AddListener(Game.UseHint);
        btnCheat.AddListener(Game.OnComplete);
        btnCheat.Node.Active = CheatManager.IsEnableCheat();
        this.Listen<TimerEvent>(tick => clock.Fill = 1 - (float)tick.time / Game.LevelSeconds);
    }
}
