namespace EventEndless;

/// <summary>What a run scores.</summary>
public enum EventCountBy { Coin = 1, Like = 2, Smile = 3, Key = 4, MatchKey = 5 }
