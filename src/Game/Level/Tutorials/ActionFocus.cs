namespace GamePlay;

/// <summary>What a tap on a lesson's hole does.</summary>
public enum ActionFocus { None = 0, ActionByItem = 1, TrashHandRight = 2, UsingRocket = 3, UsingGenie = 4, CancelMove = 5 }
