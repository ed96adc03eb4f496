/// <summary>A hole in the darkness, the ring around it, the hand that points there, and what taps do.</summary>
public sealed class FocusModel
{
    public UIFocusType type;

    /// <summary>In the interface's world.</summary>
    public Vector2 center;

    /// <summary>From the middle to the edges, in canvas units.</summary>
    public Vector2 size;

    /// <summary>Draws the ring. Only a hole with a ring can be tapped.</summary>
    public bool isShowImage;

    /// <summary>The ring is drawn once round instead of being there at once.</summary>
    public bool playCircleAnim = true;
    public UIFocusHandAnim handIndex;
    public UIFocusHandDirection handDirection;

    /// <summary>Seconds until the hole opens and taps count.</summary>
    public float delayCircleTime;
    public bool isCheckDoubleTap, isCheckHold;
    public Action? OnClickBackgroundCallback, OnClickFocusCallback, OnDoubleClickFocusCallback, OnHoldFinishCallback;

    /// <summary>Its delay is over.</summary>
    internal bool IsOpen;

    /// <summary>Moved while its delay ran, and so drawn already.</summary>
    internal bool ChangedOldPosAndSize;
}
