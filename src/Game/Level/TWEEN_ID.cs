namespace GamePlay;

/// <summary>Groups of delayed calls that wait together.</summary>
public static class TWEEN_ID
{
    public const int GAMEPLAY = 1000;
    public const int USING_ROCKET = 1001;
}
