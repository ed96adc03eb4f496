/// <summary>A newer version of the game that players are told of, in these very words.</summary>
public sealed class UpdateVersionData
{
    public string title = "";
    public string content = "";
    public string version = "";
    public int is_force;
}
