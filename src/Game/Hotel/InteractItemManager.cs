namespace GamePlay;

/// <summary>Finds what stands at a position, and starts the staff's work on it.</summary>
public sealed class InteractItemManager : SingletonOnce<InteractItemManager>
{
    /// <summary>One for each thing that can be tapped, and its position at the same place of the other list.</summary>
    public List<InteractItemBase> listInteractItem = [];
    public List<int> listPosInteractId = [];

    IEnumerable<InteractToMove> Rooms => GamePlayConfig.Instance is not { } config ? []
        : listInteractItem.Where(i => config.listRoom.Exists(r => r.roomName == i.Node.Name)).Select(static i => i.Get<InteractToMove>()).OfType<InteractToMove>();

    /// <summary>Rooms that this level has.</summary>
    IEnumerable<InteractToMove> OpenRooms => Rooms.Where(static r => r.Node.Scale != Vector2.Zero);

    IEnumerable<InteractItemBase> ItemsAt(int posId) =>
        listPosInteractId.IndexOf(posId) is var place and >= 0 ? listInteractItem[place].Node.GetAll<InteractItemBase>().ToArray() : [];

    public void GetActionMainCharByPosId(int posId) => Start<IWaiterWork>(posId, PlayerController.Instance!, static w => w.HandleMainChar());
    public void GetActionReceptionByPosId(int posId) => Start<IReceptionWork>(posId, ReceptionistController.Instance!, static w => w.HandleReception());

    /// <summary>All works of the thing begin. One that nobody can do must not hold up the others in the queue.</summary>
    void Start<T>(int posId, StaffController staff, Action<T> begin) where T : class
    {
        var works = ItemsAt(posId).OfType<T>().ToArray();
        foreach (var work in works) begin(work);
        if (works.Length > 0) return;
        Log.Error($"Nothing at position {posId} can be done by {staff.Node.Name}.");
        staff.RemoveCachePosition();
        staff.status = CharacterStatus.Free;
    }

    // A tutorial's presses.
    public void GetActionMainCharByPosIdTut(int posId) => Press<IWaiterWork>(posId);
    public void GetActionReceptionByPosIdTut(int posId) => Press<IReceptionWork>(posId);

    public void GetActionCusByPosId(int posId)
    {
        foreach (var item in ItemsAt(posId))
            if (item is InteractItemCounter or InteractToMove) item.OnTouchButton();
    }

    void Press<T>(int posId)
    {
        foreach (var item in ItemsAt(posId))
            if (item is T) item.OnTouchButton();
    }

    /// <summary>Some room shows whether it is free.</summary>
    public bool CheckHasRoomEnable() => OpenRooms.Any(static r => r.CheckRoomIsSelected());

    /// <summary>Every room shows whether it is free; the positions of the free ones are returned.</summary>
    public List<int> ShowRoomStatusNew()
    {
        var rooms = OpenRooms.ToList();
        rooms.ForEach(static r => r.ShowStatusRoom());
        return rooms.FindAll(static r => r.status == ItemStatus.Free).ConvertAll(static r => r.GetPosId());
    }

    public void HideRoomStatus()
    {
        foreach (var room in OpenRooms) room.HideStatusRoom();
    }

    public List<int> GetListRoomDirty() => OpenRooms.Where(static r => r.status == ItemStatus.Dirty).Select(static r => r.GetPosId()).ToList();

    public InteractToMove? GetItemWithPosIdAndNameCode(string nameCode, int posId) =>
        Rooms.FirstOrDefault(r => r.Node.Name == nameCode && r.GetPosId() == posId);
}
