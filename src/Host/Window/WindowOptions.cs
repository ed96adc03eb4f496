namespace Lobbyhop.Host.Window;

public sealed record WindowOptions
{
    public string Title { get; init; } = "";

    /// <summary>A picture in the content, like "brand/icon".</summary>
    public string? Icon { get; init; }

    /// <summary>The picture that fills the bars of a window with another shape than the game's.</summary>
    public string? Wallpaper { get; init; }

    /// <summary>Draws without the graphics card.</summary>
    public bool OnProcessor { get; init; }

    /// <summary>Suppresses focus events, so that a bot's game keeps running behind other windows.</summary>
    public bool IgnoreFocus { get; init; }

    /// <summary>Asked every second while the window is minimised. A text becomes the window's title and makes it flash.</summary>
    public Func<string?>? TakeReminder { get; init; }
}
