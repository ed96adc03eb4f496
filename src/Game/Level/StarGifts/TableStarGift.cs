/// <summary>Boxes for stars, by "hotel" and its id, or "hotel_all".</summary>
public sealed class TableStarGift
{
    public Dictionary<string, List<StarGiftData>> data = [];
}
