namespace GamePlay;

/// <summary>Rules that all levels share.</summary>
public sealed class GeneralData
{
    /// <summary>How many taps a staff member remembers.</summary>
    public int maxCacheCharPosition = 4;

    // Coins for winning a level that forbids something.
    public int coinLvMissKey = 25;
    public int coinLvTrash = 25;
    public int coinLvMissOrder = 25;

    // Coins for each one collected, at a win.
    public int coinLike = 2;
    public int coinSmile = 4;
    public int coinMatchKey = 4;

    public UnlockData unlockLike = new();
    public UnlockData unlockSmile = new();
    public UnlockData unlockMatchKey = new();
    public UnlockData unlockCancelMove = new();
    public Dictionary<string, TimeConfig> configType = [];

    // Order bubbles, phase by phase.
    public string colorBgHappy = "61c920", colorFillHappy = "aaf979";
    public string colorBgSad = "f3c90c", colorFillSad = "fffd79";
    public string colorBgAngry = "e2553d", colorFillAngry = "eb8d7d";
    public string colorBgOut = "828da2", colorFillOut = "f3c90c";
}
