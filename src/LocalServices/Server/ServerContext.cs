namespace Lobbyhop.LocalServices;

/// <summary>What every service is handed.</summary>
/// <param name="Random">Not thread-safe: use it only inside a transaction, as all protocols do.</param>
sealed record ServerContext(Database Database, Accounts Accounts, Roster Roster, ServerData Data, TimeProvider Clock, Random Random)
{
    /// <summary>A real or a made-up player; null if there is none.</summary>
    public Account? FindPlayer(int id) => Roster.Find(id)?.AsAccount() ?? Accounts.Find(id);
}
