/*
 * Plays hotel levels without a person at the screen and checks what becomes of the guests. Each
 * test builds its own HotelGame, usually replaces the level's orders, lets a guest come, and then
 * alternates taps with stretches of game time. The results are read from the guests' named groups,
 * such as "Kerb", "Aside" and "CheckIn", and from the counts in GamePlayManager.dataCount. Orders
 * must be set before CreateCus, and time must pass between taps that depend on each other.
 */
using GamePlay;
using Lobbyhop.Host.Drawing;

namespace Lobbyhop.Tests;

public class HotelTests
{
    [Fact]
    public void A_thing_without_upgrades_keeps_the_size_that_others_give_it()
    {
        using var game = new HotelGame(level: 3, won: 2);
        var thing = new Node("churn", game.Stage.Lasting) { Scale = Vector2.Zero };
        // The component joins while the scale is zero, and the scale becomes one while the node is
        // inactive. Waking up must not bring back the zero from the beginning.
        thing.Add(new ResourceFile { positionId = 1 });
        (thing.Active, thing.Scale) = (false, Vector2.One);
        thing.Active = true;
        Assert.Equal(Vector2.One, thing.Scale);
    }

    [Fact]
    public void A_guest_whose_bubble_never_showed_is_fetched()
    {
        using var game = new HotelGame(level: 2, hotel: 3);
        // All steps but the last are empty, so this guest never wishes for anything and no bubble
        // comes up. The ride must still end with the guest gone.
        game.Level.currentLevelData.orders = [[[], [], [], [], [], [], [1]]];
        game.Guests.CreateCus(new());
        game.Until(() => game.Guests.listCustomer.TrueForAll(static c => !c.Node.Active), "the ride on the camel");
    }

    [Fact]
    public void A_driver_waits_aside_until_the_desk_has_room()
    {
        using var game = new HotelGame(level: 2, hotel: 4);
        GamePlayDataManager.foodIgnoreCandy = new() { foods = ["ci_room_1", "go_room", "checkout", "lift"] };
        // Two guests without a car fill the desk, so the driver who comes third finds no room
        // there.
        Come(car: []);
        Come(car: []);
        GamePlayDataManager.listCusHasCandy.Add(3);
        Come(car: [1]);
        game.Until(() => game.Guests.GetFirstCusInDic("Kerb")?.ReadyToSelect() == true, "the car");
        game.Tap("valet");
        game.Run(4);
        // The driver has left the car but stands in "Aside", and the desk still has its two
        // guests.
        Assert.Equal((1, 2), (game.Guests.GetNumCusInDic("Aside"), game.Guests.GetNumCusInDic("CheckIn")));
        Assert.Equal(1, EventHalloween.APIManager.countCandyLv);

        Come(car: [1]);
        game.Until(() => game.Guests.GetFirstCusInDic("Kerb")?.ReadyToSelect() == true, "the next car");
        // The next driver stops at the kerb while the first still waits; more than 1 between them
        // shows that they do not stand on each other.
        var (aside, next) = (game.Guests.GetFirstCusInDic("Aside")!, game.Guests.GetFirstCusInDic("Kerb")!);
        Assert.True(next.HasVehicle);
        Assert.True(Vector2.Distance(aside.Node.WorldPosition, next.Node.WorldPosition) > 1);

        game.Tap("desk_in");
        game.Run(1);
        game.Tap("room_1");
        game.Run(4);
        // One guest left the desk for room_1 and the driver moved up: 2 - 1 + 1 = 2 at the desk,
        // none aside.
        Assert.Equal((0, 2), (game.Guests.GetNumCusInDic("Aside"), game.Guests.GetNumCusInDic("CheckIn")));

        void Come(List<int> car)
        {
            // The list holds a single order, so the next guest gets this one. Its third step
            // decides about the car: [] is none, [1] is one.
            game.Level.currentLevelData.orders = [[[], [], car, [1, 0, 0, 0], [1], [0, 0], [1], [1]]];
            game.Guests.CreateCus(new());
        }
    }

    [Fact]
    public void A_room_stays_open_while_its_served_guest_cheers()
    {
        using var game = new HotelGame(level: 3);
        var room = game.Level.objGamePlay!.Find("room_1")!.Get<InteractToMove>()!;
        // Puts a guest straight into room_1, without desk or key, which spares the test the whole
        // way there.
        game.Guests.CreateCusTut(new()
        {
            startIndex = 17,
            addCusToDic = "InRoom",
            roomInfor = new() { roomName = "room_1", roomPositionId = 18 },
        }, 0, isSpecialCus: false);
        var guest = game.Guests.GetFirstCusInDic("InRoom")!;
        game.Until(guest.ReadyToSelect, "the order");
        guest.SetStatusServeDone(isShowHappy: true);

        // Somebody else gets a key.
        InteractItemManager.Instance!.ShowRoomStatusNew();
        // No time passes after the guest was served, so the cheering still goes on when the room
        // marks are shown and hidden again. Hiding them must neither shut the door nor make the
        // guest vanish.
        InteractItemManager.Instance.HideRoomStatus();
        Assert.Equal((true, false), (guest.Node.Scale.X > 0, room.door!.Node.Active));
    }

    [Fact]
    public void A_guest_who_has_a_room_is_not_turned_away_when_her_juice_does_not_come()
    {
        using var game = new HotelGame();
        game.Level.currentLevelData.orders = [[[1], [1], [1], [1]]];
        game.Guests.CreateCus(new());
        game.Until(() => game.Guests.GetFirstCusCheckIn("CheckIn") != null, "the guest's order");
        game.Tap("desk_in");
        // The greeting needs this second; a room tapped before it would not be given to the guest.
        game.Run(1);
        game.Tap("room_1");
        var guest = game.Guests.listCustomer.Find(static c => c.Node.Active)!;
        game.Until(() => guest.IsInRoom() && guest.ReadyToSelect(), "her wish");
        guest.SetStatusMissOrder();
        // The missed wish counts as expired, but the guest is not also counted as banished.
        Assert.Equal((1, 0), (GamePlayManager.dataCount.no_expire, GamePlayManager.dataCount.no_banished));
    }

    [Fact]
    public void A_sensible_player_serves_every_guest_of_a_level()
    {
        using var game = new HotelGame();
        var player = new SensiblePlayer(game);
        game.Level.SpawnCustomer();
        int shot = 0;
        for (int s = 0; s < 90; s++)
        {
            game.Run(1, player.Think);
            // With SHOTS set to an existing folder, a picture is saved at s = 2, 6, 10 and so on
            // up to 86, which makes 22 pictures, s00 to s21.
            if (Environment.GetEnvironmentVariable("SHOTS") is { } folder && s % 4 == 2)
                game.Stage.SavePicture($"{folder}/s{shot++:00}.png");
        }

        Assert.Equal([], LoggedErrors.Take());
        var count = GamePlayManager.dataCount;
        // Four guests, four keys and four departures, with nobody lost. Gold is merely held to a
        // range below.
        Assert.Equal((4, 4, 4, 0, 0), (count.num_cus, count.keys, count.num_cus_checkout, count.no_expire, count.no_banished));
        Assert.InRange(count.gold, 100, 160);
        Assert.All(game.Guests.listCustomer, c => Assert.False(c.Node.Active));
    }
}
