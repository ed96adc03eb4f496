/// <summary>The player's world tour.</summary>
public sealed class DataWorldTour() : DataItemBase("world_tour");
