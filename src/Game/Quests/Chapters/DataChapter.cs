/// <summary>Progress of the chapters' quests, by quest id.</summary>
public sealed class DataChapter() : DataRecord<Dictionary<int, QuestData>>("chapter");
