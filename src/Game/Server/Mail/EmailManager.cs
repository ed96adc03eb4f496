/// <summary>Knows whether there is mail, and silently does what the server's hidden mails ask for.</summary>
public static class EmailManager
{
    /// <summary>
    /// Kept per save, so one player's marks do not show for another. Both are false until a reply
    /// sets them.
    /// </summary>
    static readonly PerSave<(bool HasMail, bool HasUnread)> state = new(static () => default);

    public static bool HasNewEmail() => state.Value.HasMail;
    public static bool HasUnreadEmail() => state.Value.HasUnread;

    public static void CheckHasNewMail() => APIExtensions.SendPostAPI(new APIHasMail(), reply =>
    {
        // Only the count is known here, so HasUnread keeps its value from the last full fetch.
        if (reply.IsSucessRequest()) state.Value.HasMail = reply.mailCount > 0;
        Announce();
    }, (_, _) => Announce());

    public static void FetchNewEmailData()
    {
        if (!GameUtils.HasInternet()) return;
        APIExtensions.SendPostAPI(new APIGetListEmail(), reply =>
        {
            if (reply.IsSucessRequest()) Walk(reply.datas);
            // Announced after refusals and failures too, with the old flags, so listeners always
            // get an answer once a request was sent.
            Announce();
        }, (_, _) => Announce());
    }

    public static void SendEmailRead(int emailId, Action? onSuccess) => APIExtensions.SendPostAPI(new APIMailRead(emailId), reply =>
    {
        if (reply.IsSucessRequest()) onSuccess?.Invoke();
    }, null);

    static void Announce() => EventManager.Fire(new EmailUpdateEvent());

    static void Walk(List<EmailData> mails)
    {
        // By reference, so that the writes below reach the stored state and not a copy of the
        // tuple.
        ref var flags = ref state.Value;
        flags = default;
        // Comes before the loop, because a force set applied here joins the applied ones, which
        // the loop then skips.
        ForceSets.ApplyAccepted(mails);
        foreach (var mail in mails)
        {
            if (ForceSets.WasApplied(mail)) continue;
            if (mail.email_type == EMAIL_TYPE.FORCESET_NO_CONFIRM)
            {
                ForceSets.ClaimSilently(mail);
                return;
            }
            var extension = mail.GetEmailExtendData();
            if (extension.hide == 1 && mail.is_read == 0)
            {
                // Runs the command first and then reports it as read, which keeps it from running
                // again once the server lists it as read.
                extension.Execute();
                SendEmailRead(mail.id, null);
            }
            if (extension.hide != 0) continue;
            flags.HasMail = true;
            // One unread mail is enough: later read ones cannot clear the flag.
            flags.HasUnread |= mail.is_read == 0;
        }
    }
}
