using Decorate;
using Lobbyhop.Host.Interface;

/// <summary>The bar at the top of the screen with what the player owns. <see cref="TopBarManager"/> says what it shows.</summary>
public sealed partial class TopBarController : Component
{
    const float CountSeconds = 1, CandySeconds = .7f, DecorateSeconds = .8f;

    public TopBarCounter coinRoot = null!, gemRoot = null!, allBoostRoot = null!, cardRoot = null!, cardDecoRoot = null!;
    public TopBarCounter rubyRoot = null!, stoneRoot = null!, candyRoot = null!;
    public Button btnAddCoin = null!, btnAddGem = null!, btnAddHeart = null!, btnCardDeco = null!, btnAddGemBuy2Get1 = null!;
    public Node buy2Get1Root = null!;

    /// <summary>Takes every touch of the screen while it is shown.</summary>
    public Node touchBlock = null!;

    /// <summary>See <see cref="TopBarConfig.hotelId"/>.</summary>
    int hotelId = -1;

    protected override void OnEnable()
    {
        UpdateUi();
        ListenToBalances();
    }

    protected override void OnStart()
    {
        btnAddGem.AddListener(OnClickBtnAddGem);
        btnAddGemBuy2Get1.AddListener(OnClickBtnAddGem);
        btnAddHeart.AddListener(OnClickBtnAddHeart);
        btnCardDeco.AddListener(OnClickBtnCardDeco);
        btnAddCoin.AddListener(OnClickBtnAddCoin);
        buy2Get1Root.Active = false;
        EventDispatcher.onBuy2Get1Update += UpdateBuy2Get1Ui;
    }

    protected override void OnDisable()
    {
        StopHeartLoop();
        ResetHotelId();
    }

    protected override void OnDestroy() => EventDispatcher.onBuy2Get1Update -= UpdateBuy2Get1Ui;

    /// <summary>Free coins are offered by the default layout only.</summary>
    public void Show(TopBarConfig config)
    {
        heartRoot.Active = config.showHeart;
        coinRoot.Node.Active = config.showCoin;
        gemRoot.Node.Active = config.showGem;
        allBoostRoot.Node.Active = config.showAllBoost;
        cardRoot.Node.Active = config.showCard;
        cardDecoRoot.Node.Active = config.showCardDeco;
        rubyRoot.Node.Active = config.showRuby;
        stoneRoot.Node.Active = config.showStone;
        candyRoot.Node.Active = config.showCandy;
        hotelId = config.hotelId;
        btnAddGem.Node.Active = config.showAddGem;
        if (config.updateText) UpdateUi();
        btnAddCoin.Node.Active = false;
    }

    public void SetOrderInLayer(int orderInLayer) => Node.Order = orderInLayer;

    /// <summary>Reads every balance anew.</summary>
    public void UpdateUi()
    {
        coinRoot.Show(CurrencyManager.GetCoin(GetHotelId()));
        gemRoot.Show(CurrencyManager.GetGem());
        cardRoot.Show(CurrencyManager.GetFashionCard());
        rubyRoot.Show(DataMiniGame.GetNumRuby());
        stoneRoot.Show(DataMiniGame.GetNumStone());
        candyRoot.Show(DataHalloween.GetNumCandy());
        // New cards are still on their way: the map lets them fly here.
        if (!DecorateManager.cacheAddCard) cardDecoRoot.Show(CurrencyManager.GetCardDeco());
        coinRoot.imgIcon.Sprite = CommonResources.LoadIconCoin(GetHotelId());
        if (HeartsChange) UpdateHeartUiLoop();
        else UpdateHeartUi();
    }

    /// <summary>The hotel whose coins are shown.</summary>
    public int GetHotelId() => hotelId switch
    {
        -1 or 0 => GamePlay.GamePlayManager.currentHotel,
        -2 => GameUtils.GetNewestHotelId(),
        _ => hotelId,
    };

    public void ResetHotelId() => hotelId = -1;

    /// <summary>Cards are spent on a piece of furniture, or taken back.</summary>
    public void SetNumCardDeco(int numCard) => cardDecoRoot.CountTo(numCard, DecorateSeconds);

    public void ShowTouchBlock() => touchBlock.Active = true;
    public void HideTouchBlock() => touchBlock.Active = false;

    /// <summary>Once hidden, the badge stays away for the rest of the run.</summary>
    public void UpdateBuy2Get1Ui(int timeRemaining)
    {
        buy2Get1Root.Active = timeRemaining >= 1;
        if (timeRemaining <= 0) EventDispatcher.onBuy2Get1Update -= UpdateBuy2Get1Ui;
    }

    void OnClickBtnAddGem() => UIUtils.OpenShop();
    void OnClickBtnAddHeart() => PopupManager.Instance.OpenPopup(UIConstants.UIBuyHeart);
    void OnClickBtnCardDeco() => PopupManager.Instance.OpenPopup(UIConstants.UIDecorateInfor);
    void OnClickBtnAddCoin() => PopupManager.Instance.OpenPopup(UIConstants.UIFreeCoin);
}
