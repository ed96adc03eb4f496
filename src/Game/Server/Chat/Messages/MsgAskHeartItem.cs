using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>A request for hearts: how many have helped, and what the player gets for helping.</summary>
public sealed class MsgAskHeartItem : MsgBaseItem
{
    public Image imgProgress = null!;
    public Button btnHelp = null!;
    public RewardItem rewardItem = null!;

    static GameRewardItem? Reward => TableManager.Instance.tableChat.reward_accept_heart.FirstOrDefault();

    protected override void OnCreate() => btnHelp.AddListener(OnClickBtnHelp);

    public override void Init(MsgChatData data)
    {
        base.Init(data);
        imgProgress.Fill = (float)data.accepted_number / MsgChatData.MostHelpers;
        btnHelp.Node.Active = data.CanHelp;
        rewardItem.Node.Active = btnHelp.Node.Active && Reward != null;
        if (Reward is { } reward) rewardItem.SetData(reward);
    }

    void OnClickBtnHelp()
    {
        if (GameSocketManager.Instance.RequireConnection(btnHelp.Node)) GameSocketManager.Instance.EmitAccceptHeart(msgChatData);
    }

    /// <summary>Only shows the reward, which the connection has granted.</summary>
    public void PlayAnim()
    {
        if (Reward is { } reward) EffectUtil.CreatRewardFlySimple(reward, Node, rewardItem.Node);
    }
}
