/// <summary>The texts of all languages, one file each: content/texts/English.json holds terms and their translations.</summary>
public sealed class TermTables
{
    const string Folder = "texts/", Fallback = "English", Remembered = "language";

    /// <summary>
    /// Keyed by file name without its extension. An empty entry means that the file exists but has
    /// not been read.
    /// </summary>
    readonly Dictionary<string, Dictionary<string, string>> languages = new(StringComparer.Ordinal);
    Dictionary<string, string> terms = [];

    public TermTables()
    {
        foreach (string path in Stage.Current.Content.List("texts"))
            if (path.EndsWith(".json", StringComparison.OrdinalIgnoreCase)) languages[Path.GetFileNameWithoutExtension(path)] = [];
        string saved = Stage.Current.Preferences.Device.GetString(Remembered);
        // The remembered language counts only while there is a file for it; otherwise the device
        // decides.
        CurrentLanguage = languages.ContainsKey(saved) ? saved : OfSystem();
        terms = Read(CurrentLanguage);
    }

    /// <summary>Labels translate themselves anew.</summary>
    public event Action? Changed;
    public string CurrentLanguage { get; private set; }

    /// <summary>
    /// Compares each file's own "language_code" term with the device's language. Files are read one
    /// after another up to the first match, and English is taken if none matches.
    /// </summary>
    string OfSystem() => languages.Keys.FirstOrDefault(n => Read(n).GetValueOrDefault("language_code") == Stage.Current.Device.Language) ?? Fallback;

    Dictionary<string, string> Read(string language)
    {
        if (!languages.TryGetValue(language, out var known)) return [];
        // Returns the cached terms; a file without terms stays at zero and is read again the next
        // time.
        if (known.Count > 0) return known;
        return languages[language] = JsonUtils.DeserializeObject<Dictionary<string, string>>(Stage.Current.Content.ReadText(Folder + language + ".json")!) ?? [];
    }

    /// <summary>An unknown name changes nothing; a known one is remembered for later runs.</summary>
    public void ChangeLanguage(string language)
    {
        if (language == CurrentLanguage || !languages.ContainsKey(language)) return;
        CurrentLanguage = language;
        // The new terms have to be in place before Changed is raised, since listeners look up
        // their texts right away.
        terms = Read(language);
        Stage.Current.Preferences.Device.SetString(Remembered, language);
        Changed?.Invoke();
    }

    public string? Find(string term) => terms.GetValueOrDefault(term);
}
