/*
 * Each test starts one level of the fair, whose number picks the booth, then taps things by name
 * and waits on game time for the effect. Coins show that a guest was served, and free staff show
 * that a job has come to its end. Several tests first tap something that cannot work yet, to check
 * that it neither pays nor ties up the staff.
 */
using GamePlay;

namespace Lobbyhop.Tests;

/// <summary>Every kind of thing that a hotel may have works, each in a booth of its own.</summary>
public sealed class HotelKindTests : IDisposable
{
    /// <summary>
    /// Set by Start, which each test calls first because the level differs. The helpers and Dispose
    /// need it.
    /// </summary>
    HotelGame game = null!;

    static PlayerController Waiter => PlayerController.Instance!;
    static ReceptionistController Receptionist => ReceptionistController.Instance!;
    static int Coins => GamePlayManager.dataCount.gold;
    bool StaffIsFree => Waiter.status == CharacterStatus.Free && Receptionist.status == CharacterStatus.Free;
    CustomerController Guest => game.Guests.listCustomer.Find(static c => c.Node.Active)!;

    public void Dispose() => game.Dispose();

    void Start(int level)
    {
        game = new HotelGame(level, hotel: 9, also: "fair");
        game.Level.StartLevel();
        // Returns only when no popup is active, so the first taps go to the hotel.
        Until(PopupManager.Instance.IsNoActivePopup, "the end of the goal's banner");
    }

    /// <summary>
    /// The text names what was waited for, and the limit is in seconds of game time.
    /// </summary>
    void Until(Func<bool> isSo, string what, float seconds = 60) => game.Until(isSo, what, seconds);
    void Tap(params ReadOnlySpan<string> things) => game.Tap(things);

    /// <summary>
    /// False for an empty queue too, as null is not equal to true.
    /// </summary>
    bool FirstOrdersIn(string queue) => game.Guests.GetFirstCusInDic(queue)?.ReadyToSelect() == true;

    T Thing<T>(string name) where T : Component => game.Level.objGamePlay!.Find(name)!.Get<T>()!;

    [Fact]
    public void Flowers_are_sown_watered_and_given_away()
    {
        Start(1);
        var beds = new[] { Thing<FlowerGrowthItem>("bed_1"), Thing<FlowerGrowthItem>("bed_2") };
        Until(() => FirstOrdersIn("Stand"), "the guest's order");
        Tap("flowers");
        game.Run(4);
        // Nothing has grown yet, so the tap earns nothing and the staff are free again.
        Assert.Equal((0, true), (Coins, StaffIsFree));

        Tap("seeds");
        Until(() => beds.All(static b => b.flowerStatus == FlowerStatus.Seeds), "sowing all beds");
        Tap("pumps");
        Until(() => beds.All(static b => b.flowerStatus == FlowerStatus.Done), "watering all beds");
        Tap("flowers");
        Until(() => Coins == 10, "a sold flower");
        // One sale empties one bed, the first, and leaves the other in bloom.
        Assert.Equal([FlowerStatus.Base, FlowerStatus.Done], beds.Select(static b => b.flowerStatus));
        Assert.True(StaffIsFree);
    }

    [Fact]
    public void Dough_becomes_bread_for_a_guest_outside()
    {
        Start(2);
        Until(() => FirstOrdersIn("Stand"), "the guest's order");
        Tap("oven");
        game.Run(5);
        // Tapping the oven without dough must not leave the waiter waiting there.
        Assert.True(StaffIsFree && !Waiter.CheckHasItem("bread"));

        // The three taps are made ahead, and the waiter works through them in this order.
        Tap("dough", "oven", "counter");
        Until(() => Waiter.CheckHasItem("bread"), "baking");
        Until(() => Coins == 10, "served bread");
        Assert.True(StaffIsFree && !Waiter.listHand.Exists(static h => h.isTake));
    }

    [Fact]
    public void A_press_fills_as_many_glasses_as_it_may()
    {
        Start(3);
        var glasses = game.Level.objGamePlay!.Find("lemonade")!;
        // Leaves out the last child, which is not counted as a glass.
        int Full() => glasses.Children.SkipLast(1).Count(static c => c.Active);
        Tap("press");
        Until(() => Full() == 2, "two glasses");
        // Five more seconds would show a third glass. After the sale the same wait shows that the
        // press does not refill by itself.
        game.Run(5);
        Assert.Equal(2, Full());

        Until(() => FirstOrdersIn("Stand"), "the guest's order");
        Tap("lemonade", "counter");
        Until(() => Coins == 10, "a sold glass");
        game.Run(5);
        Assert.Equal(1, Full());
    }

