namespace Lobbyhop.Bot;

/// <summary>Something that a room needs: what was ordered there, or a tool for cleaning it.</summary>
/// <param name="Urgency">The highest goes first.</param>
sealed record Wish(InteractToMove Room, string Item, int Urgency)
{
    /// <summary>Guests who frown come first, then rooms that somebody waits for.</summary>
    public static List<Wish> All()
    {
        var (guests, rooms) = (CustomerManager.Instance!, InteractItemManager.Instance!.OpenRooms.ToList());
        bool needsRoom = guests.GetNumCusInDic("CheckIn") > 0 && !rooms.Exists(static r => r.status == ItemStatus.Free);
        var wishes = new List<Wish>();
        foreach (var room in rooms)
        {
            if (room.status == ItemStatus.Dirty) wishes.Add(new(room, room.Get<InteractToCleanRoom>()!.handRequireItem, needsRoom ? 2 : 0));
            if (room.status == ItemStatus.Order && guests.GetCusInRoomId("InRoom", room.GetPosId()) is { currentFoodInfor: { } food } guest)
                wishes.Add(new(room, food.nameCode, guest.bubble.status switch { BubbleStatus.Angry => 4, BubbleStatus.Sad => 3, _ => 1 }));
        }
        return [.. wishes.OrderByDescending(static w => w.Urgency)];
    }
}
