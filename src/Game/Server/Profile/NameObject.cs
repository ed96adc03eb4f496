/// <summary>A new name and picture that the server has not heard of yet. The members are named as stored.</summary>
public sealed class NameObject
{
    public string name = "";
    public int avatarIndex;

    /// <summary>Of the social network's picture; may be empty.</summary>
    public string? avatarUrl;
}
