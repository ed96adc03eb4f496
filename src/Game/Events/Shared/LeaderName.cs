using Lobbyhop.Host.Drawing;

/// <summary>Name and picture of a player on a leaderboard. They may arrive after the row is shown.</summary>
public sealed class LeaderName : Component
{
    int userId;

    public Label txtName = null!;
    public Image imgAvatar = null!;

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
        int asked = userId;
        var member = UserResourceManager.GetDictMemberData().GetValueOrDefault(asked);
        txtName.Text = member?.name ?? "";
        UserResourceManager.Instance.GetMemberAvatar(member, picture =>
        {
            // A recycled row may show another player by now.
            if (Alive && userId == asked) imgAvatar.Sprite = picture;
        });
    }
}
