/// <summary>Which counters the top bar shows. Popups lay theirs over the one below and take it off again.</summary>
public sealed class TopBarConfig
{
    /// <summary>Whose coins: -1 or 0 the current hotel's, -2 the newest one's, else that hotel's.</summary>
    public int hotelId;

    /// <summary>Carried for others; the bar does nothing with it.</summary>
    public bool blockClick;
    public bool showGem, showCoin, showHeart, showAddGem, showAllBoost, showCard, showCardDeco, showRuby, showStone, showCandy;

    /// <summary>Reads all balances anew when it is applied.</summary>
    public bool updateText = true;
}
