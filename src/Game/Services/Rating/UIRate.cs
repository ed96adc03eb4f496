using Lobbyhop.Host.Interface;

/// <summary>Asks for a rating in the store, and offers a feedback mail instead.</summary>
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
