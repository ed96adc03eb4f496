/*
 * Covers outfits from their bonuses and unlock rules to the popup that offers them. Tests change
 * the outfit table and the saved data, then either ask the rules directly or open a popup and
 * drive it with taps, drags and game time. The constructor cuts the tables down to ids up to 16,
 * and the expected offers and counts of owned outfits depend on that.
 */
using Fashion;
using GamePlay;

namespace Lobbyhop.Tests;

public sealed class FashionTests : IDisposable
{
    readonly InterfaceGame game = new();

    /// <summary>Without outfits that were added later, which would be offered and owned too.</summary>
    public FashionTests()
    {
        Table.list_waiter.RemoveAll(static outfit => outfit.id > 16);
        Table.list_receptionist.RemoveAll(static outfit => outfit.id > 16);
    }

    public void Dispose() => game.Dispose();

    static DataFashion Saved => DataManager.Get().fashion;
    static TableFashion Table => TableManager.Instance.tableFashion;
    /// <summary>
    /// Looked up at each use, and null when the offer is not open, which the tests read as no
    /// offer.
    /// </summary>
    static UIBuyFashion? Offer => PopupManager.Instance.GetActivePopup(UIConstants.UIBuyFashion) as UIBuyFashion;

    /// <summary>
    /// Throws unless exactly one outfit has the id. Outfits added by a test therefore take ids from
    /// 91, clear of the table's own.
    /// </summary>
    static FashionData Outfit(int id) => Table.GetAll().Single(f => f.id == id);

    /// <summary>
    /// Sets the level outright, so it can also take a hotel back to a lower one.
    /// </summary>
    static void Reach(int hotel, int level)
    {
        DataManager.Get().GetDataHotel(hotel).UnLock = 1;
        DataManager.Get().GetDataHotel(hotel).Level = level;
    }

    /// <summary>
    /// An empty list means all hotels, a positive id limits the bonus to that hotel, and a negative
    /// id excludes it: -2 leaves 10 in hotel 1 and 0 in hotel 2.
    /// </summary>
    [Theory]
    [InlineData(new int[0], 10, 10, "+10% speed in all hotels")]
    [InlineData(new[] { 2 }, 0, 10, "+10% speed in Pinewood Lodge")]
    [InlineData(new[] { 1, 2 }, 10, 10, "+10% speed in Coral Bay, Pinewood Lodge")]
    [InlineData(new[] { -2 }, 10, 0, "+10% speed except in Pinewood Lodge")]
    public void A_bonus_counts_in_the_hotels_that_it_names(int[] hotels, float inFirst, float inSecond, string text)
    {
        var bonus = new FashionData { move_speed = 10, list_move_speed_hotel = [.. hotels] }.MoveSpeed;
        Assert.Equal((inFirst, inSecond, text), (bonus.In(1), bonus.In(2), bonus.GetText()));
    }

    /// <summary>
    /// An id missing from the table falls back to outfit 1, so the reward still has an icon.
    /// </summary>
    [Fact]
    public void A_reward_with_an_unknown_outfit_shows_the_first_waiter()
    {
        var reward = new GameRewardItem { type = RewardType.FASHION, fashion_id = 999 };
        Assert.Equal(Outfit(1).img_avatar, reward.GetIconName());
        Assert.NotNull(reward.GetIcon());
    }

    [Fact]
    public void What_is_worn_changes_speed_work_and_patience_and_only_the_receptionist_soothes_guests()
    {
        Table.list_waiter.Add(new() { id = 91, char_type = 1, move_speed = 10, work_time = -20, cus_checkin_patience = 50 });
        Table.list_receptionist.Add(new() { id = 92, char_type = 2, cus_checkin_patience = 10 });
        Saved.SetCurrent(Outfit(91));
        Saved.SetCurrent(Outfit(92));
        // The waiter's 10% turns 10 into 11 and leaves the receptionist at 10.
        Assert.Equal((11, 10), (APIManager.GetSpeedMainChar(10), APIManager.GetSpeedReceptionist(10)));
        // -20% of 10 is -2. Patience takes 10% of 10 from the receptionist alone, as the waiter's
        // 50 would have made it far more than 1.
        Assert.Equal((-2, 1), (APIManager.GetTimeReduceWorkByFashion(CharType.MainChar, 10), APIManager.GetCusPatienceFashion(10)));

        // A worn outfit that vanishes from the table counts as the default waiter, without its
        // bonus.
        Table.list_waiter.Remove(Outfit(91));
        Assert.Equal((10, "waiter_1"), (APIManager.GetSpeedMainChar(10), APIManager.GetMainCharName()));
    }

    [Fact]
    public void A_free_outfit_is_owned_once_its_level_is_won_and_its_purchase_made()
    {
        var outfit = new FashionData { id = 91, char_type = 1, unlock_hotel_id = 2, unlock_hotel_level = 10, unlock_paid_user_only = 1 };
        Table.list_waiter.Add(outfit);
        Reach(2, 10);
        // The level is reached but nothing was bought yet, so only the two default outfits count
        // as owned.
        Assert.Equal((false, 2), (outfit.CheckIsUnlockThisFashion(), Table.GetTotalOwned()));
        Assert.Equal("Make any purchase and beat Pinewood Lodge level 10.", outfit.GetUnlockText());
        DataManager.Get().currency.TotalBuyIAP = 1;
        Assert.Equal(3, Table.GetTotalOwned());
        // Ownership of a free outfit is worked out at each question and not stored: one level
        // lower, it is gone again. The text now leaves out the purchase, which has been made.
        Reach(2, 9);
        Assert.Equal((false, "Beat Pinewood Lodge level 10 to unlock."), (outfit.CheckIsOwnThisFashion(), outfit.GetUnlockText()));
    }

