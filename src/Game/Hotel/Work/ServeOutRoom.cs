namespace GamePlay;

/// <summary>Brings a guest who waits somewhere else than in a room what was ordered.</summary>
public sealed class ServeOutRoom : StaffItem
{
    public int positionId = -1;

    /// <summary>Where the waiter stands.</summary>
    public int servePostion = -1;

    /// <summary>The special guest at this position, not the first one of the queue.</summary>
    public bool findCusById;

    CustomerController? cusOrder;

    public override TargetItem Worker => TargetItem.MainChar;
    public override int PositionId => positionId;
    public override int StandAt => servePostion;
    protected override bool CanQueue => cusOrder is { } guest && guest.OrdersIn(nameCodeManagerCus);

    public override void OnTouchButton()
    {
        if (nameCodeManagerCus == "" || positionId == -1 || servePostion == -1)
        {
            Log.Error("missing configuration of component ServeOutRoom");
            return;
        }
        var guests = CustomerManager.Instance!;
        cusOrder = findCusById ? guests.GetSpecialCusInPos(nameCodeManagerCus, positionId) : guests.GetFirstCusInDic(nameCodeManagerCus);
        base.OnTouchButton();
    }

    protected internal override void Work()
    {
        Waiter.RemoveCachePositionWithId(positionId);
        if (cusOrder is not { } guest || !guest.OrdersIn(nameCodeManagerCus) || guest.GetPreviousFoodInfor() is not { } food)
        {
            Waiter.bubble.ShowBubbleHand();
            Waiter.HandleDontHaveItem();
            return;
        }
        if (HandOver(guest, food)) Release(Waiter);
    }
}
