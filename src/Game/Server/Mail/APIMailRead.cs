/// <summary>
/// Tells the server that a mail was read, through EmailManager.SendEmailRead.
/// </summary>
public sealed class APIMailRead(int emailId) : APIMailRequest(emailId)
{
    public override string protocol => "email_user_read";
}
