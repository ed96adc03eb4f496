using Lobbyhop.Host.Drawing;

/// <summary>Every text that players see is a term, translated when it is shown.</summary>
public sealed class I18nManager : SingletonPersistent<I18nManager>
{
    TermTables tables = null!;

    /// <summary>Raised after the language has changed.</summary>
    public event Action? LanguageChanged { add => tables.Changed += value; remove => tables.Changed -= value; }

    protected override void OnRegister() => tables = new TermTables();

    /// <summary>The term itself where there is no translation. "{[NUM]}" in a text is a parameter.</summary>
    public string GetTextI18n(string term, IReadOnlyDictionary<string, string>? paramValues = null)
    {
        if (tables.Find(term) is not { Length: > 0 } text) return term;
        foreach (var (name, value) in paramValues ?? new Dictionary<string, string>()) text = text.Replace("{[" + name + "]}", value);
        return text;
    }

    /// <summary>Shows the term on the label, also after a change of language.</summary>
    public void SetLabelTerm(Label label, string newTerm, IReadOnlyDictionary<string, string>? paramValues = null)
    {
        if (newTerm != "" && CheckTermExist(newTerm))
        {
            label.Node.GetOrAdd<I18nText>().Bind(newTerm, paramValues);
            return;
        }
        if (newTerm != "") Log.Error("Term not Existed : " + newTerm);
        label.Get<I18nText>()?.Destroy();
        label.Text = newTerm;
    }

    public bool CheckTermExist(string term) => tables.Find(term) != null;
    public string GetCurrentLanguage() => tables.CurrentLanguage;
    public void ChangeLanguage(string newLanguage) => tables.ChangeLanguage(newLanguage);
}
