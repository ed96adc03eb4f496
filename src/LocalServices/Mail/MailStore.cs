namespace Lobbyhop.LocalServices;

/// <summary>The mails of all players. Times are kept in their wire form, which sorts like the times.</summary>
sealed class MailStore(Database database, TimeProvider clock)
{
    static readonly TimeSpan keptWhenDone = TimeSpan.FromDays(3);

    public sealed record Row
    {
        public int Id { get; init; }
        public MailType Type { get; init; }
        public string Title { get; init; } = "";
        public string Content { get; init; } = "";
        public string Sender { get; init; } = "";
        public string Gift { get; init; } = "";
        public string Extension { get; init; } = "";
        public string Sent { get; init; } = "";
        public string? Expires { get; init; }
        public int IsRead { get; init; }
        public int IsClaimed { get; init; }
    }

    string Now => clock.Now().ToWire();

    public void Send(int account, Mail mail) => database.Execute("""
        INSERT INTO mails (account, type, title, content, sender, gift, extension, sent, expires)
        VALUES (@account, @Type, @Title, @Content, @Sender, @Gift, @Extension, @Now, @expires)
        """, new
    {
        account,
        mail.Type,
        mail.Title,
        mail.Content,
        mail.Sender,
        mail.Gift,
        mail.Extension,
        Now,
        expires = (clock.Now() + mail.Lifetime)?.ToWire(),
    });

    /// <summary>Newest first, without those that were done with or expired some days ago.</summary>
    public List<Row> List(int account)
    {
        string old = (clock.Now() - keptWhenDone).ToWire();
        database.Execute("DELETE FROM mails WHERE account = @account AND coalesce(done, expires) < @old", new { account, old });
        return database.Query<Row>("SELECT * FROM mails WHERE account = @account ORDER BY id DESC", new { account });
    }

    public Row? Find(int account, int id) =>
        database.Find<Row>("SELECT * FROM mails WHERE account = @account AND id = @id", new { account, id });

    /// <summary>A mail without a gift is done once it is read.</summary>
    public void MarkRead(Row mail) => database.Execute(
        "UPDATE mails SET is_read = 1, done = coalesce(done, iif(gift = '', @Now, NULL)) WHERE id = @Id", new { mail.Id, Now });

    /// <summary>False if it was claimed before or has expired.</summary>
    public bool Claim(Row mail) => database.Execute("""
        UPDATE mails SET is_read = 1, is_claimed = 1, done = @Now WHERE id = @Id AND is_claimed = 0 AND (expires IS NULL OR expires > @Now)
        """, new { mail.Id, Now }) == 1;

    public void Delete(Row mail) => database.Execute("DELETE FROM mails WHERE id = @Id", new { mail.Id });
}
