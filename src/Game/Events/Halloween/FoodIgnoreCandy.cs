namespace EventHalloween;

/// <summary>Foods that carry no candy; hotel -1: in all hotels without a row.</summary>
public sealed class FoodIgnoreCandy
{
    public int hotel_id = 1;
    public List<string> foods = [];
}
