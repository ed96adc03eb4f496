using Lobbyhop.Host.Drawing;

/// <summary>A row of the chat. Rows are recycled, so each draws all of itself for every message.</summary>
public abstract class MsgBaseItem : Component
{
    public Label txtName = null!, txtTime = null!;
    public UserAvatarItem avatar = null!;

    protected MsgChatData msgChatData { get; private set; } = null!;

    /// <summary>The sender is drawn as the message says until the current profile has arrived.</summary>
    public virtual void Init(MsgChatData data)
    {
        msgChatData = data;
        var sender = UserResourceManager.Instance.FindMember(data.user_id);
        txtName.Text = sender?.name ?? data.GetFullName();
        txtTime.Text = DateTimeUtils.ToLocalTime(data.GetTimeRequest());
        avatar.Show(sender?.avatar_id ?? data.avatar_id, sender?.avatar_url ?? data.avatar_url);
    }
}
