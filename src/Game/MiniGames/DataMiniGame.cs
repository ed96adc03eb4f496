/// <summary>Tickets, stones, rubies and records of the mini-games.</summary>
public sealed class DataMiniGame() : DataItemBase("minigame");
