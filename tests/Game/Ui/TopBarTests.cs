/*
 * Drives the counters at the top of the screen through the manager, the currency and heart
 * managers and events, then reads what the bar shows. The manager keeps a stack of configurations:
 * ResetDefault lays the base, the ShowTopBar calls put others on it and UpdateTopBarConfig takes
 * the top one off. Numbers follow a balance over some time, so tests let the game run before they
 * read them. Each test gets its own instance of the class, and with it a new game.
 */
namespace Lobbyhop.Tests;

public sealed class TopBarTests : IDisposable
{
    readonly InterfaceGame game = new();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Looked up at each use, so it belongs to the game that is running now.
    /// </summary>
    static TopBarManager Manager => TopBarManager.Instance;
    TopBarController Bar => game.Bar;
    string Coins => Bar.coinRoot.txtNumber!.Text;
    string Gems => Bar.gemRoot.txtNumber!.Text;

    /// <summary>
    /// Names the visible counters in the order of this table, not by their place on the screen; "+"
    /// is the button that adds gems. Only a root's own Active flag counts, not that of its parents.
    /// </summary>
    string Shown => string.Join(' ', new (string Name, Node Root)[]
    {
        ("heart", Bar.heartRoot), ("coin", Bar.coinRoot.Node), ("gem", Bar.gemRoot.Node), ("boost", Bar.allBoostRoot.Node),
            ("card", Bar.cardRoot.Node),
        ("deco", Bar.cardDecoRoot.Node), ("ruby", Bar.rubyRoot.Node), ("stone", Bar.stoneRoot.Node), ("candy", Bar.candyRoot.Node),
            ("+", Bar.btnAddGem.Node),
    }.Where(c => c.Root.Active).Select(c => c.Name));

    [Fact]
    public void Popups_lay_what_they_want_to_see_on_the_bar_and_take_it_off_again()
    {
        Manager.ResetDefault();
        Assert.Equal("heart coin gem +", Shown);
        Manager.ShowTopBarMiniGame();
        Manager.ShowTopBarDeco(showAddBtn: false);
        int order = Bar.Node.Order!.Value;
        Assert.Equal("gem deco", Shown);
        // Takes off the decoration's configuration, so that of the mini game below it shows again.
        Manager.UpdateTopBarConfig();
        Assert.Equal("gem boost ruby stone +", Shown);
        // Going back raises the bar's order too, not just laying something on it.
        Assert.True(Bar.Node.Order > order);
        Manager.UpdateTopBarConfig();
        // The call before this one already reached the base. One call too many must leave the
        // default counters and order 1 as they are.
        Manager.UpdateTopBarConfig();
        Assert.Equal(("heart coin gem +", 1), (Shown, Bar.Node.Order));
    }

    [Fact]
    public void Closing_all_popups_takes_their_counters_off_the_bar()
    {
        Manager.ResetDefault();
        PopupManager.Instance.OpenPopup(UIConstants.UIBuyHeart);
        game.Run(.6f);
        Assert.DoesNotContain("coin", Shown);
        PopupManager.Instance.CloseAllPopups();
        // The popup had replaced the default counters. CloseAllPopups must bring them back at
        // once, as no frame runs in between.
        Assert.Equal("heart coin gem +", Shown);
    }

    [Fact]
    public void A_hidden_bar_goes_on_counting()
    {
        Manager.HideTopBar();
        CurrencyManager.AddGem(30);
        game.Run(1.1f);
        // Hiding only scales the bar to zero. It stays active in the tree, so its counters go on
        // running and show 30 before the bar returns.
        Assert.Equal(("30", Vector2.Zero, true), (Gems, Bar.Node.Scale, Bar.Node.ActiveInTree));
        Manager.ShowTopBar();
        Assert.Equal(Vector2.One, Bar.Node.Scale);
    }

    [Fact]
    public void A_number_counts_and_always_ends_on_the_balance()
    {
        CurrencyManager.AddCoin(1, 1000);
        game.Run(.5f);
        // After half a second the number is at least halfway to the balance but has not arrived.
        Assert.InRange(int.Parse(Coins), 500, 999);
        // Chance may show the new balance just now.
        CurrencyManager.SetCoin(1, int.Parse(Coins));
        // The balance now equals the number on show while the count may still be under way. The 5
        // coins that follow come in the middle of this, and the final text must still match the
        // balance.
        game.Run(.3f);
        CurrencyManager.AddCoin(1, 5);
        int balance = CurrencyManager.GetCoin(1);
        game.Run(3);
        Assert.Equal(balance.ToString(), Coins);
    }

