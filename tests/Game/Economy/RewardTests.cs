/*
 * Follows rewards from the moment they are granted until the player sees them arrive: reward
 * boxes, rows of cells, popups, flying items and the sales of hearts and tickets. The tests open a
 * piece of interface on the game's canvas, let time pass with Run, press buttons with Tap or
 * Click, and compare the wallet with what the screen shows. The two differ on purpose, since the
 * wallet is paid at once and the top bar changes only when the rewards have landed. The counter
 * claimed records how often a callback ran, which reveals double as well as missing calls.
 */
namespace Lobbyhop.Tests;

public sealed class RewardTests : IDisposable
{
    readonly InterfaceGame game = new();
    /// <summary>
    /// Zero at the start of each test, because the runner makes a new instance for every one.
    /// </summary>
    int claimed;

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Looked up again at each use, so it gives null once the box has gone; the exclamation mark
    /// only quiets the compiler.
    /// </summary>
    UIGameReward Box => game.Canvas.GetBelow<UIGameReward>()!;
    /// <summary>
    /// What the top bar shows, which lags behind CurrencyManager while rewards are on their way.
    /// </summary>
    string Gems => game.Bar.gemRoot.txtNumber!.Text;

    UIRewardBoxData Rewards(params List<GameRewardItem> rewards) => new() { rewards = rewards, onClaim = () => claimed++ };

    [Fact]
    public void A_box_pays_at_once_and_the_numbers_change_when_the_rewards_have_landed()
    {
        UIUtils.CreatRewardBox(Rewards(new(RewardType.Gem, 20), new(RewardType.Gem, 0), new(RewardType.Coin, 50)),
            new() { ["change_type"] = "TEST" });
        // The wallet already has both amounts while the bar still reads 0. A crash or an early
        // exit during the animation therefore costs the player nothing.
        Assert.Equal((20, 50, "0"), (CurrencyManager.GetGem(), CurrencyManager.GetCoin(1), Gems));
        // The reward of zero gems gets no cell.
        Assert.Equal(["20", "50"], Box.grid.Node.Children.Select(c => c.Get<RewardBoxItem>()!.txtNumber.Text));
        Assert.Equal(1.1f, Box.grid.Node.Children[0].Get<RewardBoxItem>()!.GetTimeFinishAnim(), .001f);
        game.Run(1);
        // A tap after one second does not close the box: it is still there 1.5 seconds later, now
        // asking for a tap.
        game.Tap(Vector2.Zero);
        game.Run(1.5f);
        Assert.True(Box.txtTap.Active);
        // Two taps in a row must lead to a single onClaim, as the count of 1 below shows.
        game.Tap(new Vector2(0, -170));
        game.Tap(Vector2.Zero);
        game.Run(4);
        Assert.Equal(("20", 1), (Gems, claimed));
        Assert.Null(Box);
        // The bar has to end up at its order of 1 when the box is gone.
        Assert.Equal(1, game.Bar.Node.Order);
    }

    [Fact]
    public void A_box_may_only_show_what_was_paid_before()
    {
        CurrencyManager.AddGem(25);
        var data = Rewards(new GameRewardItem(RewardType.Gem, 20));
        // The 20 gems are already among the 25, so the box must not pay again. Until they land the
        // bar shows what the player had without them: 25 - 20 = 5.
        data.addReward = false;
        UIUtils.CreatRewardBox(data);
        Assert.Equal((25, "5"), (CurrencyManager.GetGem(), Gems));
        game.Run(2);
        Box.btnClaim.Click();
        game.Run(4);
        Assert.Equal((25, "25"), (CurrencyManager.GetGem(), Gems));
    }

    [Fact]
    public void An_empty_box_lets_its_opener_go_on_too()
    {
        // With no rewards there is nothing to land, but onClaim must still run, or whoever opened
        // the box would wait forever.
        UIUtils.CreatRewardBox(Rewards());
        game.Run(2);
        Box.btnClaim.Click();
        game.Run(4);
        Assert.Equal(1, claimed);
    }

