using Lobbyhop.Host.Interface;

/// <summary>Suggests connecting to a social network, for a reward.</summary>
public sealed class UIRecommendLogin : UIPopup
{
    public Button btnLogin = null!, btnLater = null!;

    protected override void InitEvents()
    {
        btnLogin.AddListener(APIServerManager.Instance.LoginSocial);
        btnLater.AddListener(OnHideAnimation);
        this.Listen<ServerLoginEvent>(OnServerLoginEvent);
        UpdateUi();
    }

    /// <summary>After a first login the reward box closes the popup.</summary>
    void OnServerLoginEvent(ServerLoginEvent e)
    {
        if (e is { result.firstLoginCloud: not 1, isRepeated: false }) OnHideAnimation();
        UpdateUi();
    }

    void UpdateUi()
    {
        btnLogin.Node.Active = DataLoginUtils.SyncLoginType != 1;
        btnLater.Node.Active = btnLogin.Node.Active;
    }
}
