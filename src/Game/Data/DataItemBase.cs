using Newtonsoft.Json.Linq;

/// <summary>
/// One category of the player's saved state: maps of whole numbers, fractions, texts and objects under one storage key.
/// Every change is saved at once, and those of the first three are journalled for the server.
/// </summary>
public class DataItemBase
{
    readonly SavedMap<int> intValues;
    readonly SavedMap<float> floatValues;
    readonly SavedMap<string> stringValues;
    readonly SavedMap<JToken> objectValues;

    public DataItemBase(string storageKey = "")
    {
        this.storageKey = storageKey;
        intValues = new(this, "_i");
        floatValues = new(this, "_f");
        stringValues = new(this, "_s");
        objectValues = new(this, "");
    }

    public string storageKey { get; private set; }
    public string intStorageKey => intValues.Key;
    public string floatStorageKey => floatValues.Key;
    public string stringStorageKey => stringValues.Key;
    public string objectStorageKey => objectValues.Key;

    /// <summary>For another copy of the data, such as the server's: nothing is stored or journalled.</summary>
    public bool IsDetached { get; init; }

    public void SetStorageKey(string k) => storageKey = k;

    public bool HasInt(string k) => intValues.TryGet(k, out _);
    public int GetInt(string k) => intValues.TryGet(k, out int value) ? value : 0;

    /// <summary>A missing value is stored with its default, but the server does not hear of it.</summary>
    public int GetInt(string k, int v)
    {
        if (intValues.TryGet(k, out int value)) return value;
        intValues.Set(k, v);
        return v;
    }

    public void SetInt(string k, int v)
    {
        intValues.Set(k, v);
        if (!IsDetached) DataUtils.SetIntSync(this, k, v);
    }

    public float GetFloat(string k) => floatValues.TryGet(k, out float value) ? value : 0;

    /// <summary>A missing value is stored and journalled with its default.</summary>
    public float GetFloat(string k, float v)
    {
        if (floatValues.TryGet(k, out float value)) return value;
        SetFloat(k, v);
        return v;
    }

    public void SetFloat(string k, float v)
    {
        floatValues.Set(k, v);
        if (!IsDetached) DataUtils.SetFloatSync(this, k, v);
    }

    public string GetString(string k) => stringValues.TryGet(k, out string value) ? value ?? "" : "";

    /// <summary>A missing value is stored and journalled with its default.</summary>
    public string GetString(string k, string v)
    {
        if (stringValues.TryGet(k, out string value)) return value ?? "";
        SetString(k, v);
        return v;
    }

    public void SetString(string k, string v)
    {
        stringValues.Set(k, v);
        if (!IsDetached) DataUtils.SetStringSync(this, k, v);
    }

    public T? GetObject<T>(string k) => objectValues.TryGet(k, out var value) ? value.ToObject<T>() : default;
    public void SetObject(string k, object v) => objectValues.Set(k, JToken.FromObject(v));

    public string IntValuesToJson() => intValues.ToJson();
    public string FloatValuesToJson() => floatValues.ToJson();
    public string StringValuesToJson() => stringValues.ToJson();

    /// <summary>Whether the category keeps a record of its own under the bare key.</summary>
    public virtual bool HasRecord => false;

    /// <summary>The category's own record as the server wants it; categories without one have an empty one.</summary>
    public virtual string ObjectValueToJson() => "{}";

    public void Load()
    {
        LoadAll();
        objectValues.Load(null);
    }

    /// <summary>Forgets what was read, after the store has changed; the next use reads it again.</summary>
    public virtual void Reset()
    {
        intValues.Drop();
        floatValues.Drop();
        stringValues.Drop();
        objectValues.Drop();
    }

    /// <summary>Takes the given texts, for example the server's, and reads the store where there is none.</summary>
    public virtual void LoadAll(string? intValue = null, string? floatValue = null, string? stringValue = null, string? objectValue = null)
    {
        intValues.Load(intValue);
        floatValues.Load(floatValue);
        stringValues.Load(stringValue);
    }

    public void ClearIntValues() => Clear(intValues, "{}");
    public void ClearFloatValues() => Clear(floatValues, "");
    public void ClearStringValues() => Clear(stringValues, "{}");
    public void ClearObjectValues() => objectValues.Clear("");

    /// <summary>The server replaces its copy of a cleared map instead of merging.</summary>
    static void Clear<T>(SavedMap<T> map, string emptyText)
    {
        map.Clear(emptyText);
        DataSyncUtils.AddCategoryForceSet(map.Key);
    }
}
