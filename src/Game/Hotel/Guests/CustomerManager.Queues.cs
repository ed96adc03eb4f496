/*
 * Keeps the guests of each named queue in a list and answers who is in it. Guests add and remove
 * themselves; a removal tells those who remain, so that each can correct its own indexInDic, and
 * then fires an event. The Refresh methods work on list positions and are meant to be called while
 * the leaving guest is still in the list. The lookups return the match nearest the head, or null.
 */
namespace GamePlay;

// Named queues, each in the order of arrival. A queue that nobody has joined is empty.
public sealed partial class CustomerManager
{
    public Dictionary<string, List<CustomerController>> dicCusOrder { get; } = [];

    /// <summary>
    /// An unknown name gives an empty list and creates no entry, so callers need no check.
    /// </summary>
    internal IReadOnlyList<CustomerController> Queue(string name) => dicCusOrder.TryGetValue(name, out var queue) ? queue : [];

    public void AddCustomerToDicOrder(string dicName, CustomerController customer)
    {
        if (!dicCusOrder.TryGetValue(dicName, out var queue)) dicCusOrder[dicName] = queue = [];
        queue.Add(customer);
    }

    public void RemoveCustomerFromDicOrder(string dicName, CustomerController customer)
    {
        if (!dicCusOrder.TryGetValue(dicName, out var queue)) return;
        // Looked up in the list, because the guest may already have reset the own indexInDic to
        // -1.
        int place = queue.IndexOf(customer);
        if (place < 0) return;
        queue.RemoveAt(place);
        // Goes over a copy, since a List that changes during a foreach makes it throw.
        foreach (var other in queue.ToArray()) other.OnCusInDicRemove(dicName, place);
        EventManager.Fire(new CusRemoveFromDicEvent(dicName));
    }

    public int GetNumCusInDic(string dicName) => Queue(dicName).Count;

    /// <summary>Those behind a place walk up.</summary>
    public void RefreshPositionCusInDic(string dicName, int indexCusRemove)
    {
        foreach (var customer in Behind(dicName, indexCusRemove)) customer.RecheckPositionByCusRemove();
    }

    /// <summary>Those behind a place show their orders larger, or at last.</summary>
    public void RefreshBubbleCusInDic(string dicName, int indexBubbleHide)
    {
        foreach (var customer in Behind(dicName, indexBubbleHide)) customer.RecheckBubble(indexBubbleHide);
    }

    /// <summary>
    /// Place 0 in a queue of three gives the guests at 1 and 2. Without the test, -1, which means
    /// in no queue, would skip nothing and call up everybody.
    /// </summary>
    CustomerController[] Behind(string dicName, int place) => place < 0 ? [] : Queue(dicName).Skip(place + 1).ToArray();

    /// <summary>
    /// An order still to be shown counts like a visible one, so a guest does not overtake somebody
    /// ahead who is held back. Steps without positions have nobody ahead.
    /// </summary>
    public bool CheckHasBubbleShowBeforeInDic(FoodInfor foodInfor, string dicName, int currentIndex) =>
        foodInfor.listIdPostion.Count > 0 &&
        Queue(dicName).Any(c => c.indexInDic < currentIndex && (c.BubbleIsActive() || c.flagShowOrder));

    CustomerController? First(string dicName, Func<CustomerController, bool> fits) => Queue(dicName).FirstOrDefault(fits);

    public CustomerController? GetFirstCusInDic(string name) => First(name, static _ => true);
    public CustomerController? GetFirstCusOrderInDic(string name) => First(name, static c => c.ReadyToSelect());
    public CustomerController? GetFirstCusCheckIn(string name) =>
        First(name, static c => c.status == CharacterStatus.CheckIn && c.ReadyToSelect());
    public CustomerController? GetFirstCusCheckOut(string name) =>
        First(name, static c => c.status == CharacterStatus.CheckOut && c.ReadyToSelect());

    public CustomerController? GetFirstCusCheckInCheckOut(string name) =>
        First(name, static c => c.status is CharacterStatus.CheckIn or CharacterStatus.CheckOut && c.ReadyToSelect());

    /// <summary>
    /// Asks for the status alone, so the guest found need not be ready to be served.
    /// </summary>
    public CustomerController? GetFirstCusOrderWithStatus(string name, CharacterStatus status) => First(name, c => c.status == status);

    public CustomerController? GetCusInRoomId(string name, int roomId) =>
        First(name, c => c.status == CharacterStatus.InRoom && c.roomInfor.roomPositionId == roomId);

    public CustomerController? GetSpecialCusInPos(string name, int posId) =>
        First(name, c => c.IsSpecialCus() && c.startIndex + 1 == posId);
}
