/*
 * Checks the limited offers against a game whose clock the tests move by hand: starter packs, the
 * beginner pack's old price, VIP packs and the piggy bank. The test runner makes a new instance
 * for every test, so the constructor writes the same small tables and unlocks the same level
 * before each one, and Dispose ends the game after it. The managers are static and read those
 * tables through the TableManager singleton, so a test changes a table row first and then calls
 * the manager. Offers start, run out or renew only as Wait moves the time, which makes the order
 * of calls and waits part of each check.
 */
using static STARTER_PACK;

namespace Lobbyhop.Tests;

public sealed class OfferTests : IDisposable
{
    /// <summary>
    /// Seconds, the unit of the table times and of Wait. They have to be constants because the
    /// InlineData attributes below use them.
    /// </summary>
    const int Hour = 3600, Day = 24 * Hour;

    readonly EconomyGame game = new();
    readonly TableManager tables = TableManager.Instance;

    public OfferTests()
    {
        // This threshold of level 5 is met by Unlock(1, level: 4) but not by level 3, so the two
        // numbers are not counted alike.
        tables.tableStarterPackConfig.unlock_config = [new() { hotel = 1, level = 5 }];
        // Bank 0 leads to bank 7 through next_pack_id. Its maximum of 25 is no multiple of 10, so
        // the third ordinary win has to be cut off at the limit.
        tables.tablePiggyBank.datas =
        [
            new() { id = 0, next_pack_id = 7, add_amount = 10, add_amount_hard_lvl = 15, max_amount = 25, count_down = 2 * Day },
            new() { id = 7, add_amount = 1, max_amount = 100 },
        ];
        foreach (var bank in tables.tablePiggyBank.datas) bank.unlock_at = new() { hotel = 1, level = 5 };
        game.Unlock(1, level: 4);
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The out value is set by the call in the first part of the tuple, which runs before the
    /// second part is read. Asking is not neutral: the first call starts a pack and returns true, a
    /// second one finds it running and returns false.
    /// </summary>
    static (STARTER_PACK, bool) Starter(int hotel = 1) =>
        (StarterPackManager.GetAvailablePack(hotel, out bool starts)?.Type ?? NONE, starts);

    static int Saved => PiggyBankManager.GetCurrentAmount();

    /// <summary>
    /// The purchase is made at ten in the morning of the server, 14 hours before its midnight, and
    /// the day counts below rest on that. The server time must be set before OnBuy. An interval of
    /// -1 leaves the claims to follow the server's days instead of a fixed number of seconds.
    /// </summary>
    VipPackData BuyVip(int claims, int seconds, int interval = -1)
    {
        TimeUtils.SyncServerTime(new(2026, 3, 7, 10, 0, 0));
        tables.tableVipPack.vipPack1 = new() { id = 1, total_claim = claims, time_end = seconds, time_next_claim = interval };
        VipPackManager.OnBuy(tables.tableVipPack.vipPack1);
        return tables.tableVipPack.vipPack1;
    }

    /// <summary>
    /// Two hard wins fill bank 0: 15, then 30 cut to 25. The loop has no other way out, so it must
    /// not be used on a bank that takes nothing, such as one still waiting for the next day.
    /// </summary>
    static void FillBank()
    {
        while (!PiggyBankManager.IsFull()) PiggyBankManager.AddAmount(hardLevel: true);
    }

    [Fact]
    public void A_starter_pack_hands_over_when_it_is_bought_or_has_run_out()
    {
        // The button needs a pack that has already been started, and only GetAvailablePack starts
        // one. The same holds after the purchase below, until SUPER is fetched.
        Assert.False(StarterPackManager.CanShowStarterPackButton(1, out _));
        Assert.Equal((WELCOME, true), Starter());
        Assert.Equal((WELCOME, false), Starter());
        Assert.True(StarterPackManager.CanShowStarterPackButton(1, out var welcome));
        welcome.OnBuy();
        Assert.False(StarterPackManager.CanShowStarterPackButton(1, out _));
        Assert.Equal((SUPER, true), Starter());
        // SUPER is still offered exactly 3600 seconds after its start and has run out at 3600.5,
        // where the same call starts MEGA.
        game.Wait(Hour);
        Assert.Equal((SUPER, false), Starter());
        game.Wait(.5);
        Assert.Equal((MEGA, true), Starter());
        game.Wait(Hour + 1);
        Assert.Equal((NONE, false), Starter());
    }

    [Fact]
    public void Starter_packs_wait_for_their_level_and_skip_what_is_excluded()
    {
        // Hotel 2 has no row in unlock_config, so even level 40 opens nothing there.
        game.Unlock(2, level: 40);
        Assert.Equal((NONE, false), Starter(hotel: 2));
        // Unlock sets the level and can lower it: the constructor had already reached 4, and 3 is
        // one short.
        game.Unlock(1, level: 3);
        Assert.Equal((NONE, false), Starter());
        game.Unlock(1, level: 4);
        tables.tableStarterPackConfig.pack1_exclude = [1];
        tables.tableStarterPackConfig.pack2_exclude = [1];
        Assert.Equal((MEGA, true), Starter());
        // Excluding the hotel as a whole also hides MEGA, which was started a moment ago.
        tables.tableStarterPackConfig.exclude_hotel = [1];
        Assert.Equal((NONE, false), Starter());
    }

    /// <summary>
    /// The old price is the price divided by the part still paid: 0.99 / 0.5 = 1.98, and 100 / 0.7
    /// = 142.857, rounded to 142.86.
    /// </summary>
    [Theory]
    [InlineData(50, 0.99, "$1.98")]
    [InlineData(30, 100, "$142.86")]
    public void The_beginner_packs_old_price_undoes_the_discount(int sale, decimal price, string old)
    {
        tables.tableBeginnerPack.sale = sale;
        Assert.Equal(old, UIBeginnerPack.OldPrice(new("pack", price, "USD")));
    }

    [Fact]
    public void A_vip_pack_pays_once_a_day_of_the_server_until_its_last_day()
    {
        var pack = BuyVip(claims: 5, seconds: 3 * Day);
        // Five claims were bought, but only three midnights fall within the three days, so three
        // remain. The day of the purchase itself has no claim.
        Assert.Equal((true, false, 3), (VipPackManager.IsUnLock(), VipPackManager.CanClaim(pack), VipPackManager.GetTotalClaimRemaing(1)));
        // Only the player's date moves here, not the server's time, so no claim may open. It is
        // put back before the real waiting starts.
        game.Now += TimeSpan.FromDays(2);
        Assert.False(VipPackManager.CanClaim(pack));
        game.Now -= TimeSpan.FromDays(2);

        // One second before the server's midnight CanClaim already agrees, while HasClaimAvailable
        // holds back until the day has changed.
        game.Wait(14 * Hour - 1);
        Assert.Equal((true, false), (VipPackManager.CanClaim(pack), VipPackManager.HasClaimAvailable()));
        game.Wait(1);
        Assert.True(VipPackManager.HasClaimAvailable());
        VipPackManager.OnClaim(pack);
        Assert.Equal((true, false), (VipPackManager.IsRunning(pack), VipPackManager.CanClaim(pack)));

        // This is the third midnight, and 72 - 14 - 48 = 10 hours are left. No further midnight
        // fits into them, so this claim ends the pack although only two of five were made.
        game.Wait(2 * Day);
        VipPackManager.OnClaim(pack);
        Assert.Equal((false, 10 * Hour), (VipPackManager.IsRunning(pack), VipPackManager.GetTimeRemaining(1)));
        VipPackManager.OnBuy(pack);
        Assert.Equal((true, 0), (VipPackManager.IsRunning(pack), VipPackManager.GetTotalClaimed(1)));
    }

    /// <summary>
    /// After the first claim at one hour the rows leave 3601 seconds, enough for another hour, then
    /// 3000, too few, and last plenty of time but no claim.
    /// </summary>
    [Theory]
    [InlineData(2, 2 * Hour + 1, true)]
    [InlineData(2, Hour + 3000, false)]
    [InlineData(1, Day, false)]
    public void A_vip_claim_is_the_last_when_no_other_fits_or_is_left(int claims, int seconds, bool goesOn)
    {
        var pack = BuyVip(claims, seconds, interval: Hour);
        game.Wait(Hour);
        Assert.True(VipPackManager.CanClaim(pack));
        VipPackManager.OnClaim(pack);
        Assert.Equal(goesOn, VipPackManager.IsRunning(pack));
    }

    [Fact]
    public void Wins_fill_the_piggy_bank_and_a_full_one_is_emptied_after_its_time()
    {
        // The spread runs the lazy Select once and in order, so every win and wait happens before
        // the amounts are compared.
        int[] amounts = [.. Enumerable.Range(0, 4).Select(_ =>
        {
            PiggyBankManager.AddAmount(hardLevel: false);
            game.Wait(Hour);
            return Saved;
        })];
        Assert.Equal([10, 20, 25, 25], amounts);
        // The countdown began with the third win, which filled the bank, and two waits of an hour
        // followed. The fourth win neither added anything nor restarted it.
        Assert.Equal(2 * Day - 2 * Hour, PiggyBankManager.GetTimeRemaining());
        // The time is over, so the next win first empties the bank and then counts its own 15. A
        // remaining time of -1 means that no countdown runs.
        game.Wait(2 * Day);
        PiggyBankManager.AddAmount(hardLevel: true);
        Assert.Equal((15, -1), (Saved, PiggyBankManager.GetTimeRemaining()));
    }

    [Fact]
    public void After_a_purchase_the_next_bank_comes_with_the_next_day_and_only_for_this_player()
    {
        FillBank();
        PiggyBankManager.OnBuy();
        // Twelve hours lead exactly to the next day, so the game's clock has to start at noon. A
        // win one second earlier is lost, not saved up: bank 7 later holds 1, not 2.
        game.Wait(12 * Hour - 1);
        PiggyBankManager.AddAmount(hardLevel: false);
        Assert.Equal((false, 0), (PiggyBankManager.CanShowPiggyBankButton(), Saved));
        game.Wait(1);
        PiggyBankManager.AddAmount(hardLevel: false);
        Assert.Equal((7, 1), (PiggyBankManager.GetCurrentPackData()!.id, Saved));

        // Which bank comes next is kept in the player's save, not in the tables. The reload is
        // needed because DataManager holds the data in memory.
        DataSyncUtils.DeleteAllKeyWithIgnore();
        DataManager.Get().ReloadAll();
        Assert.Equal(0, PiggyBankManager.GetCurrentPackData()!.id);
    }

    /// <summary>
    /// The bank runs out 48 hours after it is full. Offsets of -2 and 2 hours give 46 and 50, while
    /// -3 days would lie 24 hours in the past, and another reminder with its own time and layout is
    /// chosen. A blank template adds no ending to the layout name.
    /// </summary>
    [Theory]
    [InlineData(-2 * Hour, "_wide", 46, "layout_noti_piggy3_wide")]
    [InlineData(-3 * Day, "_wide", 58, "layout_noti_piggy2_wide")]
    [InlineData(2 * Hour, " ", 50, "layout_noti_piggy1")]
    public void A_full_piggy_bank_reminds_the_player(int lastOffset, string template, int hours, string layout)
    {
        game.Rules.piggyBankPush3 = lastOffset;
        game.Rules.localPushTemplate = template;
        PiggyBankManager.CheckPushNotification();
        Assert.Empty(game.Notifications.Waiting.Values);
        FillBank();
        PiggyBankManager.CheckPushNotification();
        var reminder = Assert.Single(game.Notifications.Waiting.Values);
        Assert.Equal((100000, game.Now.AddHours(hours), layout), (reminder.Id, reminder.At, reminder.Layout));
    }
}
