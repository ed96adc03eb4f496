namespace EventHalloween;

/// <summary>Candies in a level: at least the first number, less than the second.</summary>
public sealed class CandyPerLevel
{
    public int levelFrom, levelTo;
    public int minCandy, maxCandy;
}
