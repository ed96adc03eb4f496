using Lobbyhop.Host.Interface;

/// <summary>Explains the system's question about tracking before it comes.</summary>
public sealed class UITrackingRequest : UIPopup
{
    public Button btnOk = null!;

    protected override void InitEvents() => btnOk.AddListener(OnHideAnimation);
}
