/*
 * Continue just hides the panel; Quit hides it first, then calls the game's GiveUp.
 */
using Lobbyhop.Host.Interface;

public sealed class MiniGamePause : MiniGamePanel
{
    public Button btnContinue = null!, btnQuit = null!;

    protected override void OnCreate()
    {
        btnContinue.AddListener(Hide);
        btnQuit.AddListener(HideAnd(Game.GiveUp));
    }
}
