namespace Lobbyhop.Bot;

/// <summary>
/// What designers tune levels and prices by: how players of one kind get through a hotel, with the upgrades that the
/// levels before have paid for. A lesson, marked with *, should be won even by the worst run less one guest.
/// </summary>
sealed class LevelTable(int hotel, float reaction)
{
    /// <summary>Enough to know what a level before the first printed one pays.</summary>
    const int RunsBefore = 4;

    /// <param name="to">Null for the hotel's last level.</param>
    public void Print(int from, int? to, int runs)
    {
        var (purse, lessons, last) = Survey();
        using var workers = new Workers();
        var rates = new List<double>();
        Console.WriteLine("level   wins  score/goal  worst  guests  left  missed  coins  lost by            buys before");
        for (int level = 1; level <= (to ?? last); level++)
        {
            string bought = string.Join(", ", purse.Shop(level).Select(static b => $"{b.configName} {b.level}"));
            var seeds = Enumerable.Range(1, level < from ? RunsBefore : runs);
            var all = workers.Play(seeds.Select(seed => new LevelTask(hotel, level, reaction, seed, purse.Upgrades)));
            var won = all.FindAll(static r => r.Won);
            // Whoever loses tries again until the level is won.
            int coins = (int)(won.Count > 0 ? won : all).Average(static r => r.Coins);
            if (level >= from)
            {
                rates.Add(100.0 * won.Count / all.Count);
                string mark = lessons.Contains(level) ? "*" : " ";
                Console.Write($"{level,5}{mark} {rates[^1],4:f0}%  {Averages(all)}  {coins,5}  ");
                Console.WriteLine($"{LostBy(all),-18} {bought,-30} {purse.Coins,5}");
            }
            purse.Earn(coins);
        }
        Console.WriteLine($" mean  {rates.Average(),4:f0}%, lowest {rates.Min():f0}%");
    }

    static string Averages(List<LevelRun> all) =>
        $"{all.Average(static r => r.Score),5:f0}/{all[0].Goal,-5} {all.Min(static r => r.Score),5}  {all[0].Guests,6}"
        + $"  {all.Average(static r => r.SecondsLeft),4:f0}  {all.Average(static r => r.Missed),6:f1}";

    static GamePreviousState? LostBy(List<LevelRun> all) =>
        all.Where(static r => !r.Won).GroupBy(static r => r.Reason).MaxBy(static g => g.Count())?.Key;

    (Purse Purse, List<int> Lessons, int Last) Survey()
    {
        using var game = new BotGame(hotel, 1, new Dictionary<int, int>(), seed: 1);
        game.Level.SetUpLevel();
        var unlock = TableManager.Instance.tableGlobal.upgradeUnlock;
        var purse = new Purse(UpgradeManager.GetUpgradeDatas(hotel)!, unlock.hotel == hotel ? unlock.level : 1);
        var levels = JsonUtils.DeserializeObject<Dictionary<int, LevelData>>(HotelFiles.Read(hotel, "DataFile.json")!)!;
        return (purse, TutorialController.Instance!.tutConfigs.ConvertAll(static lesson => lesson.level), levels.Count);
    }
}
