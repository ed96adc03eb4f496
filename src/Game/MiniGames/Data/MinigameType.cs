/// <summary>The games by their ids. Only quests use <see cref="AnyGame"/>.</summary>
public enum MinigameType { AnyGame, BallSort, MemoryGrid, MemoryCard, LinkDot }
