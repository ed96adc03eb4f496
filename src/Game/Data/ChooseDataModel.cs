/// <summary>What a player reads of one copy of the saved data before choosing.</summary>
public sealed class ChooseDataModel
{
    public int regionId = 1;
    public int hotelId = 1;
    public string hotelName = "";
    public int level = 1;
    public int coin;
    public int gem;
    public string device = "";

    /// <summary>Of the last push.</summary>
    public string time = "";
    public Action? onChooseData;
}
