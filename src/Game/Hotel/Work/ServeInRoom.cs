/*
 * Lets the waiter deliver to one room, either a bag or the food its guest ordered. Work looks at
 * the bag first, so when both are wanted one visit brings only the bag. Both deliveries end in
 * Finish, which takes the position out of the waiter's cache and frees him.
 */
namespace GamePlay;

/// <summary>Brings a guest in a room what was ordered, or the bag.</summary>
public sealed class ServeInRoom : StaffItem
{
    public InteractToMove? interactToMove;

    /// <summary>Where the waiter stands.</summary>
    public int servePostion;
    public BagOrderItem? bagOrder;

    InteractToMove Room => interactToMove ??= Get<InteractToMove>()!;
    bool WantsBag => bagOrder is { } bag && bag.HasOrder();
    CustomerController? Guest => CustomerManager.Instance!.GetCusInRoomId(nameCodeManagerCus, PositionId);

    public override TargetItem Worker => TargetItem.MainChar;
    public override int StandAt => servePostion;
    protected override bool CanQueue => WantsBag || Room.status == ItemStatus.Order;
    /// <summary>
    /// Wider than CanQueue by CheckIn: if the room goes from Order to CheckIn after the tap, the
    /// waiter still comes and ends in the last branch of Work.
    /// </summary>
    protected internal override bool CanStart => WantsBag || Room.status is ItemStatus.Order or ItemStatus.CheckIn;

    protected internal override void Work()
    {
        if (WantsBag) BringBag(bagOrder!);
        else if (Room.status == ItemStatus.Order && Guest is { } guest && guest.GetPreviousFoodInfor() is { } food)
        {
            if (HandOver(guest, food)) Finish();
        }
        else
        {
            // Only a missing guest is logged. A guest without a previous food also lands in this
            // branch, but silently.
            if (Room.status == ItemStatus.Order && Guest == null) Log.Error("cus null in serve in room");
            // The guest has lost patience on the way.
            Waiter.bubble.ShowBubbleHand();
            Waiter.HandleDontHaveItem();
        }
    }

    void BringBag(BagOrderItem bag)
    {
        string name = bag.bagName;
        if (!Waiter.CheckHasItem(name))
        {
            Waiter.bubble.ShowBubbleFoodByImage(name);
            Waiter.HandleDontHaveItem();
            if (bag.touchHelpId != -1) TouchHelper.Instance?.ShowTouchId(bag.touchHelpId);
            return;
        }
        // With a guest present, his status moves on. With nobody there, the order is closed on the
        // bag itself. Payment and emptying the hand follow in both cases.
        if (Guest is { } guest)
        {
            bag.HideOrder();
            guest.SetStatusFirstGoRoom();
        }
        else bag.SetStatusOrderDone();
        // Once the level no longer counts, the coins are left out, but the bag still leaves the
        // hand and the waiter is freed.
        if (GamePlayManager.StillCounts)
        {
            GamePlayManager.Instance!.AddCoin(APIManager.GetPriceServeBag());
            AudioManager.Instance.PlayAudio(AudioConstant.Collect_Coin);
            EffectManager.Instance?.CreatAnim(EffectType.AddCoin, bag.rootAnim.WorldPosition, APIManager.GetPriceServeBag());
        }
        Waiter.RemoveHandItem(name, resetDrop: true);
        Finish();
    }

    void Finish()
    {
        Waiter.RemoveCachePositionWithId(PositionId);
        Release(Waiter);
    }
}
