namespace EventTulip;

/// <summary>The tulip event's stages.</summary>
public static class APIManager
{
    /// <summary>Seconds until the event is over; 0 when there is none.</summary>
    public static int GetTimeRemainEvent() => 0;
    public static int GetCurrentLevel() => 0;
    public static void LevelUp() { }
    public static void ResetLevel() { }

    /// <summary>None while there is no event.</summary>
    public static StageData? GetCurrentStageData() => null;
}
