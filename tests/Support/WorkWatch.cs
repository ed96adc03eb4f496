using GamePlay;

namespace Lobbyhop.Tests;

/// <summary>Sees to it that nobody of the staff, and no guest, is ever stuck.</summary>
sealed class WorkWatch(HotelGame game)
{
    /// <summary>
    /// Longer than any way through the house with the work at its end, and than the longest stay of a guest who gets nothing.
    /// </summary>
    const float LongestJob = 15, LongestStay = 260;

    readonly Dictionary<CharacterBase, float> since = [];

    /// <summary>After each frame, unless the level is paused.</summary>
    public void Look(float seconds)
    {
        foreach (StaffController staff in new StaffController[] { PlayerController.Instance!, ReceptionistController.Instance! })
            Expect(staff, staff.status != CharacterStatus.Free, seconds, LongestJob);
        foreach (var guest in game.Guests.listCustomer)
            if (guest.Node.Active || since.ContainsKey(guest)) Expect(guest, IsStaying(guest), seconds, LongestStay);
    }

    /// <summary>
    /// Guests wait for a bag without losing patience, so that time does not count while the bag can still come. A rocket gives
    /// back their patience, so that their stay counts anew.
    /// </summary>
    static bool IsStaying(CustomerController guest) =>
        guest.Node.Active && !GamePlayManager.isRocketActive && !(guest.IsInRoom() && BagIsUnderWay) && !NeverLeaves(guest);

    static bool NeverLeaves(CustomerController guest) =>
        guest.IsSpecialCus() && GamePlayConfig.Instance!.specialCusData is { finishOrderGoToId: -1 };

    static bool BagIsUnderWay =>
        PlayerController.Instance!.CheckHasItem("bag") || ShelfController.Instance?.listItem.Exists(static bag => bag.Node.Active) == true;

    void Expect(CharacterBase who, bool busy, float seconds, float most)
    {
        float time = since.GetValueOrDefault(who) + seconds;
        if (!busy) since.Remove(who);
        else since[who] = time;
        if (busy && time > most) Assert.Fail($"{who.Node.Name} has been {who.status} for {time:f0} seconds, at {who.startIndex + 1}.");
    }
}
