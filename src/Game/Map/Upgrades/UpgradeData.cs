/// <summary>
/// One level of one hotel item: what it is worth in play, and what it costs to get there from the level below. The rows
/// of an item share <see cref="id"/> and <see cref="configName"/>, and count from level 1 without gaps.
/// </summary>
public sealed class UpgradeData
{
    public int id;

    /// <summary>The name that the hotel's objects use.</summary>
    public string configName = "";
    public string name = "";
    public int level;

    /// <summary>Its picture, and the picture's place on the screens; without a width it fills its frame.</summary>
    public string img = "";
    public float iconWidth;
    public float iconHeight;
    public float iconPosX;
    public float iconPosY;

    /// <summary>Seconds of work.</summary>
    public float productionTime;

    /// <summary>Seconds more that guests stay happy.</summary>
    public float bonusPatience;

    /// <summary>How many products the station holds.</summary>
    public int quantity;

    // Coins from a guest who is happy, sad or angry.
    public int foodPrice;
    public int foodSadPrice;
    public int foodAngryPrice;
    public int checkinPrice;
    public int checkinSadPrice;
    public int checkinAngryPrice;
    public int checkoutPrice;
    public int checkoutSadPrice;
    public int checkoutAngryPrice;

    /// <summary>More for the room that the guest asked for.</summary>
    public int checkinBonus;

    /// <summary>The item is there from this level of the hotel on.</summary>
    public int unlockAt;

    /// <summary>1: not bought by itself, but driven by the item that has its id among its targets.</summary>
    public int hide;
    public List<int> targetIds = [];

    /// <summary>
    /// What to buy first, the lowest number first and 0 never; where items upgrade themselves, the level from which this row counts.
    /// </summary>
    public int recommend;

    public int costCoin;
    public int costGem;

    /// <summary>Seconds until it is delivered; 0 for at once.</summary>
    public int timeDelivery;

    // The price of not waiting.
    public int coinDelivery;
    public int gemDelivery;

    public bool IsHidden => hide == 1;
}
