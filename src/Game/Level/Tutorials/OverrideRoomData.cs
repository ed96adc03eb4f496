namespace GamePlay;

/// <summary>A room that a step wants in a certain state.</summary>
public sealed class OverrideRoomData
{
    public RoomInfor roomInfor = new();

    /// <summary>Empty: it looks as before.</summary>
    public string roomAnim = "";
    public ItemStatus roomStatus = ItemStatus.Free;
}
