using Lobbyhop.Host.Interface;

/// <summary>For a player who has refused tracking: the system does not ask again, so only its settings can change that.</summary>
public sealed class UITrackingRequestConfig : UIPopup
{
    public Button btnGotoSetting = null!, btnNotNow = null!;

    protected override void InitEvents()
    {
        btnGotoSetting.AddListener(OnClickBtnGotoSetting);
        btnNotNow.AddListener(OnHideAnimation);
    }

    void OnClickBtnGotoSetting()
    {
        UIUtils.forceOpenURL("app-settings:");
        OnHideAnimation();
    }
}
