namespace GamePlay;

/// <summary>What the running level remembers for others.</summary>
public static class GameSupport
{
    public static void Reset() { }
}
