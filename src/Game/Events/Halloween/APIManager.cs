namespace EventHalloween;

/// <summary>The candy event, as levels and map know it.</summary>
public static class APIManager
{
    /// <summary>Seconds until it ends; 0 while there is none.</summary>
    public static int GetTimeRemainEvent() => 0;
    public static int GetNumCandyInlevel(int level) => 0;
    public static int CountCandyInLevel() => 0;
    public static void OnResetLevel() { }
}
