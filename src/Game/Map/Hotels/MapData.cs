/// <summary>A hotel's row in the hotel table.</summary>
public sealed class MapData
{
    public int hotel_id;
    public int region_id;

    /// <summary>Stands before the key of the hotel's name.</summary>
    public string prefix_multi = "";
    public int total_level;

    /// <summary>Empty: the icon that comes with the game.</summary>
    public string icon_url = "";

    /// <summary>For the player's first visit.</summary>
    public List<GameRewardItem>? rewards;
}
