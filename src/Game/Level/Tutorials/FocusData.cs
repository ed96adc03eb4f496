namespace GamePlay;

/// <summary>A hole in the darkness, and what a tap on it does.</summary>
public sealed class FocusData
{
    /// <summary>The code of a <see cref="GetWorldPos"/>. Its size is how far the hole reaches from its middle.</summary>
    public string focusByName = "";
    public ActionFocus action;

    /// <summary>For <see cref="ActionFocus.ActionByItem"/>: whose work, and where.</summary>
    public TargetItem target = TargetItem.None;
    public int posId;
    public UIFocusType handType;
    public UIFocusHandAnim handAnim = UIFocusHandAnim.CLICK;
    public UIFocusHandDirection handDirection;
    public bool isShowImage = true;
}
