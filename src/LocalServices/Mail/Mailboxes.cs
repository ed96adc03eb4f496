/*
 * Serves a player's mailbox from MailStore and adds the mails that the server sends by itself.
 * Asking for the count or the list first runs SendSeries, which stores the series mails that have
 * come due, and then reads the store. The protocols for a single mail share MapForMail, which
 * finds the mail and lets a function act on it or refuse.
 */
using Newtonsoft.Json.Linq;

namespace Lobbyhop.LocalServices;

/// <summary>The mail protocols, and the mails that the server writes by itself.</summary>
sealed class Mailboxes(ServerContext server) : IGameService
{
    /// <param name="Series">What every player gets, in the order of its days.</param>
    /// <param name="Heart">For each player who helps with hearts in the chat.</param>
    internal sealed record Templates(MailTemplate[] Series, MailTemplate Heart);

    readonly Templates templates = server.Data.Read<Templates>("mails.json");
    readonly MailStore store = new(server.Database, server.Clock);

    public void MapProtocols(GameApi api)
    {
        api.MapForPlayer("email_user_check_has_mail", (account, _) => Reply.Ok(new { has_email = MailsOf(account).Count(IsVisible) }));
        api.MapForPlayer("email_user_get", (account, _) => Reply.Ok(MailsOf(account).Select(ToWire)));
        MapForMail("email_user_read", MarkRead);
        MapForMail("email_user_claim_gift", mail => mail.Type == MailType.Gift && store.Claim(mail));
        // Only checks the type and changes nothing; the mail stays until the success protocol
        // deletes it in FinishForceSet.
        MapForMail("email_user_claim_force_set", mail => mail.Type == MailType.ForceSet);
        MapForMail("email_user_claim_force_set_success", FinishForceSet);

        // The mail is looked up by account as well as by id, so another player's mail is refused
        // like a missing one.
        void MapForMail(string protocol, Func<MailStore.Row, bool> grant) => api.MapForPlayer(protocol, (account, fields) =>
            store.Find(account.Id, fields.Number("email_id")) is { } mail && grant(mail) ? Reply.Ok() : Reply.Refused());
    }

    public void SendHeart(Account asker, string helperName) => store.Send(asker.Id, templates.Heart.For(asker, helperName));

    bool MarkRead(MailStore.Row mail)
    {
        store.MarkRead(mail);
        return true;
    }

    bool FinishForceSet(MailStore.Row mail)
    {
        if (mail.Type is not (MailType.ForceSet or MailType.SilentForceSet)) return false;
        store.Delete(mail);
        return true;
    }

    List<MailStore.Row> MailsOf(Account account)
    {
        SendSeries(account);
        return store.List(account.Id);
    }

    void SendSeries(Account account)
    {
        var now = server.Clock.Now();
        server.Database.Execute("INSERT OR IGNORE INTO mail_series VALUES (@Id, @now, 0)", new { account.Id, now });
        var (began, sent) = server.Database.Find<(DateTime, int)>(
            "SELECT began, sent FROM mail_series WHERE account = @Id", new { account.Id });
        // The count in sent is also the index of the next template. With days 0, 1 and 3, sent at
        // 1 and two days gone, only the mail of day 1 goes out. A template inserted earlier in the
        // list would shift the count for players already in the series.
        foreach (var template in templates.Series.Skip(sent).TakeWhile(t => began.AddDays(t.Day) <= now))
        {
            store.Send(account.Id, template.For(account));
            server.Database.Execute("UPDATE mail_series SET sent = sent + 1 WHERE account = @Id", new { account.Id });
        }
    }

    /// <summary>
    /// Filters only the count; email_user_get lists hidden mails too. An extension without "hide",
    /// or with 0 there, counts as visible.
    /// </summary>
    static bool IsVisible(MailStore.Row mail) =>
        mail.Type != MailType.SilentForceSet && (mail.Extension == "" || (int?)Json.Read(mail.Extension)["hide"] is null or 0);

    static object ToWire(MailStore.Row mail) => new
    {
        id = mail.Id,
        title = mail.Title,
        content = mail.Content,
        time_send = mail.Sent,
        sent_by = mail.Sender,
        expire_time = mail.Expires ?? "",
        email_type = (int)mail.Type,
        is_read = mail.IsRead,
        is_claimed = mail.IsClaimed,
        gift = mail.Gift,
        data_extension = mail.Extension,
    };
}
