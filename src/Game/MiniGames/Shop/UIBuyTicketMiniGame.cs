/*
 * Shows up to three ways to get mini-game tickets and carries out the chosen one. OnShow fills in
 * the prices and lets switches in the global table decide which buttons appear; the gem text is
 * then recomputed every second. Gem and video clicks first check whether tickets are full, and a
 * gem or stone click compares the balance with the price before anything is granted. A player
 * short of stones is led to the conversion popup or, without enough coins, to a message that can
 * start a hotel level. Completed purchases end in OnHideAnimation.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>Tickets for gems, for stones or for a video.</summary>
public sealed class UIBuyTicketMiniGame : UIPopup
{
    const TRACK_EVENT_NAME ChangeType = TRACK_EVENT_NAME.BUY_MINIGAME_TICKET;
    const int TicketsForStones = 1;

    public Button btnBuy = null!, btnStone = null!, btnWatch = null!;
    public Label txtGem = null!, txtStone = null!;

    static TableGlobal Rules => TableManager.Instance.tableGlobal;

    public static void Open() => PopupManager.Instance.OpenPopup(UIConstants.UIBuyTicketMiniGame);

    public override void OnShow()
    {
        base.OnShow();
        ShowGemOffer();
        this.InvokeRepeatingSafe(ShowGemOffer, 1, 1);
        ShowPrice(txtStone, TicketsForStones, Rules.ticketMiniGameCostStone);
        btnBuy.Node.Active = Rules.ticketBuyGemMiniGame == 1;
        btnStone.Node.Active = Rules.ticketBuyStoneMiniGame == 1;
        // The table switch alone is not enough: a rewarded video must also be available at the
        // moment the popup opens.
        btnWatch.Node.Active = Rules.ticketBuyAdsMiniGame == 1 && AllAdsManager.Instance.IsCanShowRewardedVideo();
        ShowOnTopBar(static bar => bar.ShowTopBarGemStone());
    }

    /// <summary>Tickets beyond the maximum would be lost, so they are not promised.</summary>
    void ShowGemOffer()
    {
        // The repeating call can still come while the popup is closing, and then the text is left
        // alone.
        if (IsClosing) return;
        // With a pack of 5 and 2 tickets missing, the text promises 2 tickets, while the price
        // stays that of the whole pack.
        if (IsFull) txtGem.SetTextI18n("heart_full");
        else ShowPrice(txtGem, Math.Min(Rules.ticketMiniGameBuyNum, TicketMiniGameManager.GetMissing()), Rules.ticketMiniGameCost);
    }

    static void ShowPrice(Label label, int tickets, int price) => label.SetTextI18n("MiniGame/txt_buy_ticket",
        new Dictionary<string, string> { ["TICKET"] = $"{tickets}", ["AMOUNT"] = $"{price}" });

    protected override void InitEvents()
    {
        btnBuy.AddListener(OnClickBtnBuy);
        btnStone.AddListener(OnClickBtnStone);
        btnWatch.AddListener(OnClickBtnWatch);
    }

    /// <summary>With time, tickets come back under the open popup. Only those for stones go beyond the maximum.</summary>
    static bool IsFull => TicketMiniGameManager.IsFull();

    void OnClickBtnBuy()
    {
        // The stock may have filled up since the last refresh of the text, so it is checked again
        // before any gems are taken.
        if (CloseIf(IsFull)) return;
        GameAnalytics.TrackEvent("BuyTicketMiniGameByGem");
        if (CurrencyManager.GetGem() < Rules.ticketMiniGameCost)
        {
            // Nothing has been granted or charged at this point, and the popup stays open, so the
            // player can press again after getting gems.
            UIUtils.OpenSmallIAP(Rules.ticketMiniGameCost);
            return;
        }
        TicketMiniGameManager.AddTicket(Rules.ticketMiniGameBuyNum);
        CurrencyManager.CostGem(Rules.ticketMiniGameCost, GameAnalytics.Purchase(ChangeType));
        OnHideAnimation();
    }

    /// <summary>
    /// Has no check for full tickets, unlike the gem and video clicks, because this ticket may
    /// exceed the maximum.
    /// </summary>
    void OnClickBtnStone()
    {
        GameAnalytics.TrackEvent("BuyTicketMiniGameByStone");
        if (DataMiniGame.GetNumStone() < Rules.ticketMiniGameCostStone)
        {
            OfferStones();
            return;
        }
        DataMiniGame.CostStone(Rules.ticketMiniGameCostStone, new() { ["change_type"] = ChangeType });
        DataMiniGame.AddTicket(TicketsForStones, raiseEvent: true, new() { ["change_type"] = ChangeType });
        OnHideAnimation();
    }

    static void OfferStones()
    {
        // The ratio is the coin price of one stone, so -1 means that no hotel can pay for even a
        // single stone.
        if (CurrencyManager.GetEnoughCoinHotelId(Rules.convertRatioCoinToStoneMiniGame) != -1)
        {
            PopupManager.Instance.OpenPopup(UIConstants.UIConvertStoneMiniGame);
            return;
        }
        UIUtils.ShowMsgBox(new()
        {
            title = "MiniGame/title_not_enough_coin",
            message = "MiniGame/content_not_enough_coin",
            yesText = "btn_play",
            chooseYes = GoToHotelLevel,
        });
    }

    static void GoToHotelLevel()
    {
        // Popups close first, this one included, then the mini-game is left, and only then is the
        // map's play button triggered. Without a map the last step does nothing.
        PopupManager.Instance.CloseAllPopups();
        MiniGameController.Instance.QuitGameFinishBuyTicket();
        UIMap.Instance?.OnClickBtnPlay(null);
    }

    void OnClickBtnWatch()
    {
        if (CloseIf(IsFull)) return;
        UIUtils.WatchVideo(btnWatch.Node, "MINIGAME_TICKET_WATCH", WatchAdsPlace.normal, () =>
        {
            // The callback runs after the video, when the popup may already be gone. The tickets
            // are therefore added first and unconditionally, and only the hiding depends on Alive.
            TicketMiniGameManager.AddTicket(Rules.ticketMiniGameRewardVideoNum);
            if (Alive) OnHideAnimation();
        }, "BuyTicketMiniGameByWatchAds");
    }

    public override void OnHideAnimation()
    {
        base.OnHideAnimation();
        if (MiniGameController.Instance.IsPlaying()) TopBarManager.Instance.HideTopBar();
    }
}
