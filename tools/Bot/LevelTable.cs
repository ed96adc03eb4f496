namespace Lobbyhop.Bot;

/// <summary>
/// What designers tune levels and prices by: how players of one kind get through a hotel, with the upgrades that the
/// levels before have paid for.
/// </summary>
sealed class LevelTable(int hotel, float reaction)
{
    /// <summary>Enough to know what a level before the first printed one pays.</summary>
    const int RunsBefore = 4;

    public void Print(int from, int to, int runs)
    {
        using var workers = new Workers();
        var purse = new Purse(ShopOf(hotel));
        Console.WriteLine("level   wins  score/goal  left  missed  coins  lost by          buys before");
        for (int level = 1; level <= to; level++)
        {
            var bought = purse.Shop(level);
            var tasks = Enumerable.Range(1, level < from ? RunsBefore : runs).Select(seed => new LevelTask(hotel, level, reaction, seed, purse.Upgrades));
            var all = workers.Play(tasks);
            var won = all.FindAll(static r => r.Won);
            if (level >= from) Console.WriteLine(Line(level, all, won) + $"{string.Join(", ", bought.Select(static b => $"{b.configName} {b.level}")),-30} {purse.Coins,5}");
            // Whoever loses tries again until the level is won.
            purse.Earn((int)(won.Count > 0 ? won : all).Average(static r => r.Coins));
        }
    }

    static string Line(int level, List<LevelRun> all, List<LevelRun> won)
    {
        var reason = all.Where(static r => !r.Won).GroupBy(static r => r.Reason).MaxBy(static g => g.Count());
        return $"{level,5}  {100.0 * won.Count / all.Count,4:f0}%  {all.Average(static r => r.Score),5:f0}/{all[0].Goal,-5} {all.Average(static r => r.SecondsLeft),4:f0}" +
            $"  {all.Average(static r => r.Missed),6:f1}  {(won.Count > 0 ? won.Average(static r => r.Coins) : 0),5:f0}  {reason?.Key,-16} ";
    }

    static UpgradeConfig ShopOf(int hotel)
    {
        using var game = new BotGame(hotel, 1, new Dictionary<int, int>(), seed: 1);
        return UpgradeManager.GetUpgradeDatas(hotel)!;
    }
}
