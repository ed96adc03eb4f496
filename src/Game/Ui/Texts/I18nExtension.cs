/*
 * Forwards to the I18nManager singleton. GetTextI18n returns a text in the language of the moment,
 * while SetTextI18n binds a known term to the label, which then follows later changes of language.
 */
using Lobbyhop.Host.Drawing;

/// <summary>The short way to <see cref="I18nManager"/>.</summary>
public static class I18nExtension
{
    public static string GetTextI18n(string term, IReadOnlyDictionary<string, string>? paramValues = null) =>
        I18nManager.Instance.GetTextI18n(term, paramValues);

    /// <summary>With one parameter, which most texts have.</summary>
    public static string GetTextI18n(string term, string name, object value) =>
        GetTextI18n(term, new Dictionary<string, string> { [name] = $"{value}" });

    public static void SetTextI18n(this Label label, string key, IReadOnlyDictionary<string, string>? paramValues = null) =>
        I18nManager.Instance.SetLabelTerm(label, key, paramValues);

    /// <summary>
    /// The value becomes text here, once, so a changed value needs another call.
    /// </summary>
    public static void SetTextI18n(this Label label, string key, string name, object value) =>
        label.SetTextI18n(key, new Dictionary<string, string> { [name] = $"{value}" });
}
