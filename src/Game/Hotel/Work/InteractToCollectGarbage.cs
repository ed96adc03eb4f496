/*
 * Puts a dirty room's garbage in the waiter's hand and cleans the room in the same step, without a
 * timer. He needs room in his hand first.
 */
using Lobbyhop.Host.Layouts;

namespace GamePlay;

/// <summary>Takes a room's garbage away, for the trash.</summary>
public sealed class InteractToCollectGarbage : RoomWork
{
    [Names("item")]
    public string itemTake = "";

    protected internal override void Work()
    {
        if (Room.status != ItemStatus.Dirty)
        {
            FindNothingToDo();
            return;
        }
        if (Waiter.CheckHandIsFull())
        {
            // The hint appears only if he already holds this garbage and its entry has a touchId
            // other than -1.
            if (Waiter.CheckHasItem(itemTake) && GamePlayConfig.Instance!.GetFoodInforByNameCode(itemTake) is { touchId: not -1 } garbage)
                TouchHelper.Instance?.ShowTouchId(garbage.touchId);
            Waiter.HandleHandFull();
            return;
        }
        Waiter.TakeItemByName(itemTake, canDrop: false, isBag: false, isTrash: true);
        Release(Waiter);
        Room.Clean();
    }
}
