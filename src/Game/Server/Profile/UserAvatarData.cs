/// <summary>
/// Pairs an avatar id with the sprite name that UserResourceManager looks up in its atlas.
/// </summary>
public sealed class UserAvatarData
{
    public int id;
    public string img = "";
}
