namespace GamePlay;

/// <summary>The looks of a room. "enable" and "full" are marks over it, shown while a guest waits to be sent to one.</summary>
public static class RoomAnim
{
    public const string Idle = "idle";
    public const string Enable = "enable";
    public const string CheckedIn = "checkedin";
    public const string Full = "full";
    public const string Dirty = "dirty";
    public const string None = "none";
}
