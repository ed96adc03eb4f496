/// <summary>The map's button for the settings.</summary>
public sealed class SettingsButton : MapButton
{
    protected override string Popup => UIConstants.UISetting;
}
