namespace Lobbyhop.Tests;

/// <summary>
/// A game that is killed after every frame: what lies on the disk then is kept, and the game goes on from each of these moments.
/// </summary>
sealed class Moments : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("lobbyhop").FullName;
    readonly List<(string Deed, DateTime Time, string Saved)> moments = [];

    public Moments(int level)
    {
        Game = new(level, folder);
        Game.FramePassed += () => Keep("later");
    }

    public MapGame Game { get; }
    string File => Path.Combine(folder, "preferences.json");

    /// <summary>What the player, or the hotel, does between two frames.</summary>
    public void Do(string deed, Action act)
    {
        Keep("later");
        act();
        Keep(deed);
    }

    void Keep(string deed)
    {
        Game.Stage.Preferences.Save();
        string saved = System.IO.File.ReadAllText(File);
        if (moments.Count == 0 || moments[^1].Saved != saved) moments.Add((deed, Game.Now, saved));
    }

    /// <summary>What has changed the player's books, and how. They are read when the game has started again and is on the map.</summary>
    public List<string> Changes()
    {
        Game.Dispose();
        return Differences(moments.Select(moment => (moment.Deed, GoOn(moment.Time, moment.Saved))));
    }

    /// <summary>A line for each moment whose books are not those of the moment before.</summary>
    public static List<string> Differences(IEnumerable<(string Deed, Dictionary<string, int> Books)> moments)
    {
        var changes = new List<string>();
        Dictionary<string, int>? before = null;
        foreach (var (deed, after) in moments)
        {
            var differences = after.Where(v => before != null && before[v.Key] != v.Value)
                .Select(v => $"{v.Key} {v.Value - before![v.Key]:+0;-0}").ToList();
            if (differences.Count > 0) changes.Add($"{deed}: {string.Join(", ", differences)}");
            before = after;
        }
        return changes;
    }

    Dictionary<string, int> GoOn(DateTime time, string saved)
    {
        System.IO.File.WriteAllText(File, saved);
        using var game = new MapGame(level: null, folder) { Now = time };
        if (GamePlay.APIManager.CheckHotelIsDownloaded(2)) game.Download(2);
        game.Arrive();
        game.Run(1);
        return new()
        {
            ["hearts"] = HeartManager.GetHeart(),
            ["no limit"] = HeartManager.IsUnLimit() ? 1 : 0,
            ["coins"] = CurrencyManager.GetCoin(1),
            ["gems"] = CurrencyManager.GetGem(),
            ["shoes"] = CurrencyManager.GetBoosterQuantity(BoostType.SuperStaff),
            ["level"] = MapGame.Hotel(1).Level,
            ["stars"] = MapGame.Hotel(1).StarGift,
            ["boxes"] = MapGame.Hotel(1).StarClaimIndex,
            ["juice machine"] = UpgradeManager.GetUpgradeData("juice_machine", 1)!.level,
            ["first room"] = UpgradeManager.GetUpgradeData("room_1", 1)!.level,
            ["hotels"] = HotelDataManager.GetListMapData().Count(m => MapGame.Hotel(m.hotel_id).UnLock == 1),
            ["coins of the second"] = CurrencyManager.GetCoin(2),
        };
    }

    public void Dispose()
    {
        Game.Dispose();
        Directory.Delete(folder, recursive: true);
    }
}
