namespace GamePlay;

/// <summary>The timings of a level, in whole seconds. A range is drawn from its minimum up to below its maximum.</summary>
public sealed class TimeConfig
{
    /// <summary>Between two ordinary guests.</summary>
    public int timeInitCusMin = 2, timeInitCusMax = 2;

    /// <summary>Until a guest shows the next order.</summary>
    public int minTimeCallNextOrder = 1, maxTimeCallNextOrder = 3;
    public int timeCusSleepMin = 1, timeCusSleepMax = 3;
    public int timeInitCusSpecialMin = 5, timeInitCusSpecialMax = 10;

    /// <summary>After a missed music show.</summary>
    public int timeCallMusicShowMiss = 10;

    /// <summary>The patience of guests outside of their rooms.</summary>
    public TimeOrder? timeOrderRoom;

    /// <summary>The patience of guests who order from their rooms.</summary>
    public TimeOrder? timeOrderFood;
}
