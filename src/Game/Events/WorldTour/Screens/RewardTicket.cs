using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

namespace EventWT;

/// <summary>The free or the VIP reward of a slot.</summary>
public sealed class RewardTicket : Component
{
    const float SmallScale = .9f;

    public bool vip;
    public Node backLarge = null!, backSmall = null!, iconDone = null!;
    public RewardList rewards = null!;
    public Button btnClaim = null!;

    public void Show(int index)
    {
        int slot = index + 1, current = EventManagers.GetCurrentLevel();
        backLarge.Active = slot == current;
        backSmall.Active = slot != current;
        rewards.Show(EventManagers.RewardsOf(index, vip));
        rewards.Node.Scale = new(slot == current ? 1 : SmallScale);
        btnClaim.Node.Active = EventManagers.IsUnclaimed(index, vip);
        iconDone.Active = slot < current && !btnClaim.Node.Active;
    }

    public void ShowClaimed()
    {
        btnClaim.Node.Active = false;
        iconDone.Active = true;
        iconDone.Scale = Vector2.Zero;
        iconDone.ScaleTo(1, .4f).Eased(Ease.OutBack);
    }
}
