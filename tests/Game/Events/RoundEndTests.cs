/*
 * Checks what buttons do when the round behind an open screen is over. Most tests open a screen
 * while the round runs, then end the round by writing the present server time into the live
 * record's time_to, or let days pass, and press the button. ExpectNotice reads the message and
 * closes it, and the gems and hearts are compared to show that nothing was spent. The event
 * records are shared by the whole game, so a test that goes on after an end has to put the old
 * time back.
 */
using EventHalloween;
using EventWT;
using Lobbyhop.LocalServices;
using Endless = EventEndless.APIManager;
using Tulip = EventTulip.APIManager;

namespace Lobbyhop.Tests;

/// <summary>Screens that were opened in a round which is over when a button is pressed.</summary>
public sealed class RoundEndTests : IDisposable
{
    const string Over = "This event has ended. It will be back soon!";

    /// <summary>
    /// The 500 gems are the starting amount that the tests compare with.
    /// </summary>
    readonly WholeGame game = new(new()
    {
        Hotel = 2,
        Won = 20,
        Gems = 500,
        Prepare = static () => DataManager.Get().currency.SetInt("change_name", 1),
    });

    public RoundEndTests()
    {
        game.ClearMap();
        // Some cases open screens of the tulip event, whose hotel has to be downloaded first.
        game.WaitUntil(Tulip.HotelDownloaded);
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Writes the time as text, as the record's time_to holds it. With 0 the round ends at this
    /// very moment.
    /// </summary>
    static string ServerTimeIn(int seconds) => DateTimeUtils.GetStringFormatExact(TimeUtils.GetStableServerTime().AddSeconds(seconds));

    /// <summary>
    /// Leaves both events with 2 hearts, so that there is something to refill, and then sets the
    /// recovery times. After a long absence it has to be called again, because hearts come back
    /// meanwhile.
    /// </summary>
    static void LoseHearts()
    {
        DataManager.Get().worldTour.Hearts = 2;
        DataManager.Get().tulip.Hearts = 2;
        HeartEventManager.SetRecoverTime();
        EventTulip.HeartEventManager.SetRecoverTime();
    }

    /// <summary>
    /// The second text only names the step in a failure. Pressing yes removes the message, which
    /// frees the screen for the next button.
    /// </summary>
    void ExpectNotice(string text, string after)
    {
        Assert.Equal((after, text), (after, game.WaitFor<MsgBoxController>().txtMessage.Text));
        game.Tap("UIMsgBox/btnYes");
    }

    [Fact]
    public void Nothing_is_sold_or_started_that_the_ended_round_has_no_use_for()
    {
        LoseHearts();
        (EventRecord Round, string Opens, string[] Taps, string[] Refused)[] cases =
        [
            (EventManagers.eventData!, "UIWorldTour", ["btnGetMore"], ["uiVip/btnBuy"]),
            (EventManagers.eventData!, "UIWorldTour", ["btnPlay"], ["UILevelGoal/btnPlay"]),
            (EventManagers.eventData!, "UIBuyHeartWT", [], ["btnBuy", "btnWatch"]),
            (Tulip.eventData!, "UIBuyHeartTulip", [], ["btnBuy", "btnWatch"]),
            (Tulip.eventData!, "UIConfirmTulip", [], ["btnGem", "btnWatch"]),
            (Tulip.eventData!, "UIEventTulip", ["UIEventTulip/btnTulipPack"], ["UITulipPack/btnBuy"]),
            (Tulip.eventData!, "UIEventTulip", ["UIEventTulip/btnPlay"], ["UILevelGoalTulip/btnPlay"]),
            (EventHalloween.APIManager.eventData!, "UIHalloween", ["btnTabShop"], ["iap1/btnBuy", "iap2/btnBuy"]),
            (Endless.eventData!, "UILevelGoalEndless", [], ["UILevelGoalEndless/btnPlay"]),
        ];
        // The taps of a case are made while its round still runs; only the refused buttons are
        // pressed after the end. Several cases use the same record, so its end is restored before
        // the next one.
        foreach (var (round, opens, taps, refused) in cases)
        {
            string end = round.time_to;
            game.Open(opens);
            foreach (string tap in taps) game.Tap(tap);
            // The tour may have to change hotels first.
            game.Run(1.5f);
            round.time_to = ServerTimeIn(0);
            foreach (string button in refused)
            {
                game.Tap(button);
                ExpectNotice(Over, button);
            }
            round.time_to = end;
            game.ClearMap();
        }
        // Gems show that no purchase went through, and the hearts still at 2 show that none were
        // bought and no level took one.
        Assert.Equal((500, 2, 2), (CurrencyManager.GetGem(), DataManager.Get().worldTour.Hearts, DataManager.Get().tulip.Hearts));
    }

    [Fact]
    public void A_pass_that_is_paid_after_the_end_is_delivered_in_the_next_round()
    {
        game.Open("UIWorldTour");
        game.Tap("btnGetMore");
        game.Tap("uiVip/btnBuy");
        // The store's sheet is open while two weeks pass, so the payment is confirmed when the
        // round it was meant for is gone.
        game.Leave(TimeSpan.FromDays(14));
        game.Tap("btnStoreBuy");
        ExpectNotice("Thank you! You'll get your purchase on the map as soon as you can use it.", "the sheet");
        game.ClearMap();
        Assert.False(EventManagers.IsVipUser());

        // The pass was paid but held back. The next start must deliver it without another
        // purchase.
        game.Restart();
        game.ClearMap();
        Assert.True(EventManagers.IsVipUser());
    }

    [Fact]
    public void An_endless_run_ends_without_a_second_chance_that_helps()
    {
        game.Open("UILevelGoalEndless");
        game.Tap("UILevelGoalEndless/btnPlay");
        game.PlayLevel(reaction: null);
        game.Run(3);
        string end = Endless.eventData!.time_to;
        // The run has failed and the offer is already on the screen when the round ends.
        Endless.eventData.time_to = ServerTimeIn(0);
        foreach (string button in new[] { "UISecondChance/btnBuy", "UISecondChance/btnWatch" })
        {
            game.Tap(button);
            ExpectNotice(Over, button);
        }
        Assert.Equal(500, CurrencyManager.GetGem());

        // Seconds are of no use to a run without a clock.
        Endless.eventData.time_to = end;
        game.Tap("UISecondChance/btnBuy");
        // Changed only after the first chance was bought, so that the next failure finds no offer
        // but this kind of reward. The run must then go straight to its final screen.
        foreach (var offer in TableManager.Instance.tableSecondChance.datas.dataPacks.SelectMany(static pack => pack.rewardDatas))
            offer.rewards = [new(RewardType.NMT, 20)];
        game.PlayLevel(reaction: null);
        game.WaitFor<EventEndless.UIFinishEndless>();
    }

    [Theory]
    [InlineData(60, "New Record!", "Best: 7")]
    [InlineData(0, "Run Ended", "This round is over.")]
    public void An_endless_run_is_a_record_only_if_its_round_still_counts_it(int secondsLeft, string title, string below)
    {
        game.Open("UILevelGoalEndless");
        game.Tap("UILevelGoalEndless/btnPlay");
        game.WaitUntil(() => WholeGame.IsLevelRunning, 60);
        // A goal in gold makes coins what the run counts, and the 7 collected on the next line
        // become its score. The final screen is opened directly instead of playing to the end.
        GamePlay.GamePlayManager.Instance!.currentLevelData.gold = 1;
        GamePlay.GamePlayManager.dataCount.gold = 7;
        Endless.eventData!.time_to = ServerTimeIn(secondsLeft);
        PopupManager.Instance.OpenPopup(UIConstants.UIFinishEndless);
        var end = game.WaitFor<EventEndless.UIFinishEndless>();
        Assert.Equal((title, below), (end.txtTitle.Text, end.txtBest.Text));
    }

    [Fact]
    public void After_a_sleep_without_the_server_only_what_may_be_over_waits_for_it()
    {
        const string NoServer = "We can't reach the server right now. Please try again later.";
        LoseHearts();
        EventManagers.SetUnlockVip();
        int round = EventManagers.eventData!.id;
        // Set for the root path, where other tests name a single request, to cut off the server as
        // a whole.
        game.Server.Troubles["/"] = Trouble.Offline;

        game.Sleep(TimeSpan.FromHours(3));
        LoseHearts();
        BuyHearts();
        // Three hours can't have made the round doubtful, so the purchase works without the
        // server: hearts go from 2 to 5 for 10 gems.
        Assert.Equal((5, 490), (DataManager.Get().worldTour.Hearts, CurrencyManager.GetGem()));

        game.Sleep(TimeSpan.FromDays(14));
        LoseHearts();
        BuyHearts();
        ExpectNotice(NoServer, "a long sleep");
        game.ClearMap();
        // After two weeks the round may be over, but the game can't ask. It sells nothing and
        // takes nothing away: the old round and its pass stay until the server answers.
        Assert.Equal((490, round, true), (CurrencyManager.GetGem(), EventManagers.eventData.id, EventManagers.IsVipUser()));

        game.Server.Troubles["/"] = null;
        // The game has to find the server again by itself, which gets up to 120 seconds. Then the
        // next round begins, and the pass of the old one ends.
        game.WaitUntil(() => EventManagers.eventData.id == round + 1, seconds: 120);
        Assert.Equal((true, false), (TimeUtils.useServerTime, EventManagers.IsVipUser()));

        void BuyHearts()
        {
            game.Open("UIBuyHeartWT");
            game.Tap("btnBuy");
        }
    }

    [Fact]
    public void Hearts_that_have_come_back_under_the_open_popup_are_not_sold()
    {
        LoseHearts();
        game.Open("UIBuyHeartWT");
        // Five hours bring the hearts back while the popup stays open. Its button must then close
        // it without taking gems.
        game.Leave(TimeSpan.FromHours(5));
        game.Run(1);
        game.Tap("btnBuy");
        Assert.Equal((500, 0), (CurrencyManager.GetGem(), game.Popups.Count()));
    }

    [Fact]
    public void After_a_sleep_the_gems_of_a_vip_pack_can_be_claimed()
    {
        var pack = VipPackManager.Table.vipPack1;
        VipPackManager.OnBuy(pack);
        // A day and a half passes midnight whatever the hour at which it begins.
        game.Sleep(TimeSpan.FromDays(1.5));
        game.Run(1);
        Assert.True(VipPackManager.CanClaim(pack));
    }
}
