/// <summary>From which level of which hotel a feature is open, and, if they differ, from when its button is seen.</summary>
public sealed class UnlockData
{
    public int region;
    public int hotel;
    public int level;

    // -1: the button comes with the feature.
    public int hotel_btn = -1;
    public int level_btn = -1;
    public int region_btn = -1;

    public UnlockData() { }

    public UnlockData(int region, int hotel, int level) => (this.region, this.hotel, this.level) = (region, hotel, level);

    /// <summary>For the term "unlock_text": the level to win first, and where.</summary>
    public Dictionary<string, string> GetTextParams() =>
        new() { ["LEVEL"] = $"{level - 1}", ["HOTEL_NAME"] = HotelUtils.GetHotelNameI18n(hotel) };
}
