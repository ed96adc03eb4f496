/// <summary>A stage number for each level. Only full pushes carry it today.</summary>
public sealed class DataLevelStage(string storageKey) : DataItemBase(storageKey)
{
    public int stage { get => GetInt("stage"); set => SetInt("stage", value); }
}