    [Fact]
    public void What_was_paid_for_arrives_even_without_a_box()
    {
        // This second game has no interface, so no box can be made. The reward is then paid and
        // onClaim called directly, without any frame running, and an error is logged. It is
        // disposed at the end of the method, before the test's own game.
        using var bare = new EconomyGame();
        UIUtils.CreatRewardBox(Rewards(new GameRewardItem(RewardType.Gem, 20)));
        Assert.Equal((20, 1), (CurrencyManager.GetGem(), claimed));
        Assert.Contains("rewardbox is null", Assert.Single(LoggedErrors.Take()));
    }

    /// <summary>
    /// Coins and stones are plain numbers, boosters and hints get an x, and times are given in
    /// seconds: 5400 is 1h30m, and 3600 is 1h with the empty minutes left out.
    /// </summary>
    [Theory]
    [InlineData(RewardType.Coin, 50, "50")]
    [InlineData(RewardType.Rocket, 3, "x3")]
    [InlineData(RewardType.MINI_GAME_HINT, 1, "x1")]
    [InlineData(RewardType.MINI_GAME_STONE, 1, "1")]
    [InlineData(RewardType.InfiniteLives, 5400, "1h30m")]
    [InlineData(RewardType.HEART_WT, 3600, "1h")]
    public void Amounts_are_written_as_players_read_them(RewardType type, int number, string text) =>
        Assert.Equal(text, new GameRewardItem(type, number).GetAmountText());

    [Fact]
    public void A_row_has_one_place_for_each_kind_and_keeps_it()
    {
        var row = game.Stage.Layouts.Make("Common/RewardRow", game.Canvas).Get<GameRewardArrow>()!;
        string Shown() => string.Join(' ',
            row.Node.GetAllBelow<RewardBoxItem>(hiddenToo: false).Where(c => c.Node.Active).Select(c => c.txtNumber.Text));

        // The zero gems are skipped and take no place, so the next reward of the same kind can
        // have it.
        row.SetUIData([new(RewardType.Coin, 100), new(RewardType.Gem, 0), new(RewardType.Gem, 5)], isShowAnim: false);
        Assert.Equal("100 5", Shown());
        // The excluded coins stay hidden although they are in the list, and the 100 from the call
        // before must not show through.
        row.SetUIData([new(RewardType.Gem, 7), new(RewardType.Rocket, 1), new(RewardType.Coin, 9)], isShowAnim: true,
            excludedInit: [RewardType.Coin]);
        Assert.Equal("7 x1", Shown());
        game.Run(1);
        Assert.Equal(Vector2.One, row.Node.Scale);

        // The flight leaves the cells hidden and moved, so ResetRewardUI has to come before the
        // row is filled again.
        row.FlyToTopbarTopLayer();
        game.Run(1.5f);
        Assert.Equal("", Shown());
        row.ResetRewardUI();
        row.SetUIData([new(RewardType.Gem, 8)], isShowAnim: false);
        Assert.Equal("8", Shown());
        // A cell whose root had not returned to zero would show its next reward where the last
        // flight ended.
        Assert.All(row.Node.GetAllBelow<RewardBoxItem>(), cell => Assert.Equal(Vector2.Zero, cell.root.At));
    }

