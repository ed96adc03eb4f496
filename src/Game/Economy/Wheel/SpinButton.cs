/// <summary>The map's button for the lucky wheel.</summary>
public sealed class SpinButton : MapButton
{
    protected override string Popup => UIConstants.UISpinWheel;
    protected override UnlockData Rule => TableManager.Instance.tableSpin.unlockData;
    protected override bool IsShown => IsUnlocked;
    protected override bool HasNotice => SpinManager.GetPriceToSpin() == 0;
}
