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
        var next = Counters().Append((Item: "desk_in", Guest: arriving)).Append((Item: "desk_out", Guest: leaving))
            .Where(static w => w.Guest != null).OrderByDescending(static w => Wish.Impatience(w.Guest!)).FirstOrDefault();
        return next.Guest == null ? null : finger => finger.Tap(next.Item);
    }

    /// <summary>Where the receptionist serves guests on their way out.</summary>
    static IEnumerable<(string Item, CustomerController? Guest)> Counters() =>
        from counter in InteractItemManager.Instance!.listInteractItem.OfType<ServeInTime>()
        where counter.Worker == TargetItem.Receptionist && !Receptionist.IsContainPositon(counter.PositionId)
        let guest = Guests.GetFirstCusInDic(counter.nameCodeManagerCus)
        where guest?.currentFoodInfor != null && ItemFillUpData.Current(counter.itemFillDatas, counter.fillUpItemBy)?.GetHideItem(guest.currentFoodInfor.nameCode) != null
        select (counter.Node.Name, guest);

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
