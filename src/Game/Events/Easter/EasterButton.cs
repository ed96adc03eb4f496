/// <summary>
/// Shows the season offer's button with its time left, and opens the popup only if the internet
/// check passes.
/// </summary>
public sealed class EasterButton : EventButton
{
    protected override string Popup => UIConstants.UIEasterDay;
    protected override int SecondsLeft => EasterDayManager.GetTimeRemaining();
    protected override bool IsShown => EasterDayManager.CanShowButton();

    protected override void Open(Action? onHide)
    {
        if (UIUtils.RequireInternet()) base.Open(onHide);
    }
}
