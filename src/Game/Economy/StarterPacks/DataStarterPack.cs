/// <summary>What the player did with the starter offers.</summary>
public sealed class DataStarterPack() : DataItemBase("starter_pack");
