using Lobbyhop.Host.Drawing;

/// <summary>What something costs in a hotel's coins, in gems or in both. What costs nothing is free.</summary>
public sealed class PriceTag : Component
{
    public Image imgCoin = null!, imgGem = null!;
    public Label txtCoin = null!, txtGem = null!, txtFree = null!;

    public void Show(int hotelId, int coins, int gems)
    {
        imgCoin.Sprite = CommonResources.LoadIconCoin(hotelId);
        (txtCoin.Text, txtGem.Text) = ($"{coins}", $"{gems}");
        imgCoin.Node.Active = txtCoin.Node.Active = coins > 0;
        imgGem.Node.Active = txtGem.Node.Active = gems > 0;
        txtFree.Node.Active = coins <= 0 && gems <= 0;
    }
}
