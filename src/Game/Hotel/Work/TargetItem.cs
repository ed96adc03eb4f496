namespace GamePlay;

/// <summary>Whom a thing in the hotel belongs to.</summary>
public enum TargetItem { MainChar = 0, Customer = 1, Receptionist = 2, None = 3 }
