using Lobbyhop.Host.Drawing;

/// <summary>A player's picture on its plate. Pictures by address arrive later, when a recycled row may show somebody else.</summary>
public sealed class UserAvatarItem : Component
{
    public Image imgAvatar = null!;
    int request;

    public void ShowMine() => Show(DataLoginUtils.AvatarId, DataLoginUtils.SocialAvatarUrl);

    /// <param name="avatarId">-1 is the picture at <paramref name="url"/>.</param>
    public void Show(int avatarId, string? url)
    {
        int mine = ++request;
        imgAvatar.Sprite = UserResourceManager.Instance.LoadDefaultAvatar();
        UserResourceManager.Instance.GetMemberAvatar(avatarId, url ?? "", picture =>
        {
            if (Alive && mine == request && picture != null) imgAvatar.Sprite = picture;
        });
    }
}
