using Lobbyhop.Host.Interface;

/// <summary>Does the player like it here? Praise goes to the store, anything else to the people behind the game.</summary>
public sealed class UIRate : UIPopup
{
    public Button btnRate = null!, btnLater = null!;

    protected override void InitEvents()
    {
        btnRate.AddListener(() => Answer("ClickRate", () =>
        {
            UISupport.SetKeyRate();
            UIUtils.forceOpenURL(TableManager.Instance.tableGlobal.linkRateAndroid);
        }));
        btnLater.AddListener(() => Answer("ClickRateLater", SupportMail.WriteRatingFeedback));
    }

    void Answer(string reported, Action action)
    {
        OnHideAnimation();
        action();
        GameAnalytics.TrackEvent(reported);
    }
}
