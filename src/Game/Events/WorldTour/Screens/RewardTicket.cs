/*
 * Shows one reward of a slot in its state: current or not, claimable, or done. Show sets
 * everything from the event's data, and ShowClaimed changes only what a successful claim alters,
 * this time with the effect.
 */
using Lobbyhop.Host.Interface;

namespace EventWT;

/// <summary>The free or the VIP reward of a slot.</summary>
public sealed class RewardTicket : Component
{
    const float SmallScale = .9f;

    public bool vip;
    public Node backLarge = null!, backSmall = null!;
    public GameRewardArrow rewards = null!;
    public Button btnClaim = null!;

    public void Show(int index)
    {
        int slot = index + 1, current = EventManagers.GetCurrentLevel();
        backLarge.Active = slot == current;
        backSmall.Active = slot != current;
        rewards.SetUIData(EventManagers.RewardsOf(index, vip), isShowAnim: false, slot == current ? 1 : SmallScale);
        btnClaim.Node.Active = EventManagers.IsUnclaimed(index, vip);
        // The done mark needs a slot already passed with nothing left to claim, so it relies on
        // the claim button having been set just before.
        rewards.SetActiveIconDone(slot < current && !btnClaim.Node.Active, hasEffect: false);
    }

    public void ShowClaimed()
    {
        btnClaim.Node.Active = false;
        rewards.SetActiveIconDone(true, hasEffect: true);
    }
}
