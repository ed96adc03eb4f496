namespace GamePlay;

/// <summary>The door of a taken room. It stays open from the check-in until the guest has gone in.</summary>
public sealed class RoomDoor : Component
{
    public Node doorReserved = null!, doorClosed = null!;

    public void SetOpen(bool open)
    {
        doorReserved.Active = open;
        doorClosed.Active = !open;
    }
}
