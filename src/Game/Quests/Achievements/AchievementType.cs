/// <summary>A normal achievement is known to its counter by its id; the other kinds belong to a hotel.</summary>
public enum AchievementType { Normal, CountFood, CountUpgrade, CountWinLevel }