    [Fact]
    public void Every_cell_of_a_claimed_row_gets_a_tick()
    {
        var row = game.Make("""<object><use layout="Events/ClaimableRewards" cell="58" icon="50" tickAt="0,0"/></object>""")
            .GetBelow<GameRewardArrow>()!;
        // Lists the fill of visible ticks only: an empty list means no tick at all, while zeros
        // mean ticks that have just begun to be drawn.
        float[] Ticks() =>
            [.. row.Node.GetAllBelow<RewardBoxItem>(hiddenToo: false).Where(c => c.iconDone!.Node.Active).Select(c => c.iconDone!.Fill)];

        row.SetUIData([new(RewardType.Coin, 100), new(RewardType.Gem, 5)], isShowAnim: false);
        Assert.Empty(Ticks());
        row.SetActiveIconDone(true, hasEffect: true);
        // With the effect each tick starts at 0 and is full within 0.6 seconds. Switching off
        // without it works at once, with no frame in between.
        Assert.Equal([0, 0], Ticks());
        game.Run(.6f);
        Assert.Equal([1, 1], Ticks());
        row.SetActiveIconDone(false, hasEffect: false);
        Assert.Empty(Ticks());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_row_can_have_its_own_picture_for_coins(bool replace)
    {
        // The bool is written into the layout as True or False, with a capital, and the reader has
        // to accept that.
        var row = game.Make($"""
            <object>
              <GameRewardArrow replaceImageCoinGem="{replace}" sprCoin="daily_coins_1"/>
              <use name="prefabReward" layout="GiftBox/RewardCell"/>
            </object>
            """).Get<GameRewardArrow>()!;
        GameRewardItem coins = new(RewardType.Coin, 100), gems = new(RewardType.Gem, 5);
        row.SetUIData([coins, gems], isShowAnim: false);
        // Only a picture for coins is given, so gems keep their usual icon even when replacing is
        // switched on.
        Assert.Equal([replace ? game.Stage.Pictures.Find("daily_coins_1") : coins.GetIcon(), gems.GetIcon()],
            row.Node.GetAllBelow<RewardBoxItem>(hiddenToo: false).Select(c => c.imgIcon.Sprite));
    }

    [Fact]
    public void The_reward_popup_refreshes_the_gems_when_it_has_closed()
    {
        // With raiseEvent false the bar is not told of the 20 gems and stays at 0. Closing the
        // popup is what brings it up to date.
        GameUtils.SaveListGameRewardItem([new(RewardType.Gem, 20)], raiseEvent: false, null);
        game.Tap(game.Open<UIReward>(UIConstants.UIReward, closed: () => claimed++).btnOk);
        Assert.Equal("0", Gems);
        game.Run(2);
        Assert.Equal(("20", 1), (Gems, claimed));
    }

    [Fact]
    public void A_hotels_gifts_are_listed_granted_once_and_their_popup_closes_after_the_box()
    {
        var popup = game.Open<UIRewardHotel>(UIConstants.UIRewardHotel);
        popup.Init(HotelDataManager.GetMapDataById(2)!);
        // The gifts of hotel 2 are 300 coins, 10 gems and half an hour of something timed. The
        // coins are later found in the purse of hotel 2, not in that of hotel 1.
        Assert.Equal(["300", "10", "30m"], popup.rewardRoot.Node.GetAllBelow<RewardItem>(hiddenToo: false).Select(c => c.txtNumber.Text));
        Assert.All([popup.txtTitle, popup.txtContent], label => Assert.Contains(HotelUtils.GetHotelNameI18n(2), label.Text));

        // The second tap must not grant the gifts again, hence exactly 10 gems and 300 coins at
        // the end.
        game.Tap(popup.btnClaim);
        game.Tap(popup.btnClaim);
        game.Run(2);
        // The popup waits underneath until the box has been claimed, and closes only then.
        Assert.True(popup.Alive);
        game.Tap(Box.btnClaim);
        game.Run(3);
        Assert.Equal((false, 10, 300), (popup.Alive, CurrencyManager.GetGem(), CurrencyManager.GetCoin(2)));
    }

    [Fact]
    public void One_reward_flies_to_its_number()
    {
        var target = game.Bar.gemRoot.IconPosition;
        EffectUtil.CreatOneItemReward(new(RewardType.Gem, 5), game.Canvas, game.Canvas, () => claimed++);
        var flying = game.Canvas.GetBelow<OneItemReward>()!;
        game.Run(.55f);
        // The item is at the number after 0.55 seconds, but the callback and the removal are
        // checked only after a further 0.6.
        Assert.InRange(Vector2.Distance(target, flying.flight.Node.WorldPosition), 0, .01f);
        game.Run(.6f);
        Assert.Equal((1, false), (claimed, flying.Alive));
    }

    /// <summary>
    /// Ways of different length and direction: 3 up, 4 to the side, and about 4.5 slanting down.
    /// </summary>
    [Theory]
    [InlineData(0, 3)]
    [InlineData(4, 0)]
    [InlineData(-4, -2)]
    public void A_flight_lasts_as_long_whatever_its_way_and_ends_exactly_there(float x, float y)
    {
        var node = new Node("flying", game.Canvas);
        var line = (MoveLine)node.Add(new MoveLine { objMove = node, timeMove = 1, arcHeight = -2 });
        // This flight is replaced after 0.2 seconds. Its callback would add 10, so the final count
        // of exactly 1 proves that it was dropped.
        line.SetUpMove(new(x, y), () => claimed += 10);
        game.Run(.2f);
        line.SetUpMove(new(x, y), () => claimed++);
        game.Run(.5f);
        // Half of the second flight is over. The negative arcHeight bends the way downwards, so
        // the height lies at or below the middle of y.
        Assert.InRange(node.WorldPosition.Y, y / 2 - 3, y / 2);
        game.Run(.55f);
        // Compared without tolerance: after 1.05 seconds the node must stand on the target itself,
        // with no rounding left from the steps.
        Assert.Equal((1, new Vector2(x, y)), (claimed, node.WorldPosition));
    }

    [Fact]
    public void Hearts_are_sold_for_gems_or_a_video_seen_to_its_end()
    {
        game.Ads.HasVideo = true;
        CurrencyManager.SetGem(15);
        for (int i = 0; i < 5; i++) HeartManager.Minus();
        var popup = game.Open<BuyHeartController>(UIConstants.UIBuyHeart);
        // A video that is broken off gives no heart and leaves the popup open, so the player can
        // try again. One watched to the end gives two hearts and closes it.
        game.Ads.Watched = false;
        game.Tap(popup.btnWatch);
        game.Run(1.2f);
        Assert.Equal((0, true), (HeartManager.GetHeart(), popup.Alive));
        game.Ads.Watched = true;
        game.Tap(popup.btnWatch);
        game.Run(1.2f);
        Assert.Equal((2, false), (HeartManager.GetHeart(), popup.Alive));

        popup = game.Open<BuyHeartController>(UIConstants.UIBuyHeart);
        // Three hearts are missing and all are filled for 10 gems. The second tap must cost
        // nothing: 15 - 10 = 5.
        game.Tap(popup.btnBuy);
        game.Tap(popup.btnBuy);
        game.Run(.5f);
        Assert.Equal((5, 5, false), (HeartManager.GetHeart(), CurrencyManager.GetGem(), popup.Alive));
    }

    [Fact]
    public void A_sale_promises_no_more_hearts_or_tickets_than_the_player_can_hold()
    {
        CurrencyManager.SetGem(50);
        for (int i = 0; i < 3; i++) HeartManager.Minus();
        var hearts = game.Open<BuyHeartController>(UIConstants.UIBuyHeart);
        // Two of five hearts are left, so gems buy three. The video gives two at most, and only
        // one when just one is missing.
        Assert.Equal(("+3", "+2"), (hearts.txtHearts.Text, hearts.txtForVideo.Text));
        // The heart texts follow each change without a frame between, whereas the ticket popup
        // below is given 1.1 seconds to catch up.
        HeartManager.AddHeart(2);
        Assert.Equal(("+1", "+1"), (hearts.txtHearts.Text, hearts.txtForVideo.Text));
        HeartManager.AddHeart(1);
        Assert.Equal("Full", hearts.txtHearts.Text);

        DataMiniGame.CostTicket(2);
        var tickets = game.Open<UIBuyTicketMiniGame>(UIConstants.UIBuyTicketMiniGame);
        // Two tickets were spent, so two are missing. The price stays at 10 when just one is
        // missing, as the next check shows.
        Assert.Equal("Ticket x2 for 10", tickets.txtGem.Text);
        DataMiniGame.AddTicket(1);
        game.Run(1.1f);
        Assert.Equal("Ticket x1 for 10", tickets.txtGem.Text);
        DataMiniGame.AddTicket(1);
        game.Run(1.1f);
        Assert.Equal("Full", tickets.txtGem.Text);
    }
}
