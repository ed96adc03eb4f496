namespace Lobbyhop.LocalServices;

/// <summary>The made-up players who fill the chat and the leaderboards.</summary>
sealed class Roster(ServerData data)
{
    readonly MadeUpPlayer[] players = data.Read<MadeUpPlayer[]>("players.json");

    public IReadOnlyList<MadeUpPlayer> All => players;

    /// <summary>Null for the id of a real player.</summary>
    public MadeUpPlayer? Find(int id) => Array.Find(players, player => player.Id == id);

    /// <summary>Different players in random order; the same for the same state of <paramref name="random"/>.</summary>
    public MadeUpPlayer[] Pick(int count, Random random)
    {
        MadeUpPlayer[] shuffled = [.. players];
        random.Shuffle(shuffled);
        return [.. shuffled.Take(count)];
    }
}
