/// <summary>The map's button for the mailbox.</summary>
public sealed class EmailButton : MapButton
{
    protected override string Popup => UIConstants.UIEmail;

    protected override void Open(Action? onHide)
    {
        if (GameUtils.HasInternet()) base.Open(onHide);
        else UIUtils.NoInternetConnection();
    }
}
