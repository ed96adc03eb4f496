namespace EventTulip;

/// <summary>The tulip event's stages.</summary>
public static class APIManager
{
    public static void LevelUp() { }
    public static void ResetLevel() { }

    /// <summary>None while there is no event.</summary>
    public static StageData? GetCurrentStageData() => null;
}
