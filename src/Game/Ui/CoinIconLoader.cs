using Lobbyhop.Host.Drawing;

/// <summary>Shows the coin of the current hotel.</summary>
public sealed class CoinIconLoader : Component
{
    /// <summary>Left out: the picture it is on.</summary>
    public Image? imgCoin;

    protected override void OnStart()
    {
        if ((imgCoin ?? Node.Get<Image>()) is { } coin) coin.Sprite = CommonResources.LoadIconCoin(GamePlay.GamePlayManager.currentHotel);
    }
}
