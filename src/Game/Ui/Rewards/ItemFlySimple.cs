/// <summary>A reward with its amount that rises from somewhere.</summary>
public sealed class ItemFlySimple : Component
{
    const float Rise = 100, Seconds = 1;

    public RewardItem item = null!;

    public void SetData(GameRewardItem reward, Vector2 startPos, Action? onFinish)
    {
        item.SetData(reward);
        // Replaces the text that SetData has just written, so it must come after it. Unlimited
        // lives keep the text of GetAmountText.
        if (reward.type != RewardType.InfiniteLives) item.txtNumber.Text = UIUtils.GetItemPrefix(reward.type) + reward.number;
        Node.WorldPosition = startPos;
        Node.MoveTo(Node.Position + new Vector2(0, Rise), Seconds).Then(() =>
        {
            // Destroyed first, so onFinish must not rely on this node.
            Node.Destroy();
            onFinish?.Invoke();
        });
    }
}
