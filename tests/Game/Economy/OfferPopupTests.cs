/*
 * Opens the popups of three offers and changes the clock or the saved state around them. A tap has
 * to be judged by what the offer's manager knows at that moment, not by what the popup last drew.
 * Dates come from the server time, which the tests set with TimeUtils.SyncServerTime before they
 * open a popup.
 */
namespace Lobbyhop.Tests;

/// <summary>Popups refresh their buttons once a second, so a tap can come after the state has changed.</summary>
public sealed class OfferPopupTests : IDisposable
{
    readonly InterfaceGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Two_taps_on_a_vip_claim_pay_once_and_clear_the_dot()
    {
        var pack = VipPackManager.Table.vipPack1;
        // The purchase happens on one day and the popup opens on the next, when a daily reward is
        // due.
        TimeUtils.SyncServerTime(new(2026, 3, 7, 10, 0, 0));
        VipPackManager.OnBuy(pack);
        TimeUtils.SyncServerTime(new(2026, 3, 8, 10, 0, 0));
        var claim = game.Open<UIVipPack>(UIConstants.UIVipPack).vipPack1.btnGetNow;
        int gems = CurrencyManager.GetGem();
        Assert.True(VipPackManager.HasClaimAvailable());

        claim.Click();
        // No frame passes in between, so the button still looks ready and the claim itself must
        // refuse.
        claim.Click();
        Assert.Equal(gems + pack.daily_reward[0].number, CurrencyManager.GetGem());
        Assert.False(VipPackManager.HasClaimAvailable());
    }

    /// <summary>
    /// The start belongs to the offer and the end does not: at 23:59:59 on the last day it is
    /// already over.
    /// </summary>
    [Theory]
    [InlineData("2027/03/21 23:59:59", false)]
    [InlineData("2027/03/22 00:00:00", true)]
    [InlineData("2027/04/05 23:59:58", true)]
    [InlineData("2027/04/05 23:59:59", false)]
    [InlineData("2027/11/01 12:00:00", false)]
    public void The_easter_offer_opens_by_itself_only_between_its_dates(string now, bool opens)
    {
        var offer = TableManager.Instance.tableEasterDay;
        offer.time_start = "2027/03/22 00:00:00";
        offer.time_end = "2027/04/05 23:59:59";
        DataManager.Get().GetDataHotel(1).Level = 40;
        TimeUtils.SyncServerTime(DateTimeUtils.Parse(now)!.Value);
        // CanAutoPopup returns the step that may open the popup, so the result is called at once.
        // The popup and the map button must agree.
        EasterDayManager.CanAutoPopup(null)();
        Assert.Equal((opens, opens), (PopupManager.Instance.IsActivePopup(UIConstants.UIEasterDay), EasterDayManager.CanShowButton()));
    }

    [Fact]
    public void A_piggy_bank_that_is_emptied_while_its_popup_is_open_is_not_sold()
    {
        DataManager.Get().GetDataHotel(1).Level = 40;
        while (!PiggyBankManager.IsFull()) PiggyBankManager.AddAmount(hardLevel: true);
        var popup = game.Open<UIPiggyBank>(UIConstants.UIPiggyBank);
        DataManager.Get().common.SetString("pg_timer", "2000/01/01 00:00:00");
        // Called for its effect, not its answer: with a timer long past, the bank is emptied here
        // while the popup still shows it as full.
        PiggyBankManager.CanShowPiggyBankButton();

        popup.btnBuy.Click();
        game.Run(1);
        // No purchase was made, although the click came before a refresh. The second that has run
        // since lets the popup show 0 and swap its buttons.
        Assert.Equal(0, DataManager.Get().currency.TotalBuyIAP);
        Assert.Equal(("0", false, true), (popup.txtQuantity.Text, popup.btnBuy.IsActive, popup.btnBuyDis.IsActive));
    }
}
