using GamePlay;

namespace Lobbyhop.Tests;

/// <summary>Watches the guests, and reckons by itself what each served one owes by mood and upgrade.</summary>
sealed class Ledger(HotelGame game)
{
    readonly Dictionary<CustomerController, FoodInfor> orders = [];

    public int Owed { get; private set; }
    public int Served { get; private set; }

    /// <summary>After each frame.</summary>
    public void Look()
    {
        foreach (var (guest, order) in orders.ToArray())
        {
            if (guest.ReadyToSelect()) continue;
            orders.Remove(guest);
            if (!guest.missOrder && guest.Node.Active) Book(guest, order);
        }
        foreach (var guest in game.Guests.dicCusOrder.Values.SelectMany(static queue => queue))
            if (guest.ReadyToSelect()) orders[guest] = guest.currentFoodInfor!;
    }

    void Book(CustomerController guest, FoodInfor order)
    {
        Served++;
        // The bubble keeps the mood in which it was closed.
        int mood = (int)guest.bubble.status;
        var room = UpgradeManager.GetUpgradeData(guest.roomInfor.roomName)!;
        Owed += order.cusStatus switch
        {
            CharacterStatus.CheckIn =>
                new[] { room.checkinPrice, room.checkinSadPrice, room.checkinAngryPrice }[mood] + (order.nameCode == "ci_" + guest.roomInfor.roomName ? room.checkinBonus : 0),
            CharacterStatus.CheckOut => new[] { room.checkoutPrice, room.checkoutSadPrice, room.checkoutAngryPrice }[mood],
            _ => order.priceFoodByUpgrade.Select(n => UpgradeManager.GetUpgradeData(n)!)
                .Sum(r => new[] { r.foodPrice, r.foodSadPrice, r.foodAngryPrice }[mood]),
        };
    }
}
