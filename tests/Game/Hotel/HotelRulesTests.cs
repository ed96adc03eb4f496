/*
 * Spoils level data, replay data and hotel scenes one way at a time and compares the exact
 * sentences that the rule checks return. A workshop reads the game's own content and gets a
 * temporary folder beside it; both live for one test case, as xUnit builds the class anew for
 * each. Levels go through LevelRules and OrderRules, the cycle of replayed levels through
 * ReplayRules, whole hotels through HotelCheck. Expected texts are complete, so an additional
 * fault fails a test just as a missing one does.
 */
using GamePlay;
using Lobbyhop.Pack;
using Lobbyhop.Pack.Checks.Hotels;
using Newtonsoft.Json;

namespace Lobbyhop.Tests;

/// <summary>Faults of designers that the packer finds before a player does.</summary>
public sealed class HotelRulesTests : IDisposable
{
    /// <summary>
    /// Field initialisers run before the constructor's body, so the folder exists when the workshop
    /// is given its name.
    /// </summary>
    readonly string kept = Directory.CreateTempSubdirectory("kept").FullName;
    readonly Workshop workshop;

    public HotelRulesTests() => workshop = new(GameContent.Folder, kept);

    public void Dispose()
    {
        // The workshop goes first, so that the folder is not deleted under an object that still
        // uses it.
        workshop.Dispose();
        Directory.Delete(kept, recursive: true);
    }

    /// <summary>
    /// Each read asks the workshop again. The tests change what they get and expect no trace of an
    /// earlier change, so keep the result in a local when you change and then check the same hotel.
    /// </summary>
    HotelSheet Seaside => HotelSheet.All(workshop).First();

    [Theory]
    [InlineData("{}", "")]
    [InlineData("{gold: 0}", "It needs one goal.")]
    [InlineData("{likes: 3}", "It needs one goal.")]
    [InlineData("{gold: 0, keys: 4}", "The goal is 4, but not more than 3 can be reached.")]
    [InlineData("{gold: 0, smiles: 2}", "Smiles are not counted yet.")]
    [InlineData("{no_trash: 2}", "Conditions are 0 or 1.")]
    [InlineData("{time_data: {timeOrderFood: {timeSad: 0}}}", "timeOrderRoom and timeOrderFood need three phases.")]
    [InlineData("{time_data: {timeInitCusMin: 99}}", "A shortest time is longer than the longest one.")]
    [InlineData("{orders: [[[1], [1], [1, 0]]]}", "An order has 3 steps instead of 4.")]
    [InlineData("{orders: [[[1], [1], [1, 0], [1], [1]]]}", "An order has 5 steps instead of 4.")]
    [InlineData("{orders: [[[1], [1], [1, 0, 0], [1]]]}", "An order has 3 numbers for the 2 choices of room_order.")]
    [InlineData("{orders: [[[1], [1], [0], [1]]]}", "[0] orders one; [] orders nothing.")]
    [InlineData("{orders: [[[0, 0, 0, 1], [1], [0, 0], [1]]]}", "ci_room_4 is not there yet.")]
    public void A_level_that_cannot_be_played_is_refused(string change, string says)
    {
        // A sound level, as the row "{}" with no complaint proves. Each other row spoils one thing
        // in it: with three guests, for example, a goal of 4 keys is one more than can be reached.
        var level = new LevelData
        {
            num_cus = 3,
            time_limit = 60,
            gold = 50,
            time_data = { timeOrderRoom = Patience(), timeOrderFood = Patience() },
        };
        level.orders.Add([[1], [1], [0, 0], [1]]);
        // Json.NET fills the existing objects instead of replacing them. An order from a row is
        // therefore added after the sound one, and {timeSad: 0} leaves timeHappy at 9 and
        // timeAngry at 6, so one missing phase is the sole fault.
        JsonConvert.PopulateObject(change, level);
        var hotel = Seaside;
        // With exactly two choices the sound [0, 0] fits, while [1, 0, 0] is refused as 3 numbers
        // for 2 choices. The rows depend on this length, not on what the hotel's own data offers.
        hotel.Config.stepDefine.Find(step => step.orderCode == "room_order")!.subOrder = ["juice", "sandwich"];
        var rules = new LevelRules(hotel,
            JsonUtils.DeserializeObject<GeneralData>(workshop.Content.ReadText("hotels/GeneralData.json")!)!, 40);
        // The faults are joined into one text: none gives "", and a second one would lengthen the
        // sentence and fail the row.
        Assert.Equal(says, string.Join(" ", rules.Broken(7, level)));

        // Called once for rooms and once for food, so that a row which changes one of them leaves
        // the other whole.
        static TimeOrder Patience() => new() { timeHappy = 9, timeSad = 6, timeAngry = 6 };
    }

    /// <summary>Three guests, with the best upgrades. A star counts as one of them, the painter does not.</summary>
    [Theory]
    [InlineData(3, "{orders: [[[1], [1], [1], [0, 0], [], [1], [1]]]}", 3 * (23 + 11 + 26) + 3 * 10)]
    [InlineData(4, "{orders: [[[], [], [], [1], [1], [0, 0], [1], [1]]], num_music_show: 2}", 3 * (24 + 11 + 27) + 3 * 40)]
    [InlineData(4, "{orders: [[[], [], [], [1], [1], [0, 0], [1], [1]]], special_orders: [[[1], [1, 1]]]}", 2 * (24 + 11 + 27) + 29 + 20)]
    [InlineData(5, "{orders: [[[], [], [1], [1], [0, 0], [], [], [1]]], special_orders: [[[1], [2, 0]]]}", 3 * (17 + 8 + 20) + 2 * 14)]
    public void Bags_shows_and_special_guests_count_for_what_a_level_can_pay(int hotel, string orders, int most)
    {
        var level = new LevelData { num_cus = 3, gold = 1 };
        JsonConvert.PopulateObject(orders, level);
        // In the third row the special guest takes the place of an ordinary one: 2 * 62 + 49 =
        // 173. In the fourth all three ordinary guests stay and the special one comes on top: 3 *
        // 45 + 28 = 163.
        Assert.Equal(most, new OrderRules(HotelSheet.All(workshop).First(h => h.Number == hotel)).Most(level));
    }

