/// <summary>A message to send with one tap.</summary>
public sealed class ChatExampleMsg
{
    public int id;

    /// <summary>Its term.</summary>
    public string msg = "";
}
