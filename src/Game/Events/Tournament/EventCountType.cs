namespace EventHT;

/// <summary>What earns points in a tournament.</summary>
public enum EventCountType { EarnCoin = 1, Like = 2, Smile = 3, WinLevel = 4, MatchKey = 5, CleanRoom = 6, Drink = 7 }
