/*
 * Looks up terms in the table of the current language. The constructor lists the language folders,
 * chooses the remembered, the device's or the fallback language, and loads it; the others stay
 * empty until Read needs them. ChangeLanguage swaps the table and then raises Changed. ReadAll is
 * static and leaves this cache alone.
 */
using Lobbyhop.Host.Storage;

/// <summary>The texts of all languages: the files of content/texts/English hold terms with their translations, screen by screen.</summary>
public sealed class TermTables
{
    const string Folder = "texts", Fallback = "English", Remembered = "language";

    readonly Dictionary<string, Dictionary<string, string>> languages = new(StringComparer.Ordinal);
    Dictionary<string, string> terms = [];

    public TermTables()
    {
        // For a path such as "texts/English/map.json" part 1 is "English". Further files of that
        // folder set the same empty entry again.
        foreach (string path in Stage.Current.Content.List(Folder)) languages[path.Split('/')[1]] = [];
        string saved = Stage.Current.Preferences.Device.GetString(Remembered);
        CurrentLanguage = languages.ContainsKey(saved) ? saved : OfSystem();
        terms = Read(CurrentLanguage);
    }

    /// <summary>Labels translate themselves anew.</summary>
    public event Action? Changed;
    public string CurrentLanguage { get; private set; }

    string OfSystem() => languages.Keys.FirstOrDefault(n => Read(n).GetValueOrDefault("language_code") == Stage.Current.Device.Language)
        ?? Fallback;

    Dictionary<string, string> Read(string language)
    {
        if (!languages.TryGetValue(language, out var known)) return [];
        if (known.Count > 0) return known;
        return languages[language] = ReadAll(Stage.Current.Content, language);
    }

    public static Dictionary<string, string> ReadAll(Content content, string language)
    {
        var all = new Dictionary<string, string>();
        // The files are merged in the order they are listed, so a term found in two of them keeps
        // the later text.
        foreach (string path in content.List($"{Folder}/{language}"))
            foreach (var (term, text) in JsonUtils.DeserializeObject<Dictionary<string, string>>(content.ReadText(path)!) ?? [])
                all[term] = text;
        return all;
    }

    /// <summary>An unknown name changes nothing; a known one is remembered for later runs.</summary>
    public void ChangeLanguage(string language)
    {
        if (language == CurrentLanguage || !languages.ContainsKey(language)) return;
        CurrentLanguage = language;
        terms = Read(language);
        Stage.Current.Preferences.Device.SetString(Remembered, language);
        Changed?.Invoke();
    }

    /// <summary>
    /// Null for an unknown term, which I18nManager uses to tell whether a term exists.
    /// </summary>
    public string? Find(string term) => terms.GetValueOrDefault(term);
}
