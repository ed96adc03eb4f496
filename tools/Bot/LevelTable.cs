namespace Lobbyhop.Bot;

/// <summary>What designers tune levels by.</summary>
static class LevelTable
{
    public static void Print(int hotel, int from, int to, int runs, Skill skill)
    {
        Console.WriteLine("level   wins  score/goal  left  missed  coins  lost by");
        for (int level = from; level <= to; level++)
        {
            var all = Enumerable.Range(1, runs).Select(seed => LevelRun.Play(hotel, level, skill, seed)).ToList();
            var reason = all.Where(r => !r.Won).GroupBy(r => r.Reason).MaxBy(g => g.Count());
            Console.WriteLine($"{level,5}  {all.Average(r => r.Won ? 100 : 0),4:f0}%  {all.Average(r => r.Score),5:f0}/{all[0].Goal,-5} {all.Average(r => r.SecondsLeft),4:f0}  {all.Average(r => r.Missed),6:f1}  {all.Average(r => r.Coins),5:f0}  {reason?.Key}");
        }
    }
}
