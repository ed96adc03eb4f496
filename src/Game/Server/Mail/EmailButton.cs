/// <summary>The map's button for the mailbox. It is there only while there is mail.</summary>
public sealed class EmailButton : MapButton
{
    protected override string Popup => UIConstants.UIEmail;
    protected override bool IsShown => EmailManager.HasNewEmail();
    protected override bool HasNotice => EmailManager.HasUnreadEmail();

    protected override void OnCreate()
    {
        this.ListenUntilDestroyed<EmailUpdateEvent>(_ => Refresh());
        EmailManager.FetchNewEmailData();
        base.OnCreate();
    }

    protected override void Open(Action? onHide)
    {
        if (UIUtils.RequireInternet()) base.Open(onHide);
    }
}
