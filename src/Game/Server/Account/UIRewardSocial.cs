/// <summary>The reward for connecting to a social network, in a cell that advertises it.</summary>
public sealed class UIRewardSocial : Component
{
    public RewardItem rewardItem = null!;

    static List<GameRewardItem> Rewards => TableManager.Instance.tableGlobal.rewardLoginSocial!;

    protected override void OnStart() => rewardItem.SetData(Rewards[0]);

    /// <summary>The login grants it, so that it is not lost when the popup with the Connect button has closed meanwhile.</summary>
    public static void Grant() =>
        UIUtils.CreatRewardBox(new() { rewards = Rewards, onClaim = CloseSuggestion },
            new() { ["change_type"] = TRACK_EVENT_NAME.LOGIN_SOCIAL });

    static void CloseSuggestion() => PopupManager.Instance.GetActivePopup(UIConstants.UIRecommendLogin)?.OnHideAnimation();
}
