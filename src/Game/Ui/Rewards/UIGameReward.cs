/// <summary>The reward box.</summary>
public sealed class UIGameReward : Component
{
    public void SetUIData(UIRewardBoxData data, Dictionary<string, object>? analytic) { }
}
