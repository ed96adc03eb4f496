using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Layouts;

/// <summary>Keeps its label translated. In layouts: <c>&lt;text term="settings"/&gt;</c>.</summary>
[Shorthand("term")]
public sealed class I18nText : Component
{
    [Names("term")]
    public string term = "";

    /// <summary>The layout's parameters. Of two with one key the later counts, and <see cref="Bind"/> overrides both.</summary>
    public List<KeyValueObj> i18n_params = [];

    readonly Dictionary<string, string> parameters = [];
    I18nManager? texts;

    protected override void OnCreate()
    {
        foreach (var pair in Enumerable.Reverse(i18n_params)) parameters.TryAdd(pair.key, pair.value);
    }

    protected override void OnEnable()
    {
        texts = I18nManager.Instance;
        texts.LanguageChanged += Translate;
        Translate();
    }

    protected override void OnDisable() => texts!.LanguageChanged -= Translate;

    /// <summary>Parameters given before stay until they are given anew.</summary>
    public void Bind(string newTerm, IReadOnlyDictionary<string, string>? values)
    {
        term = newTerm;
        foreach (var (name, value) in values ?? new Dictionary<string, string>()) parameters[name] = value;
        Translate();
    }

    void Translate()
    {
        if (Alive && term != "" && Get<Label>() is { } label) label.Text = I18nManager.Instance.GetTextI18n(term, parameters);
    }
}
