/// <summary>A popup has closed by itself; the map looks at its buttons again.</summary>
public struct PopupClosedEvent;
