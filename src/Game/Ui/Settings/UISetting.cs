using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>Who the player is, sounds and music, language, and the ways to the people behind the game.</summary>
public sealed class UISetting : UIPopup
{
    public Image imgAvatar = null!;
    public Label txtName = null!, txtUserId = null!, txtLanguage = null!;
    public Button btnLanguage = null!, btnContact = null!, btnAbout = null!, btnLogOut = null!;
    public UISettingAbout popupAbout = null!;

    protected override void InitEvents()
    {
        UpdateUi();
        ShowLanguage();
        this.Listen<ServerLoginEvent>(OnServerLoginEvent);
        this.Listen<ServerChooseDataEvent>(OnServerChooseDataEvent);
        this.Listen<ProfileChangeEvent>(OnProfileChange);

        btnLanguage.AddListener(() => PopupManager.Instance.OpenPopup(UIConstants.UILanguage, hideCallBack: ShowLanguage));
        btnContact.AddListener(Contact);
        btnAbout.AddListener(() => popupAbout.Node.Active = true);
        btnLogOut.AddListener(OnClickBtnLogOut);
    }

    void UpdateUi()
    {
        txtName.Text = DataLoginUtils.SyncFullName;
        txtUserId.SetTextI18n("Setting/user_id", "ID", DataLoginUtils.SyncUserId);
        btnLogOut.Node.Active = DataLoginUtils.SyncLoginType == 1;
        UserResourceManager.Instance.GetAvatarProfileSetting(DataLoginUtils.AvatarId, picture =>
        {
            if (Alive && picture != null) imgAvatar.Sprite = picture;
        });
    }

    void ShowLanguage()
    {
        string current = I18nManager.Instance.GetCurrentLanguage();
        txtLanguage.Text = I18nExtension.GetTextI18n(TableManager.Instance.tableLanguage.configs.Find(l => l.name == current)?.display ?? current);
    }

    void OnServerChooseDataEvent(ServerChooseDataEvent e) => UpdateUi();
    void OnProfileChange(ProfileChangeEvent e) => UpdateUi();

    void OnServerLoginEvent(ServerLoginEvent e)
    {
        UpdateUi();
        if (e.result?.IsSucessRequest() == true) OnHideAnimation();
    }

    /// <summary>Staying is the button that stands out.</summary>
    static void OnClickBtnLogOut()
    {
        if (!GameUtils.HasInternet()) UIUtils.NoInternetConnection();
        else UIUtils.ShowMsgBox(new()
        {
            title = "notice",
            message = "log_out_confirm",
            yesText = "Popup/btn_no",
            noText = "Popup/btn_yes",
            chooseNo = () =>
            {
                if (GameUtils.HasInternet()) APIServerManager.Instance.DoLogOut();
                else UIUtils.NoInternetConnection();
            },
        });
    }

    public override void OnClickBtnClose() => CloseByPlayer();
    public override void OnClickBtnOutSide() => CloseByPlayer();

    void CloseByPlayer()
    {
        OnHideAnimation();
        AllAdsManager.Instance.ShowInterstitial("Setting");
    }

    /// <summary>A letter to the support.</summary>
    public static void Contact() => SupportMail.Write("Feedback");

    /// <summary>For a part of an address. A space is "%20", never "+", which mail programs show as it is.</summary>
    public static string EscapeURL(string text) => Uri.EscapeDataString(text);
}
