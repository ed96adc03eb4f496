/// <summary>The device's date has changed while the game was open.</summary>
public struct NewDayEvent;
