/// <summary>Today's progress of the daily quests, by their ids.</summary>
public sealed class DataDailyQuest() : DataRecord<Dictionary<int, DailyQuestData>>("daily_quest");
