namespace Lobbyhop.Tests;

/// <summary>
/// <see cref="Moments"/> for the whole game: the disk also holds the server's database and the store's open purchases. Each frame
/// leaves two moments, one in which the server has acted and the game has not saved yet, and one in which it has.
/// </summary>
sealed class ServedMoments : IDisposable
{
    static readonly string[] files = ["preferences.json", "server/server.db"];

    readonly string folder = Directory.CreateTempSubdirectory("lobbyhop").FullName;
    readonly List<(string Deed, DateTime Time, byte[][] Disk)> moments = [];
    bool isGameOpen = true;

    public ServedMoments(Start start) => Game = new(start with { DataFolder = folder });

    public WholeGame Game { get; }

    /// <summary>What the player does between two frames. Moments are kept from the first deed on.</summary>
    public void Do(string deed, Action act)
    {
        if (moments.Count == 0)
        {
            Game.Stage.Preferences.Save();
            Game.FramePassed += () => KeepBoth("later");
        }
        KeepBoth("later");
        act();
        KeepBoth(deed);
    }

    void KeepBoth(string deed)
    {
        Game.WaitForRequests();
        Game.Stage.Preferences.Finish();
        Keep(deed);
        Game.Stage.Preferences.Save();
        Keep(deed);
    }

    void Keep(string deed)
    {
        // The chat writes at any time. Within a transaction nobody else changes the file.
        byte[][] disk = Game.Server.Database.InTransaction(() => files.Select(file => Read(Path.Combine(folder, file))).ToArray());
        if (moments.Count > 0 && disk.Zip(moments[^1].Disk).All(static pair => pair.First.SequenceEqual(pair.Second))) return;
        moments.Add((deed, Game.Time.LocalNow, disk));
    }

    /// <summary>The server has its files open.</summary>
    static byte[] Read(string file)
    {
        using var stream = new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
        byte[] bytes = new byte[stream.Length];
        stream.ReadExactly(bytes);
        return bytes;
    }

    /// <summary>
    /// What has changed the player's balances, and how. They are read when the game has started again and the map is free.
    /// </summary>
    /// <param name="goOn">What the player does before that; it may add to the books.</param>
    /// <param name="away">Between the kill and the new start.</param>
    public List<string> Changes(Action<WholeGame, Dictionary<string, int>>? goOn = null, TimeSpan away = default)
    {
        CloseGame();
        return Moments.Differences(moments.Select(moment => (moment.Deed, GoOn(moment.Time + away, moment.Disk, goOn))));
    }

    Dictionary<string, int> GoOn(DateTime time, byte[][] disk, Action<WholeGame, Dictionary<string, int>>? goOn)
    {
        foreach (var (file, bytes) in files.Zip(disk)) File.WriteAllBytes(Path.Combine(folder, file), bytes);
        using var game = new WholeGame(new() { DataFolder = folder, Date = time });
        var extras = new Dictionary<string, int>();
        game.ClearMap();
        goOn?.Invoke(game, extras);
        // What a start makes up for must not be given again by the next one.
        game.Restart();
        game.ClearMap();
        return Balances.Read().Concat(extras).ToDictionary();
    }

    void CloseGame()
    {
        if (isGameOpen) Game.Dispose();
        isGameOpen = false;
    }

    public void Dispose()
    {
        CloseGame();
        Directory.Delete(folder, recursive: true);
    }
}
