namespace Lobbyhop.Bot;

/// <summary>Looks at the hotel and taps what seems most pressing.</summary>
public sealed class Player(BotGame game, Skill skill)
{
    float rest;

    PlayerController Waiter => PlayerController.Instance!;
    ReceptionistController Receptionist => ReceptionistController.Instance!;
    CustomerManager Guests => CustomerManager.Instance!;

    /// <summary>Once a frame.</summary>
    public void Think()
    {
        rest -= BotGame.Step;
        if (rest > 0 || Choose() is not { } item) return;
        game.Tap(item);
        // Nobody is a clockwork.
        rest = skill.Reaction * (.75f + .5f * (float)game.Stage.Random.NextDouble());
    }

    string? Choose() => AtTheDesk() ?? ForTheWaiter();

    string? AtTheDesk()
    {
        var rooms = Rooms();
        if (Guests.GetFirstCusCheckIn("CheckIn") != null && rooms.Find(r => r.GetCurrentAnim() == RoomAnim.Enable) is { } free)
            return BestFor(Guests.GetFirstCusCheckIn("CheckIn")!, rooms, free).Node.Name;
        if (Receptionist.GetNumPositon() > 0 || Receptionist.status != CharacterStatus.Free) return null;
        if (Guests.GetFirstCusCheckOut("CheckOut") != null) return "desk_out";
        return Guests.GetFirstCusCheckIn("CheckIn") != null && rooms.Exists(r => r.status == ItemStatus.Free) ? "desk_in" : null;
    }

    static InteractToMove BestFor(CustomerController guest, List<InteractToMove> rooms, InteractToMove any) =>
        rooms.Find(r => r.GetCurrentAnim() == RoomAnim.Enable && GamePlayConfig.Instance!.GetRoomNameCodeOrder(r.Node.Name) == guest.currentFoodInfor?.nameCode) ?? any;

    string? ForTheWaiter()
    {
        if (Waiter.GetNumPositon() >= skill.Ahead) return null;
        var hands = Waiter.listHand.Where(h => h.isTake).Select(h => h.itemName).ToList();
        foreach (var (room, wish) in Wishes())
        {
            int position = room.GetPosId();
            if (Waiter.IsContainPositon(position)) hands.Remove(wish);
            else if (hands.Remove(wish)) return room.Node.Name;
            else if (SourceOf(wish) is { } source && !IsQueued(source) && hands.Count < 2) return source;
        }
        return null;
    }

    /// <summary>Orders before dirt, unless nobody could get a room.</summary>
    IEnumerable<(InteractToMove Room, string Wish)> Wishes()
    {
        var rooms = Rooms();
        bool full = !rooms.Exists(r => r.status == ItemStatus.Free);
        var orders = rooms.Where(r => r.status == ItemStatus.Order)
            .Select(r => (Room: r, Guest: Guests.GetCusInRoomId("InRoom", r.GetPosId())))
            .Where(o => o.Guest?.currentFoodInfor != null)
            .OrderByDescending(o => o.Guest!.bubble.status)
            .Select(o => (o.Room, o.Guest!.currentFoodInfor!.nameCode));
        var dirty = rooms.Where(r => r.status == ItemStatus.Dirty).Select(r => (r, "broom"));
        return full ? dirty.Concat(orders) : orders.Concat(dirty);
    }

    List<InteractToMove> Rooms() => InteractItemManager.Instance!.OpenRooms.ToList();

    /// <summary>Where a thing is had: the station that gives it.</summary>
    static string? SourceOf(string item) => InteractItemManager.Instance!.listInteractItem.Find(i => i switch
    {
        InteractToDo make => make.data.itemTake == item,
        InteractToPickUp take => take.data.pickItemCode == item,
        _ => false,
    })?.Node.Name;

    bool IsQueued(string item) => game.Level.objGamePlay!.Find(item)!.Get<ResourceFile>() is { } thing && Waiter.IsContainPositon(thing.positionId);
}
