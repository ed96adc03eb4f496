namespace LinkDot;

/// <summary>A tick of the level's clock.</summary>
/// <param name="time">Whole seconds since the level began, without its pauses.</param>
public readonly record struct TimerEvent(int time);
