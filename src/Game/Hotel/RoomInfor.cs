using Lobbyhop.Host.Layouts;

namespace GamePlay;

public sealed class RoomInfor
{
    /// <summary>The name of the room's object and of its upgrades.</summary>
    [Names("upgrade")]
    public string roomName = "";

    /// <summary>The wish at check-in that this room fulfils.</summary>
    public string nameCodeOrder = "";

    /// <summary>-1: no room.</summary>
    public int roomPositionId = -1;
}
