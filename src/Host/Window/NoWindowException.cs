namespace Lobbyhop.Host.Window;

/// <summary>There is no desktop to open a window on. The message is for the player.</summary>
public sealed class NoWindowException(string? reason)
    : Exception($"The game cannot open its window: {reason ?? "there is no screen"}. It needs a desktop session with a screen.");
