/*
 * Fills one cell of the mail list and shows whether it is selected. EmailController copies the
 * cell, calls Init once with its mail and click handler, and calls ShowSelected on all cells
 * whenever the selection changes.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>A mail in the list.</summary>
public sealed class EmailItem : Component
{
    const float SlideSeconds = .5f;

    /// <summary>The card, which slides out when it is selected.</summary>
    public Image root = null!;
    public Image imgIcon = null!;
    public Label txtTitle = null!, txtSender = null!, txtTime = null!;
    public float selectPosX = 13, unSelectPosX;

    Tween? slide;

    public EmailData emailData { get; private set; } = null!;

    public void Init(EmailData mail, Action<EmailItem> onSelect)
    {
        emailData = mail;
        txtTitle.Text = mail.title;
        txtSender.Text = mail.sent_by;
        txtTime.Text = mail.time_send;
        imgIcon.Picture = mail.email_type switch
        {
            EMAIL_TYPE.GIFT => "mail_gift",
            EMAIL_TYPE.IMPORTANT => "mail_important",
            EMAIL_TYPE.FORCESET => "mail_forceset",
            _ => "mail_normal",
        };
        // Adds a listener on each call, so Init may run only once per cell.
        root.Get<Button>()!.AddListener(() => onSelect(this));
    }

    public void ShowSelected(bool selected)
    {
        // A slide still running would go on moving the card after it was put back. Selecting takes
        // half a second, while deselecting is immediate.
        slide?.Kill();
        root.Picture = selected ? "card_selected" : "card";
        if (selected) slide = root.Node.MoveAtTo(new(selectPosX, 0), SlideSeconds);
        else root.Node.At = new(unSelectPosX, 0);
    }
}
