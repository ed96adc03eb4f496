/// <summary>What the check box of a server popup stores.</summary>
public enum EVENT_POPUP_SETTING { NONE = 0, DONT_SHOW = 1, DONT_SHOW_TODAY = 2 }
