/*
 * Plays a level by rule: Think waits out the reaction time, asks Choose for the most pressing
 * thing and taps it. Choose looks at the state of guests, rooms and staff afresh each time and
 * keeps no plan, so a task of several taps arises from several calls.
 */
using GamePlay;

namespace Lobbyhop.Tests;

/// <summary>Taps what makes sense, one thing at a time.</summary>
sealed class SensiblePlayer(HotelGame game, float reaction = .5f)
{
    float next;

    public void Think()
    {
        // Counts frames of a thirtieth of a second. The wait starts anew even if there is nothing
        // to tap.
        if ((next -= 1 / 30f) > 0) return;
        next = reaction;
        if (Choose() is not { } item) return;
        // Guests who have lost patience leave things in the hands.
        if (item is "juice_machine" or "snack_table" or "closet" && PlayerController.Instance!.CheckHandIsFull())
            HandUiController.Instance!.OnClickBtnHandLeft();
        game.Tap(item);
    }

    string? Choose()
    {
        var waiter = PlayerController.Instance!;
        var receptionist = ReceptionistController.Instance!;
        var rooms = InteractItemManager.Instance!.OpenRooms.ToArray();

        // Leaving guests come first, then arriving ones, then room work. An arriving guest for
        // whom no room or desk can be tapped does not hold up the rest.
        if (game.Guests.GetFirstCusCheckOut("CheckOut") != null && receptionist.GetNumPositon() == 0) return "desk_out";
        if (game.Guests.GetFirstCusCheckIn("CheckIn") != null)
        {
            if (rooms.FirstOrDefault(r => r.GetCurrentAnim() == RoomAnim.Enable) is { } free) return free.Node.Name;
            if (receptionist.GetNumPositon() == 0 && rooms.Any(r => r.status == ItemStatus.Free)) return "desk_in";
        }
        if (waiter.GetNumPositon() > 0 || waiter.status != CharacterStatus.Free) return null;
        foreach (var room in rooms)
        {
            // For an order of juice the first call gives juice_machine; once the waiter holds
            // juice, a later call gives the room. A dirty room works likewise with closet and
            // broom.
            if (room.status == ItemStatus.Order && game.Guests.GetCusInRoomId("InRoom", room.GetPosId())?.currentFoodInfor is { } wish)
                return waiter.CheckHasItem(wish.nameCode) ? room.Node.Name : wish.nameCode == "juice" ? "juice_machine" : "snack_table";
            if (room.status == ItemStatus.Dirty) return waiter.CheckHasItem("broom") ? room.Node.Name : "closet";
        }
        return null;
    }
}
