using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>Offers to pay with gems for the coins that an upgrade still takes.</summary>
public sealed class UpgradeConvertController : UIPopup
{
    Action? onBuyCallBack;

    public Button btnBuy = null!;
    public Label txtCoinYouNeed = null!, txtCoin = null!, txtGem = null!;
    public List<Image> imgCoins = [];

    protected override void InitEvents() => btnBuy.AddListener(() =>
    {
        var buy = onBuyCallBack;
        onBuyCallBack = null;
        buy?.Invoke();
        OnHideAnimation();
    });

    /// <param name="coinNeed">Coins that are missing.</param>
    /// <param name="coinConvert">Coins there are; they are spent too.</param>
    public void Init(int hotelId, int coinNeed, int gemConvert, int coinConvert, Action callBack)
    {
        onBuyCallBack = callBack;
        (txtCoinYouNeed.Text, txtCoin.Text, txtGem.Text) = ($"{coinNeed}", $"{coinConvert}", $"{gemConvert}");
        foreach (var coin in imgCoins) coin.Sprite = CommonResources.LoadIconCoin(hotelId);
    }
}
