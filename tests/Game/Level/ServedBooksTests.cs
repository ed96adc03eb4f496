/*
 * Checks that purchases, spins, gifts and prizes are booked once, at the right moment, even if the
 * game is killed or the connection cut. Begin creates the ServedMoments, clears the map and taps
 * its way to the place in question. Click then performs a named deed through moments.Do, and
 * moments.Changes returns a line for each deed that altered the books. A deed that is missing from
 * the expected lines therefore changed nothing. Begin must come first, since Game and Dispose use
 * the moments it creates.
 */
using CardGame;
using Decorate;
using Lobbyhop.Host.Interface;
using Lobbyhop.LocalServices;

namespace Lobbyhop.Tests;

/// <summary><see cref="BooksTests"/> for what needs the server or the store: nothing is lost, and nothing is given twice.</summary>
public sealed class ServedBooksTests : IDisposable
{
    ServedMoments moments = null!;

    WholeGame Game => moments.Game;

    public void Dispose() => moments.Dispose();

    void Begin(Start start, params string[] taps)
    {
        moments = new(start);
        Game.ClearMap();
        foreach (string name in taps) Game.Tap(name);
    }

    /// <summary>
    /// Waits until the button can be tapped, then records its click as the deed. The seconds run
    /// afterwards, giving the game time to react before the next step.
    /// </summary>
    void Click(string deed, string button, float seconds = .3f)
    {
        Game.WaitUntil(() => Game.CanTap(button));
        moments.Do(deed, Game.Named(button).First().Get<Button>()!.Click);
        Game.Run(seconds);
    }

    /// <summary>
    /// Static fields are initialised in the order of the text, so these dates must stay above
    /// offers, which reads them.
    /// </summary>
    static readonly DateTime today = Clock.FirstDay, candyDay = today.AddDays(6), easter = new(2027, 3, 28, 12, 0, 0, DateTimeKind.Local);

    /// <summary>
    /// When it is for sale, the taps that lead to the store's sheet, the days away after the kill, and the record of the sale.
    /// </summary>
    static readonly Dictionary<string, (DateTime Date, string Taps, int Away, Func<bool> IsSold)> offers = new()
    {
        ["beginner"] = (today, "beginnerPackButton UIBeginnerPack/btnBuy", 30, BeginnerPackManager.IsBought),
        ["starter"] = (today, "starterPackButton UIStarterPack/btnBuy", 30, () => new StarterPackOffer(1, STARTER_PACK.WELCOME).IsBought),
        ["vip"] = (today, "vipPackButton vipPack2/btnBuy", 1, () => VipPackManager.IsRunning(VipPackManager.Table.vipPack2)),
        ["easter"] = (easter, "btnEasterDay UIEasterDay/btnBuy", 0, () => !EasterDayManager.CanShowButton()),
        ["tulip"] = (today, "btnTulipPack UITulipPack/btnBuy", 0, () => TulipPackManager.GetAvailablePackData()?.id != 1),
        ["candy"] = (candyDay, "btnHalloween btnTabShop iap2/btnBuy", 0, () => DataManager.Get().halloween.DoubleCandy),
        ["pass"] = (today, "btnWorldTour UIWorldTour/btnGetMore uiVip/btnBuy", 0, EventWT.EventManagers.IsVipUser),
    };

    /// <summary>
    /// Taken from the keys, so a new entry in offers becomes a test case by itself.
    /// </summary>
    public static TheoryData<string> Offers => [.. offers.Keys];

    [Theory]
    [MemberData(nameof(Offers))]
    public void What_is_paid_for_arrives_once_even_if_the_offer_is_over_by_the_next_start(string offer)
    {
        var (date, taps, away, isSold) = offers[offer];
        Begin(new() { Won = 36, Date = date }, taps.Split(' '));
        Click("pays", "btnStoreBuy", seconds: .1f);

        // One change only: the late delivery gives exactly what the screen gives a frame later.
        Assert.Matches(@"^pays: .*sold \+1, purchases \+1$", Assert.Single(moments.Changes((_, books) =>
        {
            // The proof of sale differs by offer: some have a record of their own, while easter
            // and tulip count as sold once the offer is no longer available.
            books["sold"] = isSold() ? 1 : 0;
            books["purchases"] = DataManager.Get().currency.TotalBuyIAP;
        }, TimeSpan.FromDays(away))));
    }

    [Fact]
    public void A_spin_is_paid_and_rewarded_at_once()
    {
        // The taps already make and collect one spin, so the recorded one is the second, which
        // costs 100 coins.
        Begin(new() { Won = 9, Coins = 500 }, "UIMap/btnSpin", "UISpinWheel/btnSpin", "btnCollect");
        // The same reward on each slice makes the result certain wherever the wheel stops.
        TableManager.Instance.tableSpin.spinData.ForEach(static slice => slice.rewards = [new(RewardType.Gem, 3)]);
        Click("spins", "UISpinWheel/btnSpin");
        Click("collects", "btnCollect");

        // There is no line for collecting: the 3 gems are booked with the spin, and the button
        // merely shows them.
        Assert.Equal(["spins: gems +3, coins1 -100"], moments.Changes());
    }

