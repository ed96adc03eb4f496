using Lobbyhop.Host.Drawing;

/// <summary>One reward that flies from a thing of the screen to its number in the top bar.</summary>
public sealed class OneItemReward : Component
{
    const float LastLook = .5f;

    public Image imgIcon = null!;
    public RewardFlight flight = null!;

    public void SetData(GameRewardItem reward, Vector2 startPos, Action? onEnd)
    {
        Node.WorldPosition = startPos;
        imgIcon.Sprite = reward.GetIcon();
        flight.Start(RewardFlight.OutsideBox(reward.type), sounds: true, () => Node.After(LastLook, () =>
        {
            Node.Destroy();
            onEnd?.Invoke();
        }));
    }
}
