/*
 * Shows the missing cards, their price in gems and the cards held, taken from the order once in
 * Init, and leaves payment to the callback.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>Offers to pay gems for the outfit cards that the player lacks.</summary>
public sealed class UIFashionCardConvertController : UIPopup
{
    public Button btnBuy = null!;
    public Label txtCoinYouNeed = null!, txtCoin = null!, txtGem = null!;

    public void Init(Fashion.FashionOrder order, Action onBuy)
    {
        txtCoinYouNeed.Text = $"{order.MissingCards}";
        txtGem.Text = $"{order.GemsForMissingCards}";
        txtCoin.Text = $"{CurrencyManager.GetFashionCard()}";
        btnBuy.AddListener(() =>
        {
            // The popup hides after the callback, even if that found too few gems.
            onBuy();
            OnHideAnimation();
        });
    }
}
