/// <summary>The player's candy board.</summary>
public sealed class DataHalloween() : DataItemBase("halloween");
