using Newtonsoft.Json;

/// <summary>Reads what categories have stored.</summary>
static class SavedText
{
    /// <summary>
    /// The given text, or where there is none the stored one, as an object; null when it is empty or cannot be read. An
    /// unreadable stored text is put aside once, since the next change of the category overwrites it.
    /// </summary>
    public static T? Read<T>(string key, string? given = null) where T : class
    {
        string text = string.IsNullOrEmpty(given) ? PlayerPrefsManager.GetString(key) : given;
        if (text == "") return null;
        try
        {
            return JsonUtils.DeserializeObject<T>(text);
        }
        catch (JsonException e)
        {
            Log.Error($"Parse Exception Key :  {key}  Exception : {e.Message}  Data : {text} ");
            var aside = Stage.Current.Preferences.Device;
            if (string.IsNullOrEmpty(given) && !aside.Has("bad_" + key)) aside.SetString("bad_" + key, text);
            return null;
        }
    }
}
