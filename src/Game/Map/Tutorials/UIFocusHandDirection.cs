/// <summary>The side from which the hand points.</summary>
public enum UIFocusHandDirection { BOTTOM_RIGHT = 0, BOTTOM_LEFT = 1, TOP_LEFT = 2, TOP_RIGHT = 3 }
