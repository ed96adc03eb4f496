/*
 * Fills its labels in InitEvents and then keeps them current: login, data choice and profile
 * events call UpdateUi, and the profile and language popups refresh their part through a hide
 * callback. The other buttons hand over to pages inside the popup, to the server manager or to the
 * support. A login can close the popup by itself, while the player's own ways of closing pass
 * through CloseByPlayer.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>Who the player is, sounds and music, language, and the ways to the people behind the game.</summary>
public sealed class UISetting : UIPopup
{
    const int TapsForCheat = 10;

    public UserAvatarItem userAvatarItem = null!;
    public Label txtName = null!, txtUserId = null!, txtLanguage = null!;
    public Button btnEdit = null!, btnConnect = null!, btnLogOut = null!;
    public Button btnLanguage = null!, btnGiftCode = null!, btnFanpage = null!, btnFAQ = null!, btnContact = null!, btnAbout = null!;

    /// <summary>Invisible.</summary>
    public Button btnCheat = null!;
    public Node connectReward = null!;
    public UIGiftCode popupClaim = null!;
    public UISettingAbout popupAbout = null!;

    /// <summary>
    /// Counts taps for as long as this popup exists; no pause between them resets it.
    /// </summary>
    int countCheatTouch;

    protected override void InitEvents()
    {
        UpdateUi();
        ShowLanguage();
        this.Listen<ServerLoginEvent>(OnServerLoginEvent);
        this.Listen<ServerChooseDataEvent>(_ => UpdateUi());
        this.Listen<ProfileChangeEvent>(_ => UpdateUi());

        btnEdit.AddListener(() => PopupManager.Instance.OpenPopup(UIConstants.UIUserProfile, hideCallBack: UpdateUi));
        btnConnect.AddListener(APIServerManager.Instance.LoginSocial);
        btnLogOut.AddListener(OnClickBtnLogOut);
        btnLanguage.AddListener(() => PopupManager.Instance.OpenPopup(UIConstants.UILanguage, hideCallBack: ShowLanguage));
        btnGiftCode.AddListener(popupClaim.Open);
        btnFanpage.AddListener(UIFanpage.OpenPage);
        btnFAQ.Silent = true;
        btnFAQ.AddListener(SupportDeskController.Instance.OnShowFAQsClick);
        btnContact.AddListener(Contact);
        btnAbout.AddListener(popupAbout.Open);
        btnCheat.AddListener(OnClickBtnCheat);
    }

    void UpdateUi()
    {
        // The profile popup's hide callback may come when this popup is already gone, and its
        // labels must not be touched then.
        if (!Alive) return;
        txtName.Text = DataLoginUtils.SyncFullName;
        txtUserId.SetTextI18n("Setting/user_id", "ID", DataLoginUtils.SyncUserId);
        userAvatarItem.ShowMine();
        // Login type 1 counts as connected; for other values the connect button and its reward
        // take the place of logging out.
        bool connected = DataLoginUtils.SyncLoginType == 1;
        btnLogOut.Node.Active = connected;
        btnConnect.Node.Active = !connected;
        connectReward.Active = !connected;
    }

    void ShowLanguage()
    {
        string current = I18nManager.Instance.GetCurrentLanguage();
        // Find gives null for a language without a row in the table, and its plain name is then
        // used as the term.
        var language = TableManager.Instance.tableLanguage.configs.Find(l => l.name == current);
        txtLanguage.Text = I18nExtension.GetTextI18n(language?.display ?? current);
    }

    void OnServerLoginEvent(ServerLoginEvent e)
    {
        UpdateUi();
        // Closes only after a successful login that is not a repeated one. A missing result
        // compares as not true, so the popup stays open and is merely refreshed.
        if (!e.isRepeated && e.result?.IsSucessRequest() == true) OnHideAnimation();
    }

    /// <summary>Staying is the button that stands out.</summary>
    static void OnClickBtnLogOut()
    {
        if (!UIUtils.RequireInternet()) return;
        UIUtils.ShowMsgBox(new()
        {
            title = "notice",
            message = "log_out_confirm",
            yesText = "Popup/btn_no",
            noText = "Popup/btn_yes",
            chooseNo = () =>
            {
                // Asked again because the connection may have gone while the box was waiting for
                // an answer.
                if (UIUtils.RequireInternet()) APIServerManager.Instance.DoLogOut();
            },
        });
    }

    void OnClickBtnCheat()
    {
        // Taps one to nine only count. The tenth starts the count over and toggles, so switching
        // back takes ten more.
        if (++countCheatTouch < TapsForCheat) return;
        countCheatTouch = 0;
        if (CheatManager.IsEnableCheat()) CheatManager.HideCheat();
        else CheatManager.CheckShowCheatBtn();
    }

    public override void OnClickBtnClose() => CloseByPlayer();
    public override void OnClickBtnOutSide() => CloseByPlayer();

    /// <summary>
    /// OnServerLoginEvent calls OnHideAnimation directly instead, so closing after a login requests
    /// no interstitial.
    /// </summary>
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
