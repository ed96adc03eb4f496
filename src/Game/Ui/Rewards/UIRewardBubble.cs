using Lobbyhop.Host.Input;

/// <summary>What is in a chest that cannot be opened yet. A touch takes it away.</summary>
public sealed class UIRewardBubble : UIBubble, IPressHandler
{
    public RewardList rewards = null!;

    public void Init(List<GameRewardItem>? list)
    {
        if (list is not { Count: > 0 })
        {
            Hide();
            return;
        }
        Appear();
        rewards.Show([.. list.DistinctBy(static reward => reward.type).OrderBy(static reward => reward.type)]);
    }

    void IPressHandler.Pressed(Pointer pointer) => Hide();
}
