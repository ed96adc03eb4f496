namespace EventWT;

/// <summary>The world tour's stages.</summary>
public static class EventManagers
{
    public static void LevelUp() { }
}
