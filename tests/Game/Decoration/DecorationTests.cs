/*
 * Plays the decoration screen on a whole game that starts with 20 gems. Some tests go through the
 * screen with taps, raw pointer moves and events; others call ItemVariant, GiftBar,
 * DecorateDataManager or DecorateManager directly. They share the loaded tables in Files and the
 * player's choices in Saved. Display exists only with the screen, so Enter has to run before it is
 * used.
 */
using System.IO.Compression;
using Decorate;
using Lobbyhop.Host.Drawing;

namespace Lobbyhop.Tests;

public sealed class DecorationTests : IDisposable
{
    readonly WholeGame game = new(new() { Won = 12, Gems = 20 });

    public DecorationTests() => game.ClearMap();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// These look up the current instance at each use, so a test that restarts the game does not
    /// hold on to an earlier one.
    /// </summary>
    static DecorateDataManager Files => DecorateDataManager.Instance;
    static DataDecorate Saved => DecorateManager.Saved;
    static UIDecorateController Display => UIDecorateController.Instance!;

    static ItemVariant Variant(int itemId, int number) => new(Files.GetItemInfor(itemId)!, number);

    /// <summary>
    /// Returns once the menu button can be tapped, so that a test does not press on a screen that
    /// is still opening.
    /// </summary>
    void Enter()
    {
        game.Tap("btnDecorate");
        game.WaitUntil(() => game.CanTap("btnMenu"));
    }

    Vector2 PlaceOf(int itemId) =>
        game.Finger.PlaceOf(game.Stage.FindAll<Decorate.TouchArea>().First(touch => touch.resourceFile.id == itemId).Node);

    [Fact]
    public void A_press_on_an_item_is_a_tap_a_hold_or_a_pan()
    {
        // Item 1 gets a look and can be pressed. Item 3 has none, so even a full second on it does
        // nothing.
        Variant(1, 1).Save();
        Enter();
        int taps = 0;
        EventManager.Subscribe<DecoratePointerUpEvent>(Display, _ => taps++);
        (int Item, float Moved, float Seconds, bool Taps, bool Opens)[] cases =
        [
            (3, 0, 1, false, false), (1, 0, .05f, true, false), (1, 29, .4f, true, false),
            (1, -31, 1, false, false), (1, 20, .8f, false, true),
        ];
        // A press that moves 29 and lasts .4 seconds is still a tap, and one that moves 20 over .8
        // seconds is a hold that opens the chooser. At 31 it is a pan, however long it lasts. The
        // hold is the last case because the chooser stays open after it.
        foreach (var press in cases)
        {
            taps = 0;
            // Asked for again before each press, as a pan can have moved the item.
            var place = PlaceOf(press.Item);
            game.Stage.Pointers.Down(place);
            game.Stage.Pointers.Move(place + new Vector2(press.Moved, 0));
            game.Run(press.Seconds);
            game.Stage.Pointers.Up(place + new Vector2(press.Moved, 0));
            game.Run(1);
            // The outcome is written into a copy of the case, so a failure shows the whole case
            // and not just two booleans.
            Assert.Equal(press, press with { Taps = taps == 1, Opens = Display.uiChooseItem.IsOpen });
        }
    }

    [Fact]
    public void A_press_event_tints_only_its_own_item_until_the_tap_ends()
    {
        Enter();
        // Each call looks at the current tints. Distinct counts an item once when several of its
        // pictures are tinted.
        IEnumerable<int> Tinted() =>
            game.Stage.FindAll<Decorate.ResourceFile>().Where(f => f.Get<Image>()!.Tint != Color.White).Select(f => f.id).Distinct();

        EventManager.Fire(new DecoratePointerDownEvent(2));
        game.Run(1);
        Assert.Equal([2], Tinted());

        EventManager.Fire(new DecoratePointerUpEvent(2));
        game.Run(1);
        Assert.Empty(Tinted());
    }

