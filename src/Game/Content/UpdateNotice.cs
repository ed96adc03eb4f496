/// <summary>What players read about a newer version of the game, in these very words.</summary>
public class UpdateNotice
{
    public string title = "";
    public string content = "";
}
