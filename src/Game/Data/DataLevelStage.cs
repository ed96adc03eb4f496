/// <summary>A stage number for each level. The game does not use it, but full pushes and pulls carry it.</summary>
public sealed class DataLevelStage(string storageKey) : DataItemBase(storageKey);
