/*
 * Serves the first guest of its queue directly from the tap. A guest who checks out pays and is
 * done; any other starts talking while the rooms show their status, and is given one by a later
 * tap on a room.
 */
namespace GamePlay;

/// <summary>A desk that acts on the tap itself, without anybody walking.</summary>
public sealed class InteractItemCounter : InteractItemBase
{
    const float NoRoomSeconds = 1.5f;

    public override void OnTouchButton()
    {
        // With nobody to serve, the tap is not even answered.
        if (CustomerManager.Instance!.GetFirstCusCheckInCheckOut(nameCodeManagerCus) is not { } guest) return;
        touchArea?.Answer();
        if (guest.status == CharacterStatus.CheckOut)
        {
            HandleCheckOutCustomer(guest);
            return;
        }
        guest.SetMixAnimation(CustomerController.TalkTrack, CustomerAnim.Talk, true);
        HandleCheckInCustomer();
    }

    static void HandleCheckOutCustomer(CustomerController guest)
    {
        guest.AddCoinCheckOut();
        guest.SetStatusServeDone(isShowHappy: true);
        guest.PlaySoundHappy();
    }

    /// <summary>Shows the free rooms, or that there is none.</summary>
    void HandleCheckInCustomer()
    {
        var items = InteractItemManager.Instance!;
        var receptionist = ReceptionistController.Instance!;
        // Asked before ShowRoomStatusNew marks the rooms. The free ones are thus pointed out only
        // if the marks were already there, as on a second tap.
        bool shown = items.CheckHasRoomEnable();
        var free = items.ShowRoomStatusNew();
        if (free.Count > 0)
        {
            if (shown) TouchHelper.Instance?.ShowTouchListId(free);
            receptionist.SetAnimTalkWithCus();
            return;
        }
        receptionist.bubble.ShowBubbleDontHaveRoom(NoRoomSeconds);
        receptionist.ShakeHead();
        // Dirty rooms are pointed out because cleaning one makes it free.
        TouchHelper.Instance?.ShowTouchListId(items.GetListRoomDirty());
    }
}
