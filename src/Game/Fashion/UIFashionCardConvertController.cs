using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>Offers to pay gems for the outfit cards that the player lacks.</summary>
public sealed class UIFashionCardConvertController : UIPopup
{
    public Button btnBuy = null!;
    public Label txtCoinYouNeed = null!, txtCoin = null!, txtGem = null!;

    public void Init(int cardsNeeded, int gems, int cardsOwned, Action onBuy)
    {
        txtCoinYouNeed.Text = $"{cardsNeeded}";
        txtGem.Text = $"{gems}";
        txtCoin.Text = $"{cardsOwned}";
        btnBuy.AddListener(() =>
        {
            onBuy();
            OnHideAnimation();
        });
    }
}