    [Fact]
    public void Cancelling_spends_nothing_and_the_closing_chooser_takes_no_more_taps()
    {
        Enter();
        game.Tap("btnMenu");
        game.Tap("btnDo");
        game.Tap("variant3");
        var chooser = Display.uiChooseItem;

        // No frame runs between these clicks, so the other two buttons are hit while the chooser
        // is still closing.
        chooser.btnCancel.Click();
        chooser.btnYes.Click();
        chooser.btnGem.Click();
        game.Run(1);

        Assert.Equal((1, 20, 0), (CurrencyManager.GetCardDeco(), CurrencyManager.GetGem(), Files.GetNumItemUnlock()));
        Assert.Equal("1", TopBarManager.Instance.topBarController!.cardDecoRoot.txtNumber!.Text);
        // The previewed third look is gone again and the sofa shows its first picture.
        Assert.EndsWith("sofa-0", game.Named("sofa").Single().Get<Image>()!.Picture);
    }

    [Fact]
    public void Videos_lower_the_price_of_a_look_but_never_below_nothing()
    {
        Variant(1, 1).Save();
        var seaside = Variant(1, 2);
        seaside.Item.price = 5;
        seaside.CountVideo();
        seaside.CountVideo();
        // Two videos bring the price from 5 down to 1, which is 2 gems each. The count of 3 is for
        // the full price, not for what is left of it.
        Assert.Equal((true, 1, 3), (seaside.IsForSale, seaside.Gems, seaside.VideosNeeded));

        // With a price of 3 the same two videos would lead to -1. The price stops at nothing, so
        // the purchase succeeds and all 20 gems remain.
        seaside.Item.price = 3;
        Assert.True(seaside.Buy());
        Assert.Equal((20, 2, false), (CurrencyManager.GetGem(), Saved.GetModel(1).idx_use, Variant(1, 1).IsForSale));

        // One gem more than the player has, on a look without videos.
        seaside.Item.price = 21;
        Assert.False(Variant(1, 3).Buy());
    }

    [Fact]
    public void Gifts_are_granted_when_they_are_marked_and_the_next_stage_waits_for_the_final_one()
    {
        var stages = Files.reward_stage_data;
        // This score is enough for all gifts of the first stage and for the first gift of the
        // second.
        Saved.Score = stages[1].gift_item_data[0].score_require;
        int gems = 20 + stages[0].gift_item_data.SelectMany(gift => gift.rewards).Where(r => r.type == RewardType.Gem).Sum(r => r.number);
        Enter();

        game.Tap("btnMenu");
        // The restart follows the tap at once, so the gifts must have been granted and recorded by
        // then. The second stage's gift is still unclaimed afterwards, and ClaimReached gives it
        // out once.
        game.Restart();
        game.ClearMap();

        Assert.Equal((2, 0, gems), (Saved.StageReward, Saved.ClaimIndex, CurrencyManager.GetGem()));
        Assert.Single(new GiftBar().ClaimReached());
        Assert.Empty(new GiftBar().ClaimReached());
    }

    [Theory]
    [InlineData("""{ "1": [{ "item_id": 1, "card_require": 1 }] }""", true)]
    [InlineData("{ broken", false)]
    public void A_downloaded_package_replaces_the_items_unless_it_cannot_be_read(string items, bool replaces)
    {
        int builtIn = Files.Items.Count();
        string pack = IOUtils.GetPersistentPath("DecorateData/Decorate1/decorate1.pack")!;
        Directory.CreateDirectory(Path.GetDirectoryName(pack)!);
        // The writer is disposed before the archive and both before LoadData, because a zip can be
        // read only after its entry and then its directory are written.
        using (var zip = ZipFile.Open(pack, ZipArchiveMode.Create))
        using (var file = new StreamWriter(zip.CreateEntry(DecorateDataManager.PathOf(DecorateDataManager.ItemFile)).Open()))
            file.Write(items);
        DataManager.Get().download.SetInt("bundle_deco1", DownloadDefine.DefaultVersion);

        Files.LoadData();

        // A readable package replaces the whole list, leaving its single item. A broken one leaves
        // the built-in items and logs an error.
        Assert.Equal(replaces ? 1 : builtIn, Files.Items.Count());
        Assert.Equal(replaces, LoggedErrors.Take() is []);
    }

    [Fact]
    public void Without_its_files_the_feature_hides_and_the_cards_stay()
    {
        Files.reward_stage_data.Clear();
        // The flag is cached, so it has to be worked out again after the stages are gone. It then
        // reads as full, and no conversion of cards is offered.
        DecorateManager.CacheCheckFullDecorate();
        Assert.True(DecorateManager.cacheDecorateFull);
        Assert.False(DecorateManager.CheckNeedShowConvertPopup());
    }
}
