namespace Lobbyhop.Bot;

/// <summary>A place where the waiter gets something.</summary>
/// <param name="IsShelf">There is a stock, which may be empty.</param>
sealed record Source(Node Thing, int Position, string Item, bool IsShelf)
{
    static IEnumerable<Source> All => InteractItemManager.Instance!.listInteractItem.Where(static i => i.Node.Scale != Vector2.Zero).Select(static i => i switch
    {
        InteractToDo make => new Source(make.Node, make.PositionId, make.data.itemTake, false),
        InteractToPickUp take => new Source(take.Node, take.PositionId, take.data.pickItemCode, take.data.checkChildCountActive),
        _ => null,
    }).OfType<Source>();

    public static Source? At(int position) => All.FirstOrDefault(s => s.Position == position);

    /// <summary>Where a thing can be had now. Who is on the way to a shelf may take the last one.</summary>
    public static Source? Of(string item, List<int> jobs) => All.FirstOrDefault(s => s.Item == item && (!s.IsShelf || s.HasStock && !jobs.Contains(s.Position)));

    bool HasStock => Thing.Children.SkipLast(1).Any(static c => c.Active);
}
