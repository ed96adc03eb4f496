using Lobbyhop.Host.Drawing;

/// <summary>Name and picture of a player on a leaderboard. They may arrive after the row is shown.</summary>
public sealed class LeaderName : Component
{
    int userId;

    public Label txtName = null!;
    public UserAvatarItem imgAvatar = null!;

    public void Show(int userId)
    {
        this.userId = userId;
        Refresh();
    }

    protected override void OnEnable()
    {
        this.Listen<MemberDataLoaded>(_ => Refresh());
        Refresh();
    }

    void Refresh()
    {
        var member = UserResourceManager.GetDictMemberData().GetValueOrDefault(userId);
        txtName.Text = member?.name ?? "";
        imgAvatar.Show(member?.avatar_id ?? -1, member?.avatar_url);
    }
}
