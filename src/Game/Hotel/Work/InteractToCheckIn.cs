/*
 * Work makes the first guest to check in talk and marks the rooms as free or full. The guest gets
 * no room here: that happens when a room is tapped.
 */
namespace GamePlay;

/// <summary>Asks the first guest in, and shows which rooms are free.</summary>
public sealed class InteractToCheckIn : DeskPoint
{
    const float NoRoomSeconds = 1;

    protected internal override void Work()
    {
        if (CustomerManager.Instance!.GetFirstCusCheckIn(nameCodeManagerCus) is not { } guest)
        {
            Receptionist.HandleDontHaveItem();
            return;
        }
        var items = InteractItemManager.Instance!;
        // Read before the next call marks the rooms, so the free ones are pointed out only when
        // the marks were already showing.
        bool shown = items.CheckHasRoomEnable();
        var free = items.ShowRoomStatusNew();
        guest.SetMixAnimation(CustomerController.TalkTrack, CustomerAnim.Talk, true);
        Release(Receptionist);
        if (free.Count > 0)
        {
            if (shown) TouchHelper.Instance?.ShowTouchListId(free);
            Receptionist.SetAnimTalkWithCus();
        }
        else
        {
            TouchHelper.Instance?.ShowTouchListId(items.GetListRoomDirty());
            Receptionist.bubble.ShowBubbleDontHaveRoom(NoRoomSeconds);
            Receptionist.HandleDontHaveItem();
        }
        FaceGuests();
    }
}
