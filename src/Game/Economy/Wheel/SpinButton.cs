/// <summary>The map's button for the lucky wheel.</summary>
public sealed class SpinButton : MapButton
{
    protected override string Popup => UIConstants.UISpinWheel;
    protected override UnlockData Rule => TableManager.Instance.tableSpin.unlockData;
}
