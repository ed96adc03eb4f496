/// <summary>
/// Asks for the number of mails without fetching the mails themselves.
/// </summary>
public sealed class APIHasMail : APIBase<APIHasMailResult>
{
    public APIHasMail() => AddUserInfoParams();

    public override string protocol => "email_user_check_has_mail";
}
