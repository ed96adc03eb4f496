/// <summary>A newer version of the game. The notice itself is for players whose language has no translation.</summary>
public sealed class UpdateVersionData : UpdateNotice
{
    public string version = "";
    public int is_force;

    /// <summary>By the language's code.</summary>
    public Dictionary<string, UpdateNotice> translations = [];

    public UpdateNotice In(string language) => translations.GetValueOrDefault(language, this);
}
