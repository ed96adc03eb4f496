/// <summary>Progress of the achievements, by their ids.</summary>
public sealed class DataAchievement() : DataRecord<Dictionary<int, AchievementModel>>("achi");
