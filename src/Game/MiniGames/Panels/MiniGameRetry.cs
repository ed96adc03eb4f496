using Lobbyhop.Host.Interface;

/// <summary>After a lost promoted level, which may be tried as often as the player likes.</summary>
public sealed class MiniGameRetry : MiniGamePanel
{
    public Button btnRetry = null!, btnClose = null!;

    protected override string? OpenSound => null;

    protected override void OnCreate()
    {
        btnRetry.AddListener(HideAnd(((PromotableGame)Game).RetryLevel));
        btnClose.AddListener(Game.GiveUp);
    }
}
