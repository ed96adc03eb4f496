/// <summary>The outfits that the player owns and uses.</summary>
public sealed class DataFashion() : DataRecord<DataFashionModel>("fashion");
