/// <summary>The version of each downloaded content, by its key; 0: what the game came with. The server never hears of it.</summary>
public sealed class DataDownLoad() : DataItemBase("dl");
