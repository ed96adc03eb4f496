using Lobbyhop.Host.Drawing;

/// <summary>Shows the coin of the current hotel.</summary>
public sealed class CoinIconLoader : Component
{
    public Image? imgCoin;

    protected override void OnStart()
    {
        if (imgCoin != null) imgCoin.Sprite = CommonResources.LoadIconCoin(GamePlay.GamePlayManager.currentHotel);
    }
}
