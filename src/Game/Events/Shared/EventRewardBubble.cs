using Lobbyhop.Host.Input;

/// <summary>Shows for a moment what is in a gift. It sits on the root of a popup, so that a touch anywhere hides it.</summary>
public sealed class EventRewardBubble : Component, IPressHandler
{
    const float ShownSeconds = 2;
    static readonly Vector2 aboveGift = new(0, .35f);

    public Node rewardBubble = null!;
    public RewardList bubbleRewards = null!;

    Vector2? shownAt;
    Tween? autoHide;

    /// <summary>A second tap on the same gift hides it.</summary>
    /// <param name="gift">Its place in the world.</param>
    public void Toggle(Vector2 gift, IReadOnlyList<GameRewardItem> rewards)
    {
        bool again = shownAt == gift;
        Hide();
        if (again) return;
        shownAt = gift;
        rewardBubble.Active = true;
        bubbleRewards.Show(rewards);
        rewardBubble.WorldPosition = gift + aboveGift;
        rewardBubble.KeepInView();
        autoHide = Node.After(ShownSeconds, Hide);
    }

    public void Hide()
    {
        autoHide?.Kill();
        shownAt = null;
        rewardBubble.Active = false;
    }

    void IPressHandler.Pressed(Pointer pointer) => Hide();
}
