using GamePlay;

namespace Lobbyhop.Tests;

/// <summary>Watches the guests, and reckons by itself what each served one owes by mood and upgrade.</summary>
sealed class Ledger(HotelGame game)
{
    readonly HashSet<CustomerController> lodged = [], cheering = [];

    public int Owed { get; private set; }
    public int Served { get; private set; }

    /// <summary>
    /// After each frame. Whoever was served has a room or cheers from then on, while the order may come and go within a frame.
    /// </summary>
    public void Look()
    {
        foreach (var guest in game.Guests.listCustomer)
        {
            if (IsNew(lodged, guest, guest.IsReceiveRoom())) Book(guest);
            if (IsNew(cheering, guest, Cheers(guest))) Book(guest);
        }
    }

    static bool IsNew(HashSet<CustomerController> seen, CustomerController guest, bool isSo)
    {
        if (isSo) return seen.Add(guest);
        seen.Remove(guest);
        return false;
    }

    /// <summary>A guest who is hidden in a room keeps the last animation.</summary>
    static bool Cheers(CustomerController guest) =>
        guest.Node.Scale != Vector2.Zero && guest.currSkeleton.PlayingOn() == CustomerAnim.Happy;

    void Book(CustomerController guest)
    {
        var order = guest.currentFoodInfor!;
        Served++;
        // The bubble keeps the mood in which it was closed.
        int mood = (int)guest.bubble.status;
        var room = UpgradeManager.GetUpgradeData(guest.roomInfor.roomName)!;
        Owed += order.cusStatus switch
        {
            CharacterStatus.CheckIn =>
                new[] { room.checkinPrice, room.checkinSadPrice, room.checkinAngryPrice }[mood]
                + (order.nameCode == "ci_" + guest.roomInfor.roomName ? room.checkinBonus : 0),
            CharacterStatus.CheckOut => new[] { room.checkoutPrice, room.checkoutSadPrice, room.checkoutAngryPrice }[mood],
            _ => order.priceFoodByUpgrade.Select(n => UpgradeManager.GetUpgradeData(n)!)
                .Sum(r => new[] { r.foodPrice, r.foodSadPrice, r.foodAngryPrice }[mood]),
        };
    }
}
