/*
 * Moves one product from this station into the waiter's hands within a single Work call, with no
 * timer. A full hand is refused first, because the stock test further down already takes a product
 * away and may run only when the hand can receive it. After a successful pick-up the waiter is
 * freed, and changeState is set to work last.
 */
namespace GamePlay;

/// <summary>Gives the waiter something that is ready.</summary>
public sealed class InteractToPickUp : StaffItem
{
    public InteractToPickData data = new();

    /// <summary>Makes the next one when one is taken.</summary>
    public CreateOtherItemWhenChangeState? changeState;
    public bool focusRoomDirtyWhileHandFull;

    public override TargetItem Worker => data.target;

    protected override void OnEnable()
    {
        changeState ??= Get<CreateOtherItemWhenChangeState>();
        base.OnEnable();
    }

    protected internal override void Work()
    {
        if (Waiter.CheckHandIsFull())
        {
            if (focusRoomDirtyWhileHandFull && Waiter.CheckHasItem(data.pickItemCode))
                TouchHelper.Instance?.ShowTouchListId(InteractItemManager.Instance!.GetListRoomDirty());
            Waiter.HandleHandFull();
            return;
        }
        var food = GamePlayConfig.Instance!.GetFoodInforByNameCode(data.pickItemCode);
        if (food == null) Log.Error("HandlePickUp : no such item");
        // An unknown item fails here before the stock is touched. Otherwise checkChildCountActive
        // decides whether stock matters at all, and TakeOne hides the product as part of the test.
        if (food == null || data.checkChildCountActive && !new ProductSlots(Node).TakeOne())
        {
            Waiter.bubble.ShowBubbleMachine();
            if (data.touchHelperId != -1) TouchHelper.Instance?.ShowTouchId(data.touchHelperId);
            Waiter.HandleDontHaveItem();
            return;
        }
        Waiter.TakeItemToHand(food);
        Release(Waiter);
        changeState?.DoWorking();
    }
}
