namespace GamePlay;

/// <summary>Finds what stands at a position, and starts the staff's work on it.</summary>
public sealed class InteractItemManager : SingletonOnce<InteractItemManager>
{
    /// <summary>One for each thing that can be tapped, and its position at the same place of the other list.</summary>
    public List<InteractItemBase> listInteractItem = [];
    public List<int> listPosInteractId = [];

    IEnumerable<InteractToMove> Rooms => GamePlayConfig.Instance is not { } config ? []
        : listInteractItem.Where(i => config.listRoom.Exists(r => r.roomName == i.Node.Name)).Select(static i => i.Get<InteractToMove>())
            .OfType<InteractToMove>();

    /// <summary>Rooms that this level has.</summary>
    public IEnumerable<InteractToMove> OpenRooms => Rooms.Where(static r => r.Node.Scale != Vector2.Zero);

    IEnumerable<InteractItemBase> ItemsAt(int posId) =>
        listPosInteractId.IndexOf(posId) is var place and >= 0 ? listInteractItem[place].Node.GetAll<InteractItemBase>().ToArray() : [];

    /// <summary>One walk, then all works of the thing that make sense. A job that nobody can do must not hold up the others.</summary>
    public void StartJob(int posId, TargetItem worker, StaffController staff)
    {
        var works = WorksAt(posId, worker).Where(static w => w.CanStart).ToArray();
        if (works.Length == 0)
        {
            staff.RemoveCachePosition();
            staff.status = CharacterStatus.Free;
            return;
        }
        staff.MoveCharacter(works[0].StandAt, () =>
        {
            foreach (var work in works) work.Work();
        });
    }

    IEnumerable<StaffItem> WorksAt(int posId, TargetItem worker) => ItemsAt(posId).OfType<StaffItem>().Where(w => w.Worker == worker);

    /// <summary>A tutorial's press, which no filter holds back.</summary>
    public void Press(int posId, TargetItem worker)
    {
        foreach (var work in WorksAt(posId, worker).ToArray()) work.OnTouchButton();
    }

    /// <summary>A tutorial's press on a desk or a room.</summary>
    public void GetActionCusByPosId(int posId)
    {
        foreach (var item in ItemsAt(posId))
            if (item is InteractItemCounter or InteractToMove) item.OnTouchButton();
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

    public List<int> GetListRoomDirty() =>
        OpenRooms.Where(static r => r.status == ItemStatus.Dirty).Select(static r => r.GetPosId()).ToList();

    public InteractToMove? GetItemWithPosIdAndNameCode(string nameCode, int posId) =>
        Rooms.FirstOrDefault(r => r.Node.Name == nameCode && r.GetPosId() == posId);
}
