namespace Lobbyhop.Host;

/// <summary>Drawing layers, back to front.</summary>
public enum Layer
{
    /// <summary>House and people. Things here are touched through a <see cref="Input.TouchBox"/> only.</summary>
    Default,
    /// <summary>Order bubbles and marks over people's heads.</summary>
    Bubble,
    /// <summary>Map screen, level bars, mini-games. From here up every enabled picture takes the touch, even an invisible one.</summary>
    Screen,
    LinkDot,
    /// <summary>Popups and the top bar.</summary>
    UILayer,
    Tutorial,
    UITop,
}
