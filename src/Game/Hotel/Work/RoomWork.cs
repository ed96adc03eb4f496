/*
 * Common base of the waiter's jobs in a room, steered by the status of its InteractToMove. A tap
 * is queued only while that status equals ownerStatus, but a queued job may also start in a Free
 * room, so Work in a subclass has to cope with that.
 */
namespace GamePlay;

/// <summary>What the waiter does in a dirty room.</summary>
public abstract class RoomWork : StaffItem
{
    public ItemStatus ownerStatus = ItemStatus.Dirty;
    public InteractToMove? interactToMove;

    protected InteractToMove Room => interactToMove ??= Get<InteractToMove>()!;
    public override TargetItem Worker => TargetItem.MainChar;
    protected override bool CanQueue => Room.status == ownerStatus;

    /// <summary>Also a room that was cleaned meanwhile, to find that out.</summary>
    protected internal override bool CanStart => Room.status == ownerStatus || Room.status == ItemStatus.Free;

    protected override void OnEnable()
    {
        base.OnEnable();
        this.Listen(GamePlayManager.onUsingGenie, OnUsingGenie);
    }

    protected virtual void OnUsingGenie()
    {
        // Tests for Dirty itself, whatever ownerStatus is set to.
        if (Room.status == ItemStatus.Dirty) Room.Clean();
    }

    protected void FindNothingToDo()
    {
        Waiter.bubble.ShowBubbleHand();
        Waiter.RemoveCachePositionWithId(PositionId);
        Waiter.HandleDontHaveItem();
    }
}