    [Theory]
    [InlineData(null)]
    [InlineData(0)]
    [InlineData(1)]
    public void The_gift_of_a_mail_arrives_once_also_if_the_request_or_its_answer_is_lost(int? cutAfter)
    {
        Begin(new() { Won = 2 }, "btnEmail");
        // Set after Begin, so the mail has been opened undisturbed and the trouble meets the
        // claim. Null leaves the server without trouble.
        if (cutAfter != null) Game.Server.Troubles["/api/email_user_claim_gift"] = new() { CutAfter = cutAfter };
        Click("claims", "UIEmail/btnClaim");

        Assert.Equal(["claims: gems +10, coins1 +200, claimable -1"], moments.Changes(static (game, books) =>
        {
            // The mail is opened again for each measurement, because its button tells whether the
            // gift can still be claimed: 1 before, 0 after.
            game.Tap("btnEmail");
            books["claimable"] = game.WaitFor<EmailDetailController>().btnClaim.IsActive ? 1 : 0;
        }));
    }

    [Theory]
    [InlineData(null)]
    [InlineData(0)]
    [InlineData(1)]
    public void The_reward_of_a_gift_code_arrives_once_also_if_the_request_or_its_answer_is_lost(int? cutAfter)
    {
        Begin(new() { Won = 2 }, "btnSetting", "btnGiftCode");
        Game.Type("inputCode", "Quorteny");
        if (cutAfter != null) Game.Server.Troubles["/api/giftcode_claim"] = new() { CutAfter = cutAfter };
        Click("claims", "popupClaim/btnClaim");

        // One line that begins with the 15 gems is enough; whatever else the code gives may follow
        // on it.
        Assert.StartsWith("claims: gems +15", Assert.Single(moments.Changes()));
    }

    [Fact]
    public void The_prize_of_a_tournament_arrives_once()
    {
        Begin(new() { Won = 18 });
        var tournament = EventHT.APIManager.eventData!;
        // The claim is unlocked in the callback of the score, so it is sent after the score has
        // been answered. The second of running leaves time for both.
        new EventHT.APIAddScore(tournament.join_require, tournament.id, 1).Fetch(_ => new EventHT.APISetClaimUnlock(tournament.id).Fetch());
        Game.Run(1);
        // Sixty seconds past the end: with an hour left, the game comes back after 3660 seconds.
        Game.Restart(after: TimeSpan.FromSeconds(tournament.SecondsLeft + 60));
        Game.WaitUntil(() => Game.Stage.Scenes.Name == SCENE_NAME.MAP);
        int gems = CurrencyManager.GetGem();
        moments.Do("comes back", () => Game.ClearUntil<EventHT.UILeader>());
        int prize = CurrencyManager.GetGem() - gems;

        Assert.True(prize > 0);
        // Each measurement must find the old gems plus one prize, whether it starts from before or
        // after the return. The books then show no difference, hence the empty list.
        Assert.Empty(moments.Changes((_, _) => Assert.Equal(gems + prize, CurrencyManager.GetGem())));
    }

    [Fact]
    public void The_reward_of_a_mini_game_counts_when_the_run_ends()
    {
        Begin(new() { Hotel = 2, Won = 6 }, "btnMiniGame", "memory_card/btnPlay", "btnBgTut", "btnBgTut");
        var cards = Game.WaitFor<GamePlayController>();
        while (cards.Ladder.Reached == null) Game.Solve(cards);
        // The run has to end by itself first, which may take far longer than a usual wait.
        Game.WaitUntil(() => cards.uiNMT!.IsShowing, 200);
        Game.Tap(cards.uiNMT!.btnClose);
        Click("gives up", "uiSecondChance/btnClose");
        Click("claims", "btnClaim", seconds: 2);

        // The 5 rubies are booked on giving up. The later claim adds no line, so a game killed
        // before it loses nothing.
        Assert.Equal(["gives up: rubies +5"], moments.Changes());
    }

    [Fact]
    public void A_gift_of_the_villa_counts_when_the_list_opens()
    {
        // Twenty cards are granted beforehand to pay for the decorating in the loop, which goes on
        // until the score reaches the first gift.
        Begin(new() { Won = 12, Prepare = static () => CurrencyManager.SetCardDeco(20) }, "btnDecorate");
        while (DecorateManager.Saved.Score < DecorateDataManager.Instance.reward_stage_data[0].gift_item_data[0].score_require)
            foreach (string name in new[] { "btnMenu", "btnDo", "variant1", "btnYes" }) Game.Tap(name);
        Click("opens the list", "btnMenu");
        Game.TakeRewards();

        // The coins belong to the opening of the list, before TakeRewards has dismissed anything.
        Assert.Equal(["opens the list: coins1 +100"], moments.Changes());
    }
}
