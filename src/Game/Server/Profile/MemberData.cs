/// <summary>What others see of a player. The members are named as on the wire.</summary>
public sealed class MemberData
{
    public int id;

    /// <summary>-1 is the picture at <see cref="avatar_url"/>.</summary>
    public int avatar_id;
    public string avatar_url = "";
    public string name = "";
}
