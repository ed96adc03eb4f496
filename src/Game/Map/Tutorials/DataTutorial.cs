/// <summary>Which tutorials are done.</summary>
public sealed class DataTutorial() : DataItemBase("tutorial");
