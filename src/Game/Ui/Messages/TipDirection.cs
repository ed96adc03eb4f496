/// <summary>
/// TipText.Slide turns each into a unit vector; Left is its default.
/// </summary>
public enum TipDirection { Up, Down, Left, Right }
