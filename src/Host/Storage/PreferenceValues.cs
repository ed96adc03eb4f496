/*
 * Holds typed values in memory and calls onChange when one really changes, which is how
 * Preferences learns that a write is due. The typed getters and setters all go through Get and
 * Set. Copy gives a write its own dictionary, so later changes cannot disturb it.
 */
namespace Lobbyhop.Host.Storage;

/// <summary>Integers, floats and strings by key. Reading with another type than was written returns the default.</summary>
public sealed class PreferenceValues(Action onChange)
{
    readonly Dictionary<string, object> values = [];

    public IReadOnlyCollection<string> Keys => values.Keys;

    public int GetInt(string key, int orElse = 0) => Get(key, orElse);
    public float GetFloat(string key, float orElse = 0) => Get(key, orElse);
    public string GetString(string key, string orElse = "") => Get(key, orElse);

    public void SetInt(string key, int value) => Set(key, value);
    public void SetFloat(string key, float value) => Set(key, value);
    public void SetString(string key, string value) => Set(key, value);

    public bool Has(string key) => values.ContainsKey(key);

    public void Delete(string key)
    {
        if (values.Remove(key)) onChange();
    }

    public void DeleteAllExcept(IReadOnlyCollection<string> kept)
    {
        foreach (string key in values.Keys.Except(kept).ToArray()) Delete(key);
    }

    T Get<T>(string key, T orElse) => values.GetValueOrDefault(key) is T value ? value : orElse;

    void Set(string key, object value)
    {
        // An equal value ends here and causes no write. 5 over 5f does count as a change, because
        // a boxed int never equals a boxed float.
        if (values.TryGetValue(key, out object? old) && Equals(old, value)) return;
        values[key] = value;
        onChange();
    }

    internal Dictionary<string, object> Copy() => new(values);

    internal void Fill(Dictionary<string, object> stored)
    {
        // Bypasses Set, so loading does not report a change.
        foreach (var (key, value) in stored) values[key] = value;
    }
}
