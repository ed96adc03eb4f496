namespace GamePlay;

/// <summary>
/// Where the waiter looks after guests who have just arrived, and parks the vehicle of those who have one. When the queue
/// that they go on to is full, they wait aside until somebody leaves it.
/// </summary>
public sealed class InteractToStorageMover : StaffItem
{
    public int positionId = -1;

    /// <summary>Where the waiter stands.</summary>
    public int servePostion = -1;

    /// <summary>The queue that must have room, and how many it takes.</summary>
    public string dicCusRequire = "";
    public int numCusInDicRequire;
    public string addToDicIfNotEnoughPosition = "";

    /// <summary>Where they wait aside, the next one first.</summary>
    public List<int> asidePositions = [];

    CustomerController? cusOrder;

    static CustomerManager Guests => CustomerManager.Instance!;

    public override TargetItem Worker => TargetItem.MainChar;
    public override int PositionId => positionId;
    public override int StandAt => servePostion;

    protected override void OnEnable()
    {
        base.OnEnable();
        this.Listen<CusRemoveFromDicEvent>(OnCusRemoveEvent);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        cusOrder = null;
    }

    public override void OnTouchButton()
    {
        if (nameCodeManagerCus == "" || positionId == -1 || servePostion == -1)
        {
            Log.Error("missing configuration of component InteractToStorageMover");
            return;
        }
        cusOrder = Guests.GetFirstCusInDic(nameCodeManagerCus);
        base.OnTouchButton();
    }

    protected internal override void Work()
    {
        Waiter.RemoveCachePositionWithId(positionId);
        var guest = cusOrder;
        cusOrder = null;
        if (guest == null || !guest.OrdersIn(nameCodeManagerCus) || guest.GetPreviousFoodInfor() is not { } order)
        {
            Waiter.HandleDontHaveItem();
            return;
        }
        guest.SetDefaultSpeed();
        guest.AddCoinServeFood(order);
        if (Guests.GetNumCusInDic(dicCusRequire) < numCusInDicRequire) guest.SetStatusServeDone(isShowHappy: true);
        else
        {
            guest.WaitAside(addToDicIfNotEnoughPosition);
            LineUpAside();
        }
        // Parking keeps him busy until he is back.
        if (guest.HasVehicle) guest.TransferMoverToMainChar();
        else Release(Waiter);
    }

    void OnCusRemoveEvent(CusRemoveFromDicEvent e)
    {
        if (e.dicName != dicCusRequire || Guests.GetFirstCusInDic(addToDicIfNotEnoughPosition) is not { } next) return;
        Guests.RemoveCustomerFromDicOrder(addToDicIfNotEnoughPosition, next);
        next.GetActionByOrder();
        LineUpAside();
    }

    void LineUpAside()
    {
        if (asidePositions.Count == 0) return;
        int place = 0;
        foreach (var guest in Guests.Queue(addToDicIfNotEnoughPosition))
            guest.WaitAt(asidePositions[Math.Min(place++, asidePositions.Count - 1)]);
    }
}
