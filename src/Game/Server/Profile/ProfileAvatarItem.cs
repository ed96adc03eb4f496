/*
 * Shows one avatar and reports its id when tapped. The cell never checks itself: UIUserProfile
 * receives the id and calls ShowChecked on all cells, which keeps a single one marked.
 */
using Lobbyhop.Host.Interface;

/// <summary>An avatar to choose in the profile.</summary>
public sealed class ProfileAvatarItem : Component
{
    public UserAvatarItem avatar = null!;
    public Node frame = null!, objCheck = null!;

    public int AvatarId { get; private set; }

    public void InitData(int avatarId, Action<int> onUse)
    {
        AvatarId = avatarId;
        avatar.Show(avatarId, DataLoginUtils.SocialAvatarUrl);
        Get<Button>()!.AddListener(() => onUse(avatarId));
    }

    public void ShowChecked(bool isChecked)
    {
        frame.Active = isChecked;
        objCheck.Active = isChecked;
    }
}
