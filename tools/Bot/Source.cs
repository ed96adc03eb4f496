using static Lobbyhop.Bot.HotelView;

namespace Lobbyhop.Bot;

/// <summary>A place where the waiter gets something.</summary>
/// <param name="Stock">How often it can be had now.</param>
/// <param name="Needs">What he has to bring for it, or null.</param>
sealed record Source(InteractItemBase Thing, int Position, string Item, int Stock = int.MaxValue, string? Needs = null)
{
    public static List<Source> All() => [.. Things<InteractItemBase>().SelectMany(At)];

    static IEnumerable<Source> At(InteractItemBase thing) => thing switch
    {
        InteractToDo make => [new(make, make.PositionId, make.data.itemTake)],
        InteractToPickUp { data.checkChildCountActive: true } tray =>
            [new(tray, tray.PositionId, tray.data.pickItemCode, StockOf(tray.Node))],
        InteractToPickUp take => [new(take, take.PositionId, take.data.pickItemCode)],
        InteractToPickUpBag shelf =>
            [new(shelf, shelf.PositionId, Wish.Bag, ShelfController.Instance!.listItem.Count(static b => b.Node.Active))],
        InteractToChangeItemInTime oven => oven.dataList.Select(c => new Source(oven, oven.PositionId, c.itemTake, Needs: c.itemRequire)),
        InteractToMove room when room.Get<InteractToCollectGarbage>() is { } work =>
            [new(room, room.GetPosId(), work.itemTake, room.status == ItemStatus.Dirty ? 1 : 0)],
        _ => [],
    };
}
