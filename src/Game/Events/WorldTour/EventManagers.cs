namespace EventWT;

/// <summary>The world tour's stages.</summary>
public static class EventManagers
{
    /// <summary>Seconds until the event is over; 0 when there is none.</summary>
    public static int GetTimeRemainEvent() => 0;
    public static int GetCurrentLevel() => 1;
    public static void LevelUp() { }
}
