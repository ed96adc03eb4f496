/// <summary>The term tables and the player's choice among their languages.</summary>
public sealed class I18nManager : SingletonPersistent<I18nManager>
{
    const string Choice = "language";
    const string FirstLanguage = "English";
    /// <summary>
    /// Null until the first lookup or change of language, then the table of the current language.
    /// </summary>
    Dictionary<string, string>? terms;

    public string GetCurrentLanguage() => Stage.Preferences.Device.GetString(Choice, FirstLanguage);

    /// <summary>A language without a table changes nothing.</summary>
    public void ChangeLanguage(string NewLanguage)
    {
        // The new table is read before anything is saved, so a language without a file leaves both
        // the terms and the saved choice alone.
        if (NewLanguage == GetCurrentLanguage() || Read(NewLanguage) is not { } found) return;
        terms = found;
        Stage.Preferences.Device.SetString(Choice, NewLanguage);
    }

    public bool CheckTermExist(string term) => Find(term) != null;

    /// <summary>The translation, or none.</summary>
    internal string? Find(string term)
    {
        // A missing table becomes an empty one, so the file is not read again at each lookup.
        terms ??= Read(GetCurrentLanguage()) ?? [];
        // An empty translation counts as missing, and GetTextI18n then shows the term.
        return terms.GetValueOrDefault(term) is { Length: > 0 } text ? text : null;
    }

    Dictionary<string, string>? Read(string language) =>
        Stage.Content.ReadText($"texts/{language}.json") is { } json ? JsonUtils.DeserializeObject<Dictionary<string, string>>(json) : null;
}