    [Fact]
    public void The_coins_are_those_of_the_hotel_that_is_asked_for()
    {
        HotelDataManager.GetListMapData();
        DataManager.Get().GetDataHotel(2).UnLock = 1;
        CurrencyManager.SetCoin(1, 10);
        CurrencyManager.SetCoin(2, 20);
        // A negative id is accepted and means hotel 2 here: its 20 coins and its own icon are
        // shown. Without an id the bar goes back to the 10 coins of hotel 1.
        Manager.ShowTopBarCoin(hotelId: -2);
        Assert.Equal(("20", "coin2"), (Coins, Path.GetFileNameWithoutExtension(Bar.coinRoot.imgIcon.Sprite!.Name)));
        Manager.ShowTopBarCoin();
        Assert.Equal("10", Coins);
    }

    [Fact]
    public void Hearts_are_full_or_on_their_way_or_without_limit()
    {
        // Puts the visible heart display into one string: full first, then unlimited, else the
        // count with its countdown.
        string State() => Bar.heartFull.Active ? "full " + Bar.txtHeart2.Text : Bar.heartUnlimit.Active ? "unlimited " + Bar.txtHeartUnlimit.Text : Bar.txtHeart.Text + " " + Bar.txtHeartCountDown.Text;
        Assert.Equal("full 5", State());
        HeartManager.Minus();
        game.Run(61.5f);
        // Only the start is compared, which leaves the last digit of the seconds open.
        Assert.StartsWith("4 29:0", State());
        HeartManager.AddUnlimit(7200);
        game.Run(1.1f);
        Assert.StartsWith("unlimited 02h 00m", State());
        // The unlimited time has to end first, since it hides the plain count.
        HeartManager.SetUnlimit(0);
        HeartManager.AddHeart(TableManager.Instance.tableGlobal.heartMax);
        game.Run(1.1f);
        Assert.Equal("full 5", State());
    }

    [Fact]
    public void New_decoration_cards_are_counted_when_they_arrive()
    {
        Decorate.DecorateManager.cacheAddCard = true;
        CurrencyManager.AddCardDeco(9);
        Manager.ShowTopBarDeco();
        // The flag holds the nine new cards back: the balance is 10, but the bar shows the 1 from
        // before.
        Assert.Equal("1", Bar.cardDecoRoot.txtNumber!.Text);
        Decorate.DecorateManager.cacheAddCard = false;
        // With the flag cleared, this event makes the bar read the balance again and count up to
        // 10.
        EventManager.Fire(new CardDecoChangeEvent());
        game.Run(1.1f);
        Assert.Equal("10", Bar.cardDecoRoot.txtNumber!.Text);
    }

    [Fact]
    public void Free_coins_are_offered_on_the_map_while_there_is_a_video()
    {
        DataManager.Get().GetDataHotel(1).Level = 30;
        TableManager.Instance.tableHappiness.configs.limit = 0;
        Manager.ResetDefault();
        Assert.False(Bar.btnAddCoin.Node.Active);
        game.Ads.HasVideo = true;
        // The configuration is laid anew after the video arrives, and the button is checked
        // against that.
        Manager.ResetDefault();
        Assert.True(Bar.btnAddCoin.Node.Active);
        Manager.ShowTopBarCoin();
        // The video is still there, but this configuration does not offer it.
        Assert.False(Bar.btnAddCoin.Node.Active);
    }

    [Fact]
    public void The_badge_of_a_sale_goes_with_the_sale()
    {
        EventDispatcher.RaiseBuy2Get1Event(5);
        Assert.True(Bar.buy2Get1Root.Active);
        EventDispatcher.RaiseBuy2Get1Event(0);
        // Once a 0 has ended the sale, a later 5 must not bring the badge back.
        EventDispatcher.RaiseBuy2Get1Event(5);
        Assert.False(Bar.buy2Get1Root.Active);
    }
}
