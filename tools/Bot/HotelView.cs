namespace Lobbyhop.Bot;

/// <summary>What a player sees of the running level.</summary>
static class HotelView
{
    public static CustomerManager Guests => CustomerManager.Instance!;
    public static IEnumerable<InteractToMove> Rooms => InteractItemManager.Instance!.OpenRooms;
    public static bool HasFreeRoom => Rooms.Any(static r => r.status == ItemStatus.Free);

    /// <summary>The things of one kind that this level has.</summary>
    public static IEnumerable<T> Things<T>() where T : InteractItemBase =>
        InteractItemManager.Instance!.listInteractItem.OfType<T>().Where(static thing => thing.Node.Scale != Vector2.Zero);

    /// <summary>The first guest of a thing's queue while the order shows, else null.</summary>
    public static CustomerController? GuestAt(InteractItemBase thing) =>
        Guests.GetFirstCusInDic(thing.nameCodeManagerCus) is { } guest && guest.ReadyToSelect() ? guest : null;

    /// <summary>A whole number for each mood that is over, and how much of this one is.</summary>
    public static float Impatience(OrderBubble bubble) => (int)bubble.status + bubble.imgProcess.Fill;

    /// <summary>The positions of the job in progress and of those that wait, in this order.</summary>
    public static List<int> JobsOf(StaffController staff) =>
        staff is { status: CharacterStatus.Working, isRunning: false }
            ? [staff.startIndex + 1, .. staff.listCachePositionMove]
            : [.. staff.listCachePositionMove];

    /// <summary>The products on a tray, whose last child is no slot.</summary>
    public static int StockOf(Node tray) => tray.Children.SkipLast(1).Count(static slot => slot.Active);

    public static int Count(List<FlowerGrowthItem> beds, FlowerStatus status) => beds.Count(bed => bed.flowerStatus == status);
}
