/// <summary>
/// Pairs a key with its value, both as text and empty by default.
/// </summary>
public sealed class GoActionChapterData
{
    public string key = "";
    public string value = "";
}
