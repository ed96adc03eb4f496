/// <summary>The mailbox: the mails on the left, the selected one on the right.</summary>
public sealed class EmailController : UIPopup
{
    public EmailDetailController emailDetail = null!;
    public EmailItem emailItem = null!;
    public Node emailList = null!;

    /// <summary>Takes the place of both halves.</summary>
    public Node noEmail = null!;
    public Node mails = null!;

    readonly List<EmailItem> emailItems = [];

    public override void OnShow()
    {
        base.OnShow();
        UIUtils.ShowLoadIndicator();
        // A refusal and a failed request both end as an empty list, so the player sees the empty
        // mailbox and the indicator is removed.
        APIExtensions.SendPostAPI(new APIGetListEmail(), reply => Show(reply.IsSucessRequest() ? reply.datas : []), (_, _) => Show([]));
    }

    void Show(List<EmailData> list)
    {
        // Comes before the check for Alive, since the indicator has to go even if the popup was
        // closed while waiting.
        UIUtils.HideLoadIndicator();
        if (!Alive) return;
        var listed = list.FindAll(static mail => mail.IsListed);
        noEmail.Active = listed.Count == 0;
        mails.Active = listed.Count > 0;
        foreach (var mail in listed)
        {
            var cell = emailItem.Node.Copy(emailList).Get<EmailItem>()!;
            cell.Node.Active = true;
            cell.Init(mail, OnSelect);
            emailItems.Add(cell);
        }
        // Opens the first mail at once. With no mails the detail half is never filled, but it is
        // hidden along with the list.
        if (emailItems is [var first, ..]) OnSelect(first);
    }

    void OnSelect(EmailItem selected)
    {
        foreach (var cell in emailItems) cell.ShowSelected(cell == selected);
        emailDetail.Init(selected.emailData);
    }
}
