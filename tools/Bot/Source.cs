namespace Lobbyhop.Bot;

/// <summary>A place where the waiter gets something.</summary>
/// <param name="HasMore">Where there is not always enough.</param>
sealed record Source(Node Thing, int Position, string Item, Func<bool>? HasMore = null)
{
    static IEnumerable<Source> All => InteractItemManager.Instance!.listInteractItem.Where(static i => i.Node.Scale != Vector2.Zero).Select(static i => i switch
    {
        InteractToDo make => new Source(make.Node, make.PositionId, make.data.itemTake),
        InteractToPickUp take => new Source(take.Node, take.PositionId, take.data.pickItemCode, take.data.checkChildCountActive ? () => HasStock(take.Node) : null),
        InteractToMove room when room.Get<InteractToCollectGarbage>() is { } work =>
            new Source(room.Node, room.GetPosId(), work.itemTake, () => room.status == ItemStatus.Dirty),
        _ => null,
    }).OfType<Source>();

    public static Source? At(int position) => All.FirstOrDefault(s => s.Position == position);

    /// <summary>Where a thing can be had now. Who is on the way to the last one will take it.</summary>
    public static Source? Of(string item, List<int> jobs) =>
        All.FirstOrDefault(s => s.Item == item && (s.HasMore == null || s.HasMore() && !jobs.Contains(s.Position)));

    static bool HasStock(Node shelf) => shelf.Children.SkipLast(1).Any(static c => c.Active);
}
