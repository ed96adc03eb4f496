using Newtonsoft.Json;

/// <summary>One of a category's maps. It is read on first use and written whole at each change.</summary>
sealed class SavedMap<T>(DataItemBase owner, string suffix)
{
    Dictionary<string, T>? values;

    public string Key => owner.storageKey + suffix;
    Dictionary<string, T> Values => values ??= Parse(null);

    public bool TryGet(string k, out T value) => Values.TryGetValue(k, out value!);

    public void Set(string k, T value)
    {
        Values[k] = value;
        Save();
    }

    public string ToJson() => JsonUtils.SerializeObject(Values);

    public void Save()
    {
        if (!owner.IsDetached) PlayerPrefsManager.SetString(Key, ToJson());
    }

    /// <summary>Takes the given text, or the stored one where there is none.</summary>
    public void Load(string? text) => values = Parse(text);

    public void Drop() => values = null;

    public void Clear(string emptyText)
    {
        values = null;
        PlayerPrefsManager.SetString(Key, emptyText);
    }

    Dictionary<string, T> Parse(string? given) => SavedText.Read<Dictionary<string, T>>(Key, given) ?? [];
}
