namespace GamePlay;

/// <summary>What a thing of the hotel is in.</summary>
public enum ItemStatus { Owner = 0, Free = 1, Working = 2, None = 3, CheckIn = 4, CheckOut = 5, Dirty = 6, Order = 7 }
