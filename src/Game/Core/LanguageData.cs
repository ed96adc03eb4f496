/// <summary>A language that players can choose.</summary>
public sealed class LanguageData
{
    public int id;
    public string name = "";

    /// <summary>The term with which the list shows it.</summary>
    public string display = "";
    public int hide;
}
