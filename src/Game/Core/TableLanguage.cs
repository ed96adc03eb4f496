/// <summary>
/// Holds the selectable languages in one list, empty until filled.
/// </summary>
public sealed class TableLanguage
{
    public List<LanguageData> configs = [];
}
