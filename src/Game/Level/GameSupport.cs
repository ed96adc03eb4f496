namespace GamePlay;

/// <summary>What the running level remembers for the reports, and how its time is written.</summary>
public static class GameSupport
{
    sealed class Counts { public int SecondChances, Wands, Rockets; }

    static readonly PerStage<Counts> counts = new(static () => new());

    public static int countUsingNSC => counts.Value.SecondChances;
    public static int countUsingMagicWand => counts.Value.Wands;
    public static int countUsingMusicShow => counts.Value.Rockets;

    public static void CountUsingNSC() => counts.Value.SecondChances++;
    public static void CountUsingMagicWand() => counts.Value.Wands++;
    public static void CountUsingMusicShow() => counts.Value.Rockets++;
    public static void Reset() => counts.Reset();

    /// <summary>45, then 1:15.</summary>
    public static string GetTimeFormat(int seconds) => seconds < 60 ? $"{seconds}" : $"{seconds / 60}:{seconds % 60:00}";

    /// <summary>Hotel 1 has not been won yet.</summary>
    public static bool IsFirstTimePlay() => DataManager.Get().GetHotelLevel(1) == 0;
}
