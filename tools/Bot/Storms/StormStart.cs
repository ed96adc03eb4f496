/*
 * Draws a storm's first save from its seed: hotel, wins, date and language in any case, wealth and
 * a Prepare callback only for a player with progress. The callback draws from the same Random as
 * Draw and the storm itself, at the time it is run. An added, dropped or moved draw therefore
 * changes what a seed plays from there on.
 */
using Decorate;

namespace Lobbyhop.Bot;

/// <summary>Draws the player with whom a storm begins: new or far on, poor or rich, on any day of a year.</summary>
static class StormStart
{
    static readonly DateTime easter = new(2027, 3, 28, 12, 0, 0, DateTimeKind.Local);

    public static Start Draw(int seed, Random random)
    {
        // One start in twelve each for the first three cases, three in twelve somewhere in hotel 1
        // with 2 to 38 wins, and half in hotels 2 to 4 with 0 to 29.
        var (hotel, won) = random.Next(12) switch
        {
            0 => (1, 0),
            1 => (1, 39),
            2 => (4, 29),
            < 6 => (1, random.Next(2, 39)),
            _ => (random.Next(2, 5), random.Next(30)),
        };
        var start = new Start
        {
            Seed = seed,
            Hotel = hotel,
            Won = won,
            Date = random.Next(10) == 0 ? easter : Clock.FirstDay.AddHours(random.Next(365 * 24)),
            Language = random.Next(2) == 0 ? "en" : "de",
        };
        if (!start.HasProgress) return start;
        int wealth = random.GetItems([0, 30, 3000], 1)[0];
        return start with
        {
            Gems = wealth,
            Coins = wealth * 20,
            Toasts = random.Next(4) == 0,
            DailyBonus = true,
            Prepare = () => Prepare(start, wealth, random),
        };
    }

    static void Prepare(Start start, int wealth, Random random)
    {
        if (random.Next(3) == 0) ForgetPrompts();
        if (start.Hotel > 1 && random.Next(10) == 0) FinishVilla();
        CurrencyManager.AddCardDeco(wealth / 10);
        CurrencyManager.AddFashionCard(wealth / 10);
        DataMiniGame.AddRuby(wealth);
        // Only ever lowers the hearts: wealth 0 leaves at most 1, wealth 30 at most 31.
        DataManager.Get().currency.Hearts = Math.Min(wealth + 1, DataManager.Get().currency.Hearts);
        if (start.Hotel > 1) return;
        // With 20 wins only the tutorials from level 21 on are open again; with fewer than 8 wins
        // all of them are.
        foreach (var row in TableManager.Instance.tableTutorialMap.configs.Where(row => row.level_show > start.Won || start.Won < 8))
            DataManager.Get().tutorial.SetInt(row.save_key, 0);
    }

    /// <summary>A prepared player has otherwise seen what the map asks only once.</summary>
    static void ForgetPrompts()
    {
        var common = DataManager.Get().common;
        foreach (string key in new[] { "rate", "claim_rate", AccountSteps.KeySuggested }) common.SetInt(key, 0);
        common.SetString("last_ver", "1.0.0");
        DataManager.Get().minigame.SetInt(MiniGamePromote.WasOffered, 0);
    }

    /// <summary>All items are decorated; the gifts of the last stage wait.</summary>
    static void FinishVilla()
    {
        var files = DecorateDataManager.Instance;
        var saved = DecorateManager.Saved;
        files.LoadData();
        foreach (var item in files.Items) saved.SaveModel(new() { id = item.item_id, unlock = 1, idx_use = 1 });
        saved.Score = files.Items.Sum(static item => item.card_require);
        // The reward stays one stage behind the decoration, for example 5 and 6 with five stages,
        // and that leaves the last gifts to be taken.
        saved.StageReward = files.GetNumStage();
        saved.StageDeco = files.GetNumStage() + 1;
    }
}
