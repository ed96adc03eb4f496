/*
 * Shows the first reward of a slice, or a fixed picture for special and jackpot slices, and scales
 * it away and back around the reward screen. InitData must run before ShowFx, because it sets the
 * delay.
 */
using Lobbyhop.Host.Drawing;

/// <summary>What a slice of the lucky wheel shows.</summary>
public sealed class SpinItem : Component
{
    public Image iconRewardNormal = null!;
    public Node iconSpecial = null!, iconJackpot = null!;
    public Label txtNumReward = null!;
    public float timeDelayPerItem = .03f;

    float timeDelayShow;

    public void InitData(ModelSpinWheel data, int index)
    {
        var type = (SpinType)data.spinType;
        var reward = data.rewards[0];
        iconJackpot.Active = type == SpinType.Jackpot;
        iconSpecial.Active = type == SpinType.Special;
        iconRewardNormal.Node.Active = txtNumReward.Node.Active = type == SpinType.Normal;
        iconRewardNormal.Sprite = reward.GetIcon();
        // For infinite lives the number is a duration, so it is written as a time.
        txtNumReward.Text = reward.type == RewardType.InfiniteLives ? GameUtils.GetTimeString(reward.number) : reward.number.ToString();
        // Slices pop in one after another: index 7 waits 7 * .03 = .21 seconds.
        timeDelayShow = timeDelayPerItem * index;
    }

    public void ShowFx()
    {
        HideFx();
        Node.ScaleTo(1, .4f).Eased(Ease.OutBack).Delayed(timeDelayShow);
    }

    public void HideFx() => Node.Scale = Vector2.Zero;
}
