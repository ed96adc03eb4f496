namespace Lobbyhop.LocalServices;

/// <summary>The accounts of real players, and the devices that have logged in to them.</summary>
sealed class Accounts(Database database, TimeProvider clock)
{
    public Account? Find(int id) => database.Find<Account>("SELECT * FROM accounts WHERE id = @id", new { id });

    public Account? FindByName(string name) => database.Find<Account>("SELECT * FROM accounts WHERE name = @name", new { name });

    /// <summary>Null unless the device has logged in to that account: user ids can be guessed, device ids cannot.</summary>
    public Account? FindLoggedIn(int id, string device) => database.Find<Account>(
        "SELECT accounts.* FROM accounts JOIN logins ON account = id WHERE id = @id AND device = @device", new { id, device });

    public Account Create(string name) => database.Find<Account>(
        "INSERT INTO accounts (name, full_name, avatar_id, avatar_url) VALUES (@name, '', 0, '') RETURNING *", new { name })!;

    public void Save(Account account) => database.Execute("""
        UPDATE accounts SET name = @Name, full_name = @FullName, avatar_id = @AvatarId, avatar_url = @AvatarUrl, language = @Language,
            device_name = @DeviceName
        WHERE id = @Id
        """, account);

    public void RecordLogin(int id, string device) =>
        database.Execute("INSERT OR IGNORE INTO logins VALUES (@id, @device)", new { id, device });

    /// <summary>Notes that the account's save is now this device's, and returns the time.</summary>
    /// <param name="deviceName">Null keeps the known name; only forced pushes carry one.</param>
    public string RecordPush(int id, string device, string? deviceName)
    {
        string now = clock.Now().ToWire();
        database.Execute("""
            UPDATE accounts SET last_device = @device, device_name = coalesce(@deviceName, device_name), last_sync = @now
            WHERE id = @id
            """, new { id, device, deviceName, now });
        return now;
    }
}
