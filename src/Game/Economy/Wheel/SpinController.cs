/*
 * Runs the popup of the lucky wheel. SpinManager.Spin draws the slice, takes the price and grants
 * the reward before the wheel moves, so the turn and the reward screen only present a settled
 * result. Control passes from OnClickBtnSpin through SpinTheWheel and ShowReward to
 * OnClickBtnClaim. isSpining stays true along that path and blocks a second spin, closing, and a
 * price redraw at the change of day.
 */
using GamePlay;
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>The lucky wheel: a spin for coins of the current hotel, the first of the day for free.</summary>
public sealed class SpinController : UIPopup
{
    const float TurnSeconds = 6, ResultDelay = .5f, FlareSeconds = .8f;
    const string AfterSpinTutorial = "mtut_spin_end", OtherHotelTutorial = "mtut_spin_cb";

    public Node wheel = null!, arrow = null!, rewardBg = null!, rewardFrame = null!, objParticle = null!;
    public Node groupPrice = null!, groupFreePrice = null!;
    public List<SpinItem> listRewardUI = [];
    public Button btnSpin = null!, btnCollect = null!;
    public Image imgCoin = null!;
    public Label txtPrice = null!;
    public GameRewardArrow gameReward = null!;

    /// <summary>From the start of the turn until the reward is collected.</summary>
    bool isSpining;

    static List<ModelSpinWheel> Slices => TableManager.Instance.tableSpin.spinData;
    static TutorialMapManager Tutorials => TutorialMapManager.Instance;

    public override void OnShow()
    {
        base.OnShow();
        // Views and slices are matched by index, so the table needs at least as many slices as
        // there are views.
        foreach (var (index, view) in listRewardUI.Index()) view.InitData(Slices[index], index);
        imgCoin.Sprite = CommonResources.LoadIconCoin(GamePlayManager.currentHotel);
        ShowPrice();
        ShowOnTopBar(static bar => bar.ShowTopBarCustom(new() { showGem = true, showCoin = true, showHeart = true, hotelId = -1 }));
        if (!Tutorials.IsRunning) ExplainOtherHotel();
    }

    protected override void InitEvents()
    {
        btnSpin.AddListener(OnClickBtnSpin);
        btnCollect.AddListener(OnClickBtnClaim);
        this.Listen<NewDayEvent>(_ =>
        {
            // ShowPrice would bring the spin button back in the middle of a turn. Collecting calls
            // it anyway, and the new day's price shows then.
            if (!isSpining) ShowPrice();
        });
    }

    void ShowPrice()
    {
        int price = SpinManager.GetPriceToSpin();
        txtPrice.Text = price.ToString();
        groupFreePrice.Active = price == 0;
        groupPrice.Active = price > 0;
        btnSpin.Node.Active = true;
    }

    void OnClickBtnSpin()
    {
        if (isSpining) return;
        int price = SpinManager.GetPriceToSpin();
        if (CurrencyManager.GetCoin(GamePlayManager.currentHotel) < price)
        {
            TellCoinsAreMissing(price);
            return;
        }
        int slice = SpinManager.Spin();
        // Nothing was paid in this case, so the button stays usable.
        if (slice == -1)
        {
            UIUtils.UnExpectedErrorNotice();
            return;
        }
        isSpining = true;
        btnSpin.Node.Active = false;
        // The upper bound is exclusive, so this asks for 2 or 3 turns.
        SpinTheWheel(Stage.Random.Next(2, 4), slice);
        // The spin has changed the next price, on which the map button's notice depends.
        UIMap.Instance?.RefreshButtonOnMap();
    }

    /// <summary>Turns clockwise until the pointer is in the middle of that slice.</summary>
    void SpinTheWheel(int turns, int slice)
    {
        float anglePerItem = 360f / listRewardUI.Count;
        // Clockwise is a falling angle. With 8 slices, 2 turns and slice 3, this is -1080 + 45 *
        // 3.5 = -922.5, which is the same position as 157.5. The extra turn makes up for the
        // slice's offset, so the wheel never makes fewer than the asked turns.
        float end = -360 * (turns + 1) + anglePerItem * (slice + .5f);
        // Brings the angle left by the last spin into the range from 0 up to 360, so that turns do
        // not add up: -922.5 becomes 157.5, the same position.
        float start = (wheel.Rotation % 360 + 360) % 360;
        Node.Sequence().Append(Node.Count(start, end, TurnSeconds, angle => wheel.Rotation = angle))
            .Wait(ResultDelay).Then(() => ShowReward(Slices[slice].rewards));
        AudioManager.Instance.PlayAudio(AudioConstant.Spin_Wheel);
    }

    void ShowReward(List<GameRewardItem> rewards)
    {
        // The slices' pictures stay scaled to nothing until the fade after collecting ends.
        foreach (var view in listRewardUI) view.HideFx();
        rewardBg.Active = true;
        // The last collecting faded this node to 0, so it must be made opaque again.
        rewardBg.Opacity = 1;
        rewardFrame.Scale = new(rewards.Count == 1 ? 1.8f : 1);
        gameReward.SetUIData(rewards, isShowAnim: true);
        SetResultShown(true);
        AudioManager.Instance.PlayAudio(AudioConstant.Open_Small_Gift);
    }

    void SetResultShown(bool shown)
    {
        btnCollect.Node.Active = shown;
        objParticle.Active = shown;
        arrow.Active = !shown;
    }

    void OnClickBtnClaim()
    {
        isSpining = false;
        SetResultShown(false);
        ShowPrice();
        gameReward.HideAllReward();
        rewardBg.FadeTo(0, FlareSeconds).Then(() =>
        {
            rewardBg.Active = false;
            foreach (var view in listRewardUI) view.ShowFx();
        });
        // If this tutorial starts, the one about other hotels waits for its end; otherwise it is
        // not tried here.
        if (Tutorials.CheckCustomTut(AfterSpinTutorial)) Tutorials.SetOnFinishCallBack(ExplainOtherHotel);
        // Spin granted the rewards without a notice, so that the screen would not give the result
        // away; listeners learn of them now.
        CurrencyManager.RaiseCurrencyEvent();
    }

    static void ExplainOtherHotel()
    {
        if (GamePlayManager.currentHotel != 1) Tutorials.CheckCustomTut(OtherHotelTutorial);
    }

    /// <summary>Offers to go to a hotel that has enough, if there is one.</summary>
    void TellCoinsAreMissing(int price)
    {
        // -1 means that no hotel has enough coins for this price.
        int hotel = CurrencyManager.GetEnoughCoinHotelId(price);
        if (hotel == -1)
        {
            UIUtils.Notice("Spin/no_coins");
            return;
        }
        UIUtils.ShowMsgBox(new()
        {
            title = "notice",
            message = "Spin/coins_elsewhere",
            yesText = "Popup/btn_yes",
            noText = "Popup/btn_no",
            chooseYes = () =>
            {
                OnHideAnimation();
                BundleGamePlayManager.DownloadOrOpenMapHotel(hotel, static () => UIMap.Instance?.OnClickBtnSpin());
            },
        });
    }

    public override void OnClickBtnOutSide() => OnClickBtnClose();

    public override void OnClickBtnClose()
    {
        // Closing is refused until the reward is collected, because OnClickBtnClaim is what sends
        // the currency notice.
        if (!isSpining) OnHideAnimation();
    }
}
