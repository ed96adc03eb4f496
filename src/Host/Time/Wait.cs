namespace Lobbyhop.Host;

/// <summary>What a routine yields: the condition it waits for.</summary>
public readonly struct Wait
{
    internal enum Kind { Frame, Game, Real, EndOfFrame, Until }

    internal readonly Kind What;
    internal readonly double Time;
    internal readonly Func<bool>? Condition;

    Wait(Kind what, double time = 0, Func<bool>? condition = null)
    {
        What = what;
        Time = time;
        Condition = condition;
    }

    public static Wait Frame => new(Kind.Frame);

    /// <summary>After everything else in this frame, its drawing included.</summary>
    public static Wait EndOfFrame => new(Kind.EndOfFrame);
    public static Wait Seconds(float seconds) => new(Kind.Game, seconds);
    public static Wait RealSeconds(float seconds) => new(Kind.Real, seconds);
    public static Wait Until(Func<bool> condition) => new(Kind.Until, condition: condition);
}
