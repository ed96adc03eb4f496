/// <summary>The developer panel.</summary>
public static class CheatManager
{
    public static bool IsEnableCheat() => false;
}
