using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>Several rewards for one price. Kinds that the layout has no slot for are granted without being shown.</summary>
public sealed class BundleItem : BundleBase
{
    public Button btnBuy = null!;
    public StorePrice txtPrice = null!;
    public Label txtName = null!;
    public Image imgIcon = null!, imgBG = null!;
    public Node saleEventRoot = null!, mostPopular = null!, bestValue = null!;

    public BundleItemData data { get; private set; } = null!;

    protected override void OnStart() => btnBuy.AddListener(OnClickBtnBuy);

    /// <param name="saleEvent">The row comes from a sale of the server.</param>
    public void Init(BundleItemData data, bool saleEvent)
    {
        this.data = data;
        txtPrice.Show(data.productId);
        txtName.SetTextI18n("Shop/bundle_" + data.id);
        imgIcon.Sprite = CommonResources.GetSpriteShopAtlas(data.image);
        imgBG.Picture = "bundle_bg_" + data.sprite_bg;
        saleEventRoot.Active = saleEvent;
        mostPopular.Active = data.item_type == 1;
        bestValue.Active = data.item_type == 2;
        foreach (var slot in Node.GetAllBelow<RewardItem>()) slot.ShowIfIn(data.rewards);
    }

    void OnClickBtnBuy() => ShopController.Instance!.BuyProduct(
        data.productId, new(data.rewards), data.price, ShopController.Report(TRACK_EVENT_NAME.BUY_IAP_BUNDLE, data.productId),
        "BUNDLE", data.name);
}
