/// <summary>
/// Any value above NONE makes UIFocusHelper show its hand.
/// </summary>
public enum UIFocusHandAnim { NONE = 0, CLICK = 1, DOUBLE_CLICK = 2 }
