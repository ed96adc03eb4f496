/// <summary>Every text on screen is a term of the tables in "texts", looked up in the player's language.</summary>
public static class I18nExtension
{
    /// <summary>The text with its {[NAMES]} filled in; a term that has none shows itself.</summary>
    public static string GetTextI18n(string term, IReadOnlyDictionary<string, string>? paramValues = null)
    {
        string text = I18nManager.Instance.Find(term) ?? term;
        foreach (var (name, value) in paramValues ?? new Dictionary<string, string>()) text = text.Replace($"{{[{name}]}}", value);
        return text;
    }
}