    [Fact]
    public void A_counter_serves_while_its_stock_lasts()
    {
        Start(4);
        Until(() => FirstOrdersIn("Stand"), "the first guest");
        Tap("bar_counter");
        game.Run(5);
        Assert.Equal((0, true), (Coins, StaffIsFree));

        Tap("milk", "tank");
        // The position count is asked for as well as free staff, so that both taps are worked off
        // before the stock is used.
        Until(() => StaffIsFree && Waiter.GetNumPositon() == 0, "filling up");
        // One filling is enough for two cups: the third tap finds the counter empty, and the coins
        // stop at 20.
        for (int i = 0; i < 3; i++)
        {
            Tap("bar_counter");
            game.Run(8);
        }
        Assert.Equal(20, Coins);
        Tap("milk", "tank");
        Until(() => StaffIsFree && Waiter.GetNumPositon() == 0, "filling up again");
        Tap("bar_counter");
        Until(() => Coins == 30, "the last cocoa");
    }

    [Fact]
    public void Work_for_a_guest_who_has_given_up_frees_the_staff_at_once()
    {
        Start(4);
        Tap("milk", "tank");
        Until(() => FirstOrdersIn("Stand") && StaffIsFree && Waiter.GetNumPositon() == 0, "filling up");
        var timer = Thing<ShowFoodTimer>("bar_counter");
        Tap("bar_counter");
        Until(timer.IsPlaying, "pouring");
        // Makes the guest give up in the middle of the pouring, without waiting for patience to
        // run out.
        game.Guests.GetFirstCusInDic("Stand")!.SetStatusMissOrder();
        Until(() => !timer.IsPlaying(), "the full cup");
        // Asked as soon as the timer stops, with no further time in which the staff could be freed
        // late.
        Assert.Equal((0, true), (Coins, StaffIsFree));
    }

    [Fact]
    public void Luggage_follows_the_guest_and_garbage_goes_into_the_trash()
    {
        Start(5);
        var tent = Thing<InteractToMove>("tent");
        Until(() => game.Guests.GetFirstCusCheckIn("CheckIn") != null, "the guest's order");
        Tap("desk", "tent");
        // Checking in pays 6, and the bag brings 10 more later, hence the 16 below.
        Assert.Equal(6, Coins);
        Until(() => tent.bagOrder!.HasOrder(), "a bag on the shelf");
        Until(() => Guest.IsInRoom(), "the guest's arrival in the tent");

        Tap("shelf", "tent");
        Until(() => Coins == 16, "the bag's delivery");
        Until(() => tent.status == ItemStatus.Dirty, "the guest's departure");
        Tap("tent");
        Until(() => Waiter.CheckHasItem("garbage"), "taking the garbage");
        // The tent is free once the garbage is in the waiter's hand, before it has been thrown
        // away.
        Assert.Equal(ItemStatus.Free, tent.status);
        // Clicking the hand does not drop garbage. Only the trash can takes it.
        HandUiController.Instance!.OnClickBtnHandLeft();
        Assert.True(Waiter.CheckHasItem("garbage"));
        Tap("trash_can");
        Until(() => StaffIsFree && !Waiter.CheckHasItem("garbage") && Waiter.GetNumPositon() == 0, "throwing it away");
    }

    /// <summary>One who waits for a tent, one in a car and a star.</summary>
    [Theory]
    [InlineData(5, 1)]
    [InlineData(6, 0)]
    [InlineData(7, 0)]
    public void Only_a_guest_who_gives_up_waiting_for_a_room_was_turned_away(int level, int turnedAway)
    {
        Start(level);
        CustomerController? guest = null;
        // Takes the star in level 7 and an ordinary guest in the other two. The condition stores
        // its find, so the guest who ended the wait is the one used below.
        Until(() => (guest = game.Guests.listCustomer.Find(c => c.ReadyToSelect() && c.IsSpecialCus() == (level == 7))) != null, "a wish");
        guest!.SetStatusMissOrder();
        // Each of the three counts as expired, but only the one still waiting for a tent counts as
        // banished.
        Assert.Equal((1, turnedAway), (GamePlayManager.dataCount.no_expire, GamePlayManager.dataCount.no_banished));
    }

