namespace EventWT;

/// <summary>The world tour's stages.</summary>
public static class EventManagers
{
    /// <summary>Seconds until the event is over; 0 when there is none.</summary>
    public static int GetTimeRemainEvent() => 0;
    public static void LevelUp() { }
}
