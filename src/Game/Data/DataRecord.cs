/// <summary>A category with a record of its own under the bare key. Whoever changes the record saves and journals it.</summary>
public abstract class DataRecord<T>(string storageKey) : DataItemBase(storageKey) where T : class, new()
{
    T? record;

    /// <summary>Read on first use.</summary>
    protected T Record => record ??= Read(null);

    protected void SaveRecord() => PlayerPrefsManager.SetString(objectStorageKey, JsonUtils.SerializeObject(Record));

    /// <summary>Tells the server of one entry of the record.</summary>
    protected void AddChangedData(string k, object v) => DataSyncUtils.AddChangedKey(objectStorageKey, k, v);

    public override bool HasRecord => true;
    public override string ObjectValueToJson() => JsonUtils.SerializeObject(Record);

    public override void LoadAll(string? intValue = null, string? floatValue = null, string? stringValue = null, string? objectValue = null)
    {
        base.LoadAll(intValue, floatValue, stringValue, objectValue);
        record = string.IsNullOrEmpty(objectValue) ? null : Read(objectValue);
    }

    public override void Reset()
    {
        base.Reset();
        record = null;
    }

    T Read(string? given) => SavedText.Read<T>(objectStorageKey, given) ?? new T();
}
