/// <summary>What the player did with the server's event popups.</summary>
public sealed class DataEventPopup() : DataItemBase("evt_popup");