    [Fact]
    public void An_outfit_that_is_only_sold_for_money_cannot_be_worn_unpaid()
    {
        Reach(1, 40);
        // A gem price of 0 means that gems cannot buy it, not that it is free.
        Outfit(9).price_gem = 0;
        var popup = game.Open<UIFashion>(UIConstants.UIFashion);
        popup.OnSelectedFashion(Outfit(9));
        // Calls the handler directly, past the hidden button, so the handler itself has to refuse.
        popup.OnClickBtnUseThis();
        Assert.Equal((false, false), (popup.btnUseThis.IsActive, popup.btnBuyGem.IsActive));
        Assert.True(Saved.CheckUsingFashionDefault(CharType.MainChar));
    }

    /// <summary>
    /// The rows fit a price of 40 cards with 1.5 gems for each missing one: 1 missing is 1.5 and
    /// costs 2, 5 are 7.5 and cost 8, 7 are 10.5 and cost 11. The cards in hand are spent
    /// completely.
    /// </summary>
    [Theory]
    [InlineData(39, 2)]
    [InlineData(35, 8)]
    [InlineData(33, 11)]
    public void Missing_cards_cost_gems_rounded_up(int cards, int gems)
    {
        CurrencyManager.SetFashionCard(cards);
        CurrencyManager.SetGem(100);
        new FashionOrder(Outfit(4)).PayWithBoth();
        Assert.Equal((100 - gems, 0), (CurrencyManager.GetGem(), CurrencyManager.GetFashionCard()));
    }

    [Fact]
    public void Bought_and_worn_outfits_are_stored_in_the_servers_format()
    {
        Saved.SetOwn(Outfit(1));
        Saved.SetOwn(Outfit(6));
        Saved.SetOwn(Outfit(6));
        Saved.SetCurrent(Outfit(6));
        // Reading everything back shows that the values were saved and not just held in memory.
        // Outfit 1 is a default and is not listed as owned, and outfit 6 appears once although it
        // was set twice.
        DataManager.Get().ReloadAll();
        Assert.Equal("""{"ow":[],"or":[6],"us":{"wid":1,"rid":6}}""", Saved.ObjectValueToJson());
    }

    [Fact]
    public void The_offer_recommends_each_outfit_once_with_wins_between()
    {
        Reach(1, 40);
        // Each round tries to open the offer, notes the outfit, closes everything and counts one
        // win. One win after the first offer is too few for the next, two are enough, and after 10
        // and 9 nothing new remains to recommend.
        int?[] shown = [.. Enumerable.Range(0, 5).Select(_ =>
        {
            UIBuyFashion.CanAutoPopup(null)();
            int? recommended = Offer?.data.id;
            PopupManager.Instance.CloseAllPopups();
            UIBuyFashion.OnGameWin();
            return recommended;
        })];
        Assert.Equal([10, null, 9, null, null], shown);
    }

    /// <summary>
    /// Outfit 9 is on the middle page, so buying at either end brings it into view, and buying 9
    /// itself shows 10.
    /// </summary>
    [Theory]
    [InlineData(0, 9)]
    [InlineData(1, 10)]
    [InlineData(2, 9)]
    public void After_a_purchase_from_three_pages_a_neighbour_comes_into_view(int bought, int next)
    {
        Reach(1, 40);
        Reach(2, 33);
        UIBuyFashion.Open(UIBuyFashion.FindListRecommendFashion()[bought], null);
        game.Run(1);
        game.Tap(Offer!.btnBuy);
        game.Run(2);
        // The reward lies over the offer and must be claimed before the pages can close the gap.
        game.Tap(game.Stage.Find<UIGameReward>()!.btnClaim);
        game.Run(3);
        Assert.Equal((2, next), (Offer.pages.Count, Offer.data.id));
    }

    [Fact]
    public void Nothing_can_be_bought_while_the_pages_move()
    {
        Reach(1, 40);
        UIBuyFashion.Open(null, null);
        game.Run(1);
        game.Tap(Offer!.btnNext);
        // Checked with no time run after the tap, so buying is locked from the first moment of the
        // move. Once it ends, 9 is the last page and the next button is hidden.
        Assert.False(Offer.btnBuy.Interactable);
        game.Run(2);
        Assert.Equal((true, 9, false), (Offer.btnBuy.Interactable, Offer.data.id, Offer.btnNext.IsActive));
    }

    [Fact]
    public void A_drag_that_ends_within_one_frame_does_not_lock_the_offer()
    {
        Reach(1, 40);
        UIBuyFashion.Open(null, null);
        game.Run(1);
        var start = game.Stage.PlaceOf(Offer!.pages.Node);
        var end = start with { X = start.X - 40 };
        // Down, move and up follow each other without a frame between them, so the drag is over
        // before any update has seen it. The buttons must still come back.
        game.Stage.Pointers.Down(start);
        game.Stage.Pointers.Move(end);
        game.Stage.Pointers.Up(end);
        game.Run(2);
        Assert.True(Offer.btnBuy.Interactable && Offer.btnNext.Interactable);
    }

    [Fact]
    public void The_mouse_wheel_turns_a_whole_page_of_the_offer()
    {
        Reach(1, 40);
        UIBuyFashion.Open(null, null);
        game.Run(1);
        // One notch is enough for the second of two pages, and position 1 is the far end.
        game.Stage.Pointers.Wheel(game.Stage.PlaceOf(Offer!.pages.Node), -1);
        game.Run(2);
        Assert.Equal((9, 1), (Offer.data.id, Offer.pages.HorizontalPosition));
    }
}