    [Fact]
    public void A_full_shelf_keeps_no_guest_waiting_for_a_bag()
    {
        Start(5);
        var (shelf, tent) = (Thing<ShelfController>("shelf"), Thing<InteractToMove>("tent"));
        // Puts bags down until the shelf refuses one, so the guest arrives at a full shelf
        // whatever its size.
        while (shelf.CusSetDownItem("bag")) { }
        Until(() => game.Guests.GetFirstCusCheckIn("CheckIn") != null, "the guest's order");
        Tap("desk", "tent");
        Until(() => tent.status == ItemStatus.Dirty, "the guest's departure");
    }

    [Fact]
    public void Cars_are_parked_and_a_taxi_fetches_everybody()
    {
        Start(6);
        var (car, taxi) = (Thing<MoverItemUsingStartUp>("car"), Thing<MoverItem>("taxi"));
        Until(() => FirstOrdersIn("Gate"), "the first guest");
        Assert.True(car.isRunning);
        Tap("gate");
        // Driving has to be seen first, because the waiter is also free before he sets off and the
        // next wait would end at once.
        Until(() => Waiter.status == CharacterStatus.Drive, "parking");
        Until(() => Waiter.status == CharacterStatus.Free && !car.isRunning, "the waiter's return");
        Until(() => taxi.isRunning, "the taxi");
        while (Coins < 30)
        {
            Until(() => FirstOrdersIn("Gate") && StaffIsFree, "the next guest");
            // Guests may already have paid different amounts in total, so each round waits for
            // more than it began with.
            int before = Coins;
            Tap("gate");
            Until(() => Coins > before, "looking after the next guest");
        }
        // Twice the usual time, as the guests leave only as the taxi fetches them.
        Until(() => game.Guests.listCustomer.TrueForAll(static c => !c.Node.Active), "the end of the queue for the taxi", 120);
        Assert.Equal(0, GamePlayManager.dataCount.no_expire);
    }

    [Fact]
    public void A_star_has_two_teas_at_her_table_and_leaves()
    {
        Start(7);
        Until(() => game.Guests.listCustomer.Exists(static c => c.IsSpecialCus() && c.ReadyToSelect()), "the star's first wish");
        var star = game.Guests.listCustomer.Find(static c => c.IsSpecialCus())!;
        var pot = Thing<SkeletonAnimController>("teapot");
        Tap("teapot", "table");
        Until(() => pot.GetCurrentAnim() == "play", "boiling");
        Until(() => Coins == 10, "the first tea");
        // The pot is back at rest when the tea is paid for, ready for the second round.
        Assert.Equal("rest", pot.GetCurrentAnim());
        Until(star.ReadyToSelect, "the second wish");
        Tap("teapot", "table");
        Until(() => Coins == 20, "the second tea");
        // With a single guest required, the star alone completes the level, and the result must
        // not come before she has gone.
        game.Level.currentLevelData.num_cus = 1;
        Until(() => !star.Node.Active, "her departure");
        Assert.False(GamePlayManager.hasGameResult, "The level is over before its own guest has left.");
    }

    [Fact]
    public void The_stage_has_its_shows_and_a_closing_order()
    {
        Start(8);
        var (stage, lights) = (Thing<MusicShowController>("stage"), game.Level.objGamePlay!.Find("lights")!);
        for (int order = 1; order <= 3; order++)
        {
            Until(() => stage.orderAuto.canServe, $"order {order}");
            Assert.False(lights.Active);
            Tap("stage");
            Until(() => Coins == 10 * order, "the announcement");
            // The lights go on after the first and second announcements and stay off after the
            // third, which closes the show.
            Assert.Equal(order < 3, lights.Active);
        }
        // Waits until she has stopped at her place again, so the tap below meets a receptionist
        // who is not on her way.
        Until(() => Receptionist.startIndex == 13 && !Receptionist.isRunning, "her way back");
        // Long enough for a fourth order to show itself. Without one, the tap must leave the coins
        // at 30 and the staff free.
        game.Run(20);
        Assert.False(stage.orderAuto.canServe);
        Tap("stage");
        game.Run(6);
        Assert.Equal((30, true), (Coins, StaffIsFree));
    }
}
