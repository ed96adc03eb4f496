/// <summary>Rewards to hand over, and how.</summary>
public sealed class UIRewardBoxData
{
    public int numRewardInRow = 10;
    public List<GameRewardItem> rewards = [];

    /// <summary>How the caller goes on when the player has taken them.</summary>
    public Action? onClaim;
    public Layer sortingLayer = Layer.UILayer;

    /// <summary>Whose coins the top bar shows meanwhile, see <see cref="TopBarConfig.hotelId"/>.</summary>
    public int hotelId = -2;

    /// <summary>Header lines, translated.</summary>
    public string headerText1 = "", headerText2 = "";

    /// <summary>False: they are granted already, and the box only shows them.</summary>
    public bool addReward = true;

    /// <summary>Instead of what the box would show.</summary>
    public TopBarConfig? customizeTopBar;
}
