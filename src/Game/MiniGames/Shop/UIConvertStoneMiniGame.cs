/*
 * Exchanges coins for stones at Ratio coins each. The text in the input field is the only record
 * of the chosen number: Stones parses it on each read, and CheckDataBuy updates the price and
 * buttons after a change. Opening the popup and picking a hotel both go through SetHotel, which
 * proposes the largest affordable number. A conversion leaves the popup open with a fresh proposal
 * from the remaining coins.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>Turns one hotel's coins into stones. The player picks the hotel and the number.</summary>
public sealed class UIConvertStoneMiniGame : UIPopup
{
    const float RiseBy = 90, RiseSeconds = 1;

    public TextField input = null!;
    public Label txtCoin = null!, txtHotel = null!, txtAdded = null!;
    public Image imgCoin = null!;
    public Button btnOk = null!, btnOkDisabled = null!, btnMinus = null!, btnAdd = null!, btnChooseHotel = null!, btnCloseHotel = null!;
    public Node hotelPanel = null!, hotelRoot = null!;
    public MiniGameHotelItem hotelItem = null!;

    int hotelId = 1;
    bool isCreatHotelList;

    static int Ratio => TableManager.Instance.tableGlobal.convertRatioCoinToStoneMiniGame;
    /// <summary>
    /// Integer division rounds down: 250 coins at a ratio of 100 pay for 2 stones, and 50 coins
    /// stay with the hotel. The ratio must not be zero.
    /// </summary>
    int Affordable => CurrencyManager.GetCoin(hotelId) / Ratio;
    /// <summary>
    /// Empty text, text that is no number and a number too large for an int all read as 0, which
    /// CanConvert refuses.
    /// </summary>
    int Stones => int.TryParse(input.Text, out int stones) ? stones : 0;
    bool CanConvert => Stones > 0 && Stones <= Affordable;

    public override void OnShow()
    {
        base.OnShow();
        // Prefers a hotel that can pay for at least one stone; on -1 the current hotel stays,
        // which is hotel 1 at first.
        SetHotel(CurrencyManager.GetEnoughCoinHotelId(Ratio) is not -1 and var rich ? rich : hotelId);
    }

    protected override void InitEvents()
    {
        input.Changed += _ => CheckDataBuy();
        btnMinus.AddListener(() => SetStones(Math.Max(0, Stones - 1)));
        // There is no upper limit here. Going past the affordable number makes CheckDataBuy swap
        // the OK button for its disabled twin.
        btnAdd.AddListener(() => SetStones(Stones + 1));
        btnOk.AddListener(OnClickBtnOk);
        btnOkDisabled.AddListener(() =>
            TipText.Create(btnOkDisabled.Node, TipDirection.Up, "MiniGame/txt_convert_not_enough", textWidth: 450));
        btnChooseHotel.AddListener(OnClickBtnChooseHotel);
        btnCloseHotel.AddListener(() => hotelPanel.Active = false);
    }

    /// <summary>Proposes as many stones as that hotel can pay for.</summary>
    void SetHotel(int id)
    {
        hotelId = id;
        hotelPanel.Active = false;
        imgCoin.Sprite = CommonResources.LoadIconCoin(id);
        HotelUtils.ShowName(txtHotel, id);
        SetStones(Affordable);
    }

    void SetStones(int stones)
    {
        input.Text = stones.ToString();
        CheckDataBuy();
    }

    void CheckDataBuy()
    {
        // Shows the price of the chosen number, or all the hotel's coins if none is chosen. The
        // cast to long matters for typed numbers: 1,000,000 stones at 5,000 coins would overflow
        // an int.
        txtCoin.Text = (Stones > 0 ? (long)Stones * Ratio : CurrencyManager.GetCoin(hotelId)).ToString();
        btnOk.Node.Active = CanConvert;
        btnOkDisabled.Node.Active = !CanConvert;
        ShowUsable(btnMinus, Stones > 1);
        ShowUsable(btnAdd, Stones < Affordable);
    }

    /// <summary>
    /// Only the opacity changes, so a dimmed button still takes clicks and its handler has to cope
    /// with them.
    /// </summary>
    static void ShowUsable(Button button, bool usable) => button.Node.Opacity = usable ? 1 : .4f;

    void OnClickBtnOk()
    {
        if (!CanConvert) return;
        int stones = Stones;
        DataMiniGame.AddStone(stones, raiseEvent: true, new() { ["change_type"] = "ConvertStoneByCoin" });
        // The product fits an int because CanConvert has limited the stones to what the hotel's
        // coins can pay for.
        CurrencyManager.CostCoin(hotelId, stones * Ratio, new() { ["change_type"] = "ConvertStoneByCoin" });
        GameAnalytics.TrackEvent("ConvertCoinToStoneMiniGame");
        ShowAdded(stones);
        SetStones(Affordable);
    }

    void ShowAdded(int stones)
    {
        // Each conversion floats its own copy, so quick repeats do not disturb one another, and
        // the template stays in place.
        var copy = txtAdded.Node.Copy();
        copy.Active = true;
        copy.Get<Label>()!.Text = "+" + stones;
        copy.MoveAtTo(copy.At + new Vector2(0, RiseBy), RiseSeconds).Then(copy.Destroy);
    }

    void OnClickBtnChooseHotel()
    {
        hotelPanel.Active = true;
        hotelRoot.BounceIn(Node);
        if (isCreatHotelList) return;
        // The rows are created on the first opening only; without this flag each opening would add
        // the same hotels again.
        isCreatHotelList = true;
        foreach (var hotel in HotelDataManager.GetListMapData().Where(h => HotelDataManager.IsUnLock(h.hotel_id)))
            hotelItem.Node.Copy().Get<MiniGameHotelItem>()!.InitData(hotel, () => SetHotel(hotel.hotel_id));
    }
}
