/// <summary>A hole in the darkness: there are three round ones and three with corners.</summary>
public enum UIFocusType { Circle1 = 0, Circle2 = 1, Circle3 = 2, Rect1 = 3, Rect2 = 4, Rect3 = 5 }
