namespace Lobbyhop.Bot;

/// <summary>What the receptionist should do: whoever is least patient comes first.</summary>
sealed class DeskPlan
{
    static ReceptionistController Receptionist => ReceptionistController.Instance!;
    static CustomerManager Guests => CustomerManager.Instance!;
    static IEnumerable<InteractToMove> Rooms => InteractItemManager.Instance!.OpenRooms;

    public Action<Finger>? Next()
    {
        var (arriving, leaving) = (Guests.GetFirstCusCheckIn("CheckIn"), Guests.GetFirstCusCheckOut("CheckOut"));
        if (arriving != null && RoomFor(arriving) is { } room) return finger => finger.Tap(room.Node.Name);
        if (leaving != null && Receptionist.IsContainPositon(PositionOf("desk_out"))) leaving = null;
        if (arriving != null && (Receptionist.IsContainPositon(PositionOf("desk_in")) || MarksAreUp || !Rooms.Any(static r => r.status == ItemStatus.Free))) arriving = null;
        if (arriving == null && leaving == null) return null;
        string item = leaving == null || arriving != null && arriving.bubble.status >= leaving.bubble.status ? "desk_in" : "desk_out";
        return finger => finger.Tap(item);
    }

    static bool MarksAreUp => InteractItemManager.Instance!.CheckHasRoomEnable();

    /// <summary>The one that the guest asked for, else any; where wishes are counted, a patient guest can wait for it.</summary>
    static InteractToMove? RoomFor(CustomerController guest)
    {
        var free = Rooms.Where(static r => r.GetCurrentAnim() == RoomAnim.Enable).ToList();
        var wished = free.Find(r => GamePlayConfig.Instance!.GetRoomNameCodeOrder(r.Node.Name) == guest.currentFoodInfor?.nameCode);
        bool waits = GamePlayManager.Instance!.currentLevelData.match_keys > 0 && guest.bubble.status == BubbleStatus.Happy;
        return wished ?? (waits ? null : free.FirstOrDefault());
    }

    static int PositionOf(string item) =>
        InteractItemManager.Instance!.listInteractItem.Find(i => i.Node.Name == item)?.Get<DeskPoint>()?.positionId ?? -1;
}
