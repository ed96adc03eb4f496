/// <summary>The player's tulip event.</summary>
public sealed class DataTulip() : DataItemBase("tulip");
