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

    /// <summary>Called every second while the window is minimised. If it returns a text, the window flashes with that title.</summary>
    public Func<string?>? Remind { get; init; }
}
