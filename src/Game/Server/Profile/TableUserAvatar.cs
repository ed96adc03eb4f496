/// <summary>
/// Holds the avatar rows, whose count limits the ids in UIUserProfile.
/// </summary>
public sealed class TableUserAvatar
{
    public List<UserAvatarData> data = [];
}
