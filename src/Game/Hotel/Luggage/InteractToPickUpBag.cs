/*
 * Moves one bag from the shelf into the waiter's hands, using ShelfController.Instance when no
 * shelf is set.
 */
namespace GamePlay;

/// <summary>Gives the waiter the first bag that waits on the shelf.</summary>
public sealed class InteractToPickUpBag : StaffItem
{
    public ShelfController? shelf;
    public TargetItem target = TargetItem.MainChar;
    public int positionId;

    public override TargetItem Worker => target;
    public override int PositionId => positionId;

    protected internal override void Work()
    {
        // Hands are checked first: CheckAndTakeItem already removes the bag from the shelf, so it
        // would be lost if they were full.
        if (Waiter.CheckHandIsFull()) Waiter.HandleHandFull();
        else if ((shelf ?? ShelfController.Instance)?.CheckAndTakeItem() is not { } bag) Waiter.HandleDontHaveItem();
        else
        {
            Waiter.TakeItemByName(bag, canDrop: false, isBag: true, isTrash: false);
            Release(Waiter);
        }
    }
}