    [Fact]
    public void Every_kind_of_thing_and_vehicle_stands_in_some_hotel()
    {
        // GetType gives the exact class, so a derived class standing in a hotel does not count for
        // its parent.
        var used = HotelSheet.All(workshop).SelectMany(static h => h.House.GetAllBelow<Component>()).Select(static c => c.GetType());
        // The classes come from the assembly by reflection, so a new concrete kind fails here
        // until some hotel contains it. IsSubclassOf leaves out the two base classes themselves.
        var kinds = typeof(InteractItemBase).Assembly.GetTypes()
            .Where(static t => !t.IsAbstract && (t.IsSubclassOf(typeof(InteractItemBase)) || t.IsSubclassOf(typeof(Vehicle))));
        Assert.Empty(kinds.Except(used));
    }

    [Theory]
    [InlineData(41, 1_000_000, 4, "")]
    [InlineData(42, 1_000_000, 4, "No stage says how level 41 comes back.")]
    [InlineData(41, 90, 4, "No stage says how level 91 comes back.")]
    [InlineData(41, 1_000_000, 9, "When level 40 comes back, guests have no time left.")]
    public void Levels_come_back_for_ever(int from, int to, int minusHappy, string says)
    {
        var cycle = new ReplayLevelData
        {
            startLevelData = 20,
            stageData = [new() { stage = 3, levelFrom = from, levelTo = to, minusTimeHappy = minusHappy }],
        };
        // Level 19 lies before startLevelData and must not be looked at: minus 9 would leave it 5
        // - 9 = -4, yet the last row names level 40 alone, where 9 - 9 = 0. With minus 4, level 40
        // keeps 5. The stage has to start at 41, directly after level 40, and must not end at 90.
        var levels = new Dictionary<int, LevelData> { [19] = Level(5), [40] = Level(9) };
        Assert.Equal(says, string.Join(" ", ReplayRules.Broken(cycle, levels, 40)));

        static LevelData Level(int patience) =>
            new() { time_data = new() { timeOrderRoom = new() { timeHappy = patience }, timeOrderFood = new() { timeHappy = patience } } };
    }

    [Fact]
    public void A_hotel_in_which_somebody_would_get_stuck_is_refused()
    {
        Broken(h => h.House.Get<PathController>()!.layerDatas.RemoveAt(0),
            "layerDatas has no row with startIndex 0 and endIndex 2, for the way from 1 to 3.");
        // One emptied point cuts off two things, as the ways to both lead through p25. The two
        // sentences are compared in this order.
        Broken(h => h.House.Find("p25")!.Get<PointChecker>()!.listPoint.Clear(), "No way leads the waiter to snack_table.",
            "No way leads the waiter to closet.");
        Broken(h => h.House.Find("p9")!.Get<PointChecker>()!.listPoint.Clear(), "The queue of 'checkout' cannot move from 8 to 9.");
        Broken(h => h.Config.GetFoodInforByNameCode("checkout")!.listIdPostion[0] = 18,
            "All guests for 'checkout' go to 18 first, which is a dead end.");
        Broken(h => h.Config.GetFoodInforByNameCode("checkout")!.missOrderGoToId = -1,
            "From 'checkout' guests leave: it needs both exits.");
        Broken(h => h.Config.GetFoodInforByNameCode("juice")!.missOrderGoOut = true,
            "'juice' is ordered in a room, which guests leave by the desk.");
        // Here the upgrade table is changed and the scene is not: level 3 now promises 4 products
        // where the scene has 3 places.
        Broken(h => h.Upgrades.data.Find(r => r is { configName: "snack_table", level: 3 })!.quantity = 4,
            "snack_table has 3 places for 4 products, and its last child is none.");
        // Renumbering the row from 3 to 4 changes the picture's name that is looked for, and no
        // closet-4 exists.
        Broken(h => h.Upgrades.data.Find(r => r is { configName: "closet", level: 3 })!.level = 4,
            "closet has no picture 'hotels/hotel1/atlas/closet-4'.");
        Broken(h => h.House.Get<PositonCheckManager>()!.listChecker.RemoveAt(0), "There are no numbers for taps at 22.");
        Broken(h => h.House.Get<TouchHelper>()!.listTouch.RemoveAll(ripple => ripple.touchId == 24), "There is no ripple at 24.");
        Broken(h => h.Config.GetFoodInforByNameCode("juice")!.touchId = 5, "'juice' has the touchId 5, where nothing can be tapped.");
    }

    /// <summary>
    /// Harms a hotel that was just fetched and expects exactly these faults in this order. It
    /// follows that the hotel has no faults of its own; one in the real content would fail all
    /// these calls at once.
    /// </summary>
    void Broken(Action<HotelSheet> harm, params string[] says)
    {
        var hotel = Seaside;
        harm(hotel);
        Assert.Equal(says, HotelCheck.Faults(hotel, workshop.Stage.Pictures));
    }
}
