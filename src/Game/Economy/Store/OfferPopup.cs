using Lobbyhop.Host.Interface;

/// <summary>A popup that sells one product for money.</summary>
public abstract class OfferPopup : UIPopup
{
    public Button btnBuy = null!;
    public StorePrice txtPrice = null!;

    /// <summary>Asks the store; the player is online.</summary>
    protected abstract void Buy();

    protected override void InitEvents() => btnBuy.AddListener(() =>
    {
        if (UIUtils.RequireInternet()) Buy();
    });

    /// <summary>For the end of a purchase, which the popup may not live to see.</summary>
    protected void CloseIfOpen()
    {
        if (Alive) OnHideAnimation();
    }
}
