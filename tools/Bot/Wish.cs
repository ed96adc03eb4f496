namespace Lobbyhop.Bot;

/// <summary>Something that has to be brought somewhere: what was ordered, a tool for cleaning, garbage, or stock for a counter.</summary>
/// <param name="Urgency">The highest goes first: from 0 for what can wait over 1, where guests begin to frown, to 3.</param>
sealed record Wish(Node Place, int Position, string Item, float Urgency)
{
    /// <summary>Of work without which nobody gets a room or a drink: only guests who frown come first.</summary>
    const float Pressing = 1;

    static List<InteractItemBase> Things => InteractItemManager.Instance!.listInteractItem;

    /// <summary>As a bubble shows it: a whole number for each mood that is over, and how much of this one is.</summary>
    public static float Impatience(CustomerController guest) => (int)guest.bubble.status + guest.bubble.imgProcess.Fill;

    public static List<Wish> All() =>
        [.. Orders().Concat(Cleaning()).Concat(Garbage()).Concat(Stock()).OrderByDescending(static w => w.Urgency)];

    static IEnumerable<Wish> Orders() =>
        from room in InteractItemManager.Instance!.OpenRooms
        where room.status == ItemStatus.Order
        let guest = CustomerManager.Instance!.GetCusInRoomId("InRoom", room.GetPosId())
        let order = guest?.currentFoodInfor
        where order != null
        select new Wish(room.Node, room.GetPosId(), order.nameCode, Impatience(guest));

    static IEnumerable<Wish> Cleaning() =>
        from room in DirtyRooms()
        let work = room.Get<InteractToCleanRoom>()
        where work != null
        select new Wish(room.Node, room.GetPosId(), work.handRequireItem, HurryForRooms);

    /// <summary>What lies in rooms or fills a hand wants to get into the trash.</summary>
    static IEnumerable<Wish> Garbage()
    {
        if (Things.OfType<InteractToTrash>().FirstOrDefault() is not { } trash) return [];
        int carried = PlayerController.Instance!.listHand.Count(h => h.isTake && h.itemName == trash.handRequireItem);
        var wish = new Wish(trash.Node, trash.PositionId, trash.handRequireItem, HurryForRooms);
        return Enumerable.Repeat(wish with { Urgency = .5f }, carried)
            .Concat(DirtyRooms().Where(static r => r.Get<InteractToCollectGarbage>() != null).Select(_ => wish));
    }

    /// <summary>Before a counter runs dry.</summary>
    static IEnumerable<Wish> Stock() =>
        from tank in Things.OfType<InteractToFillUp>()
        where tank.Node.Scale != Vector2.Zero
        let stock = ItemFillUpData.Current(tank.itemFillDatas, tank.fillUpItemBy)
        where stock != null
        let units = stock.datas.SelectMany(static d => d.listObject).ToList()
        let left = units.Count(static u => u.Active)
        where left < units.Count
        select new Wish(tank.Node, tank.PositionId, tank.itemRequire, left == 0 ? Pressing : 0);

    static IEnumerable<InteractToMove> DirtyRooms() => InteractItemManager.Instance!.OpenRooms.Where(static r => r.status == ItemStatus.Dirty);

    static float HurryForRooms =>
        CustomerManager.Instance!.GetNumCusInDic("CheckIn") > 0 && !InteractItemManager.Instance!.OpenRooms.Any(static r => r.status == ItemStatus.Free) ? Pressing : 0;
}
