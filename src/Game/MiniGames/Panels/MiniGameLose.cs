using Lobbyhop.Host.Interface;

/// <summary>The end of a promoted game that was lost too often.</summary>
public sealed class MiniGameLose : MiniGamePanel
{
    public Button btnOk = null!, btnClose = null!;

    protected override string? OpenSound => null;

    protected override void OnCreate()
    {
        btnOk.AddListener(Game.GiveUp);
        btnClose.AddListener(Game.GiveUp);
    }
}
