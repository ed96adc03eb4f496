using static Lobbyhop.Bot.HotelView;

namespace Lobbyhop.Bot;

/// <summary>Work for the waiter at some place.</summary>
/// <param name="Item">What he has to bring there, or null.</param>
/// <param name="Urgency">The highest goes first: from 0 for what can wait over 1, where guests begin to frown, to 3.</param>
sealed record Wish(InteractItemBase Place, int Position, string? Item, float Urgency)
{
    /// <summary>Of work without which nobody gets a room or a drink: only guests who frown come first.</summary>
    public const float Pressing = 1;

    /// <summary>Of work that blocks a hand, a room or the kerb.</summary>
    public const float Soon = .5f;

    public static string Bag => GamePlayConfig.Instance!.GetBagInfor()!.nameCode;

    static float HurryForRooms => Guests.GetNumCusInDic("CheckIn") > 0 && !HasFreeRoom ? Pressing : 0;
    static IEnumerable<InteractToMove> DirtyRooms => Rooms.Where(static r => r.status == ItemStatus.Dirty);

    public static IEnumerable<Wish> All() =>
        new[] { InRooms(), Outside(), AtCounters(), Bags(), Cleaning(), Garbage(), Stock(), Watering() }
            .SelectMany(static wishes => wishes)
            .OrderByDescending(static w => w.Urgency);

    static IEnumerable<Wish> InRooms() =>
        from room in Rooms
        where room.status == ItemStatus.Order
        let guest = Guests.GetCusInRoomId("InRoom", room.GetPosId())
        where guest?.currentFoodInfor != null
        select new Wish(room, room.GetPosId(), guest.currentFoodInfor!.nameCode, Impatience(guest.bubble));

    static IEnumerable<Wish> Outside() =>
        from seat in Things<ServeOutRoom>()
        let guest = seat.findCusById ? Guests.GetSpecialCusInPos(seat.nameCodeManagerCus, seat.positionId) : GuestAt(seat)
        where guest != null && guest.ReadyToSelect()
        select new Wish(seat, seat.PositionId, guest.currentFoodInfor!.nameCode, Impatience(guest.bubble));

    /// <summary>Guests whom he serves with empty hands.</summary>
    static IEnumerable<Wish> AtCounters() =>
        from counter in Things<StaffItem>()
        where counter is InteractToStorageMover or ServeInTime { target: TargetItem.MainChar }
        let guest = GuestAt(counter)
        where guest != null
        select new Wish(counter, counter.PositionId, null, Impatience(guest.bubble));

    static IEnumerable<Wish> Bags() =>
        from room in Rooms
        where room.bagOrder?.HasOrder() == true
        select new Wish(room, room.GetPosId(), Bag, Soon);

    static IEnumerable<Wish> Cleaning() =>
        from room in DirtyRooms
        let work = room.Get<InteractToCleanRoom>()
        where work != null
        select new Wish(room, room.GetPosId(), work.handRequireItem, HurryForRooms);

    /// <summary>What lies in rooms or fills a hand wants to get into the trash.</summary>
    static IEnumerable<Wish> Garbage()
    {
        if (Things<InteractToTrash>().FirstOrDefault() is not { } trash) return [];
        int carried = PlayerController.Instance!.listHand.Count(h => h.isTake && h.itemName == trash.handRequireItem);
        var wish = new Wish(trash, trash.PositionId, trash.handRequireItem, HurryForRooms);
        return Enumerable.Repeat(wish with { Urgency = Soon }, carried)
            .Concat(DirtyRooms.Where(static r => r.Get<InteractToCollectGarbage>() != null).Select(_ => wish));
    }

    /// <summary>Before a counter runs dry.</summary>
    static IEnumerable<Wish> Stock() =>
        from tank in Things<InteractToFillUp>()
        let stock = ItemFillUpData.Current(tank.itemFillDatas, tank.fillUpItemBy)
        where stock != null
        let units = stock.datas.SelectMany(static d => d.listObject).ToList()
        let left = units.Count(static u => u.Active)
        where left < units.Count
        select new Wish(tank, tank.PositionId, tank.itemRequire, left == 0 ? Pressing : 0);

    /// <summary>The pump is far, so he goes when several beds are sown or no flower is left.</summary>
    static IEnumerable<Wish> Watering() =>
        from pump in Things<InteractToStartPumps>()
        let sown = Count(pump.listFlower, FlowerStatus.Seeds)
        let grown = Count(pump.listFlower, FlowerStatus.Done)
        where sown > (grown == 0 ? 0 : 1)
        select new Wish(pump, pump.PositionId, null, grown > 0 ? 0 : Guests.GetNumCusInDic("Tulips") > 0 ? Pressing : Soon);
}
