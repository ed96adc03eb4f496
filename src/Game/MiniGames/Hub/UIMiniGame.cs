/*
 * Builds the hub's two tabs and keeps the ticket, ruby and stone labels in step with the save.
 * OnShow copies a tile for each configured game, writes the balances and starts a timer for the
 * tickets; the shop's rows wait until its tab is first opened. Later changes arrive as events
 * without amounts, so each handler reads the balance from DataMiniGame. Closing by the button or
 * by a press outside takes the same path, which hands over nextCallBack.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>The hub: the games on one tab, the ruby shop on the other, and above both what the player owns.</summary>
public sealed class UIMiniGame : UIPopup
{
    const float CountSeconds = 1;

    static readonly PerStage<Action?> next = new(static () => null);

    public Node gameRoot = null!, shopRoot = null!, tabGameSelected = null!, tabShopSelected = null!;
    public Button btnGame = null!, btnShop = null!, btnAddTicket = null!, btnAddRuby = null!, btnAddStone = null!, btnInfor = null!;
    public Label txtTicket = null!, txtTicketTime = null!, txtRuby = null!, txtStone = null!;
    public MiniGameItem gameItem = null!;
    public MiniShopItem shopItem = null!;
    public UIPiggyBankInfor uiPiggyBankInfor = null!;

    /// <summary>
    /// In the order of the config table; the tutorial's methods rely on the first entry.
    /// </summary>
    readonly List<MiniGameItem> listMiniGameItem = [];
    bool isInitShop;

    /// <summary>Runs once, when the player next closes the hub.</summary>
    public static Action? nextCallBack { get => next.Value; set => next.Value = value; }

    /// <summary>Null while the hub is closed.</summary>
    public static UIMiniGame? Instance => Stage.Current.Find<UIMiniGame>();

    public override void OnShow()
    {
        base.OnShow();
        MiniGamePromote.ResetMode();
        foreach (var game in TableManager.Instance.tableMiniGame.config)
        {
            var tile = gameItem.Node.Copy().Get<MiniGameItem>()!;
            tile.SetData(game);
            listMiniGameItem.Add(tile);
        }
        ShowTab(shop: false);
        txtRuby.Text = DataMiniGame.GetNumRuby().ToString();
        txtStone.Text = DataMiniGame.GetNumStone().ToString();
        UpdateTicketUi();
        // Runs each second because the time left changes without any event.
        this.InvokeRepeatingSafe(UpdateTicketUi, 1, 1);
    }

    protected override void InitEvents()
    {
        btnGame.AddListener(() => ShowTab(shop: false));
        btnShop.AddListener(OnClickBtnShop);
        btnAddTicket.AddListener(UIBuyTicketMiniGame.Open);
        btnAddRuby.AddListener(OpenStore);
        btnAddStone.AddListener(OpenStore);
        btnInfor.AddListener(OnClickBtnInfor);
        this.Listen<TicketMiniGameChangeEvent>(_ => UpdateTicketUi());
        this.Listen<RubyChangeEvent>(_ => CountTo(txtRuby, DataMiniGame.GetNumRuby()));
        this.Listen<StoneChangeEvent>(_ => CountTo(txtStone, DataMiniGame.GetNumStone()));
    }

    public void OnClickBtnShop()
    {
        ShowTab(shop: true);
        GameAnalytics.TrackEvent("ClickBtnShopMiniGame");
        // The rows are copied only once, or each visit to the tab would add the whole list again.
        if (isInitShop) return;
        isInitShop = true;
        foreach (var row in TableManager.Instance.tableShopMiniGame.shop_data) shopItem.Node.Copy().Get<MiniShopItem>()!.InitData(row);
    }

    void ShowTab(bool shop)
    {
        // Each tab shows the button that leads to the other, so btnGame is visible only while the
        // shop is open.
        shopRoot.Active = tabShopSelected.Active = btnGame.Node.Active = shop;
        gameRoot.Active = tabGameSelected.Active = btnShop.Node.Active = !shop;
    }

    void UpdateTicketUi()
    {
        bool isFull = TicketMiniGameManager.IsFull();
        btnAddTicket.Node.Active = !isFull;
        txtTicket.Text = DataMiniGame.GetTicket().ToString();
        // The time left is held at zero or above, so a refill that is due but not yet counted
        // doesn't show a negative time.
        txtTicketTime.Text = isFull
            ? I18nExtension.GetTextI18n("piggy_bank_full")
            : GameUtils.GetTimeString("%mm:%ss", Math.Max(0, TicketMiniGameManager.GetTimeRecoverTimeLeft()));
    }

    void CountTo(Label label, int amount)
    {
        // The running count is stopped and the new one starts from the number on the label. If a
        // count from 100 to 150 is cut off at 120 by a new balance of 170, it goes on from 120 to
        // 170. The label must therefore hold nothing but a whole number, or int.Parse throws.
        Stage.Tweens.KillAll(label.Node);
        UIUtils.OnPlayCountAnimation(int.Parse(label.Text), amount, CountSeconds, label);
    }

    static void OpenStore() => UIUtils.OpenShop(scrollToIapItem: true, showMiniGamePack: true);

    public void OnClickBtnInfor() => uiPiggyBankInfor.Show();
    public void HideInfor() => uiPiggyBankInfor.HideBubble();

    public void AddFocusTutToFirstGame()
    {
        // Does nothing while there are no tiles. GetOrAdd keeps a repeated call from adding a
        // second component.
        if (listMiniGameItem is [var first, ..]) first.btnPlay.Node.GetOrAdd<TutorialGetPosition>().objectName = "focus_minigame_item";
    }

    /// <summary>
    /// Clicks the first tile, whichever game it holds, with the same checks as a player's click.
    /// </summary>
    public void OnClickBallShotGame() => listMiniGameItem.FirstOrDefault()?.btnPlay.Click();

    public override void OnClickBtnOutSide() => OnClickBtnClose();

    public override void OnClickBtnClose()
    {
        base.OnClickBtnClose();
        hideCallBack += nextCallBack;
        // Cleared once handed over, so that the next closing of the hub doesn't run it again.
        nextCallBack = null;
    }
}
