/*
 * Decides which buttons around the map are visible and ties each to what it opens. SetUpFeatures
 * passes every button to Offer, which hides a locked feature, or to Announce, which can show the
 * button earlier and checks the lock again at the tap. Most taps end in Open and so in
 * PopupManager, while decorating leaves the map for another scene. The public click methods are
 * shared with callers that need a callback, which is why the buttons themselves pass null.
 */
using Lobbyhop.Host.Interface;

// The buttons around the map. One is seen when its feature has a screen and the player is near enough to it; before the
// feature opens, a tap tells when it will.
public sealed partial class UIMap
{
    public Button btnWorldMap = null!, btnShop = null!, btnSetting = null!, btnEmail = null!, btnAchievement = null!;
    public Button btnMiniGame = null!, btnChapter = null!, btnFashion = null!, btnDecorate = null!, btnBackPack = null!;
    public Button btnDailyQuest = null!, btnWatchAds = null!, btnSpin = null!;
    public ScrollView leftButtons = null!;

    static TableGlobal Rules => TableManager.Instance.tableGlobal;

    void SetUpFeatures()
    {
        // Navigation, mini-games and the wheel have a rule and stay hidden until it is met; the
        // others in this group pass null and depend only on their screen.
        Offer(btnWorldMap, UIConstants.UINavi, Rules.naviUnlock, () => Open(UIConstants.UINavi));
        Offer(btnMiniGame, UIConstants.UIMiniGame, Rules.miniGameUnlock, () => OnClickBtnMiniGame(null));
        Offer(btnSpin, UIConstants.UISpinWheel, TableManager.Instance.tableSpin.unlockData, OnClickBtnSpin);
        Offer(btnShop, UIConstants.UIShop, null, () => UIUtils.OpenShop());
        Offer(btnSetting, UIConstants.UISetting, null, () => Open(UIConstants.UISetting));
        Offer(btnAchievement, UIConstants.UIAchievement, null, () => Open(UIConstants.UIAchievement));
        Offer(btnEmail, UIConstants.UIEmail, null, OnClickBtnEmail);
        Offer(btnChapter, UIConstants.UIChapter, null, () => Open(UIConstants.UIChapter));

        Announce(btnFashion, UIConstants.UIFashion, Rules.fashionUnlock, BtnClickName.Fashion, () => OnClickBtnFashion(null));
        Announce(btnDecorate, UIConstants.UITaskDecorate, Rules.unlockDecorate, BtnClickName.Deco, OnClickBtnDeco);
        Announce(btnBackPack, UIConstants.UIBackPack, Rules.backPackUnlock, BtnClickName.BackPack, () => Open(UIConstants.UIBackPack));
        Announce(btnDailyQuest, UIConstants.UIDailyQuest, TableManager.Instance.tableDailyQuest.unlock, BtnClickName.Quest, () => OnClickBtnQuest(null));
        Announce(btnWatchAds, UIConstants.UIWatchAds, Rules.watchAdsUnlock, BtnClickName.WatchAds, OnClickBtnWatchAds);
    }

    /// <param name="rule">None: the feature is there from the start.</param>
    void Offer(Button button, string screen, UnlockData? rule, Action open)
    {
        // Visibility is worked out only here, so a feature that unlocks later needs this run
        // again, or Active set elsewhere, before its button appears.
        button.Node.Active = HasScreen(screen) && (rule == null || GameUtils.IsFeatureUnlocked(rule));
        button.AddListener(open);
    }

    /// <summary>For buttons that may be seen before their feature opens.</summary>
    void Announce(Button button, string screen, UnlockData rule, BtnClickName owner, Action open)
    {
        // IsFeatureActiveBtn decides whether the button is seen, IsFeatureUnlocked below whether
        // it opens. Both get the same rule.
        button.Node.Active = HasScreen(screen) && GameUtils.IsFeatureActiveBtn(rule);
        button.AddListener(() =>
        {
            // Asked at each tap and not at set-up, so a button that began with a hint opens its
            // screen once the rule is met.
            if (GameUtils.IsFeatureUnlocked(rule)) open();
            else ShowUnlockHint(button, rule, owner);
        });
    }

    static bool HasScreen(string popupName) => PopupManager.Instance.HasScreen(popupName);

    static void Open(string popupName, Action? onHide = null) => PopupManager.Instance.OpenPopup(popupName, hideCallBack: onHide);

    // Quests and tutorials press these too.
    public void OnClickBtnUpgrade(Action? onHide) => UIUtils.OpenUpgrade(onHide);
    /// <summary>
    /// The callback here runs with the loaded popup, whereas the ones of the quest and fashion
    /// buttons run when the popup is hidden.
    /// </summary>
    public void OnClickBtnMiniGame(Action<UIPopup>? onLoaded) => PopupManager.Instance.OpenPopup(UIConstants.UIMiniGame, onLoaded);
    public void OnClickBtnQuest(Action? onHideCallBack) => Open(UIConstants.UIDailyQuest, onHideCallBack);
    public void OnClickBtnFashion(Action? onHide) => Open(UIConstants.UIFashion, onHide);
    public void OnClickBtnSpin() => Open(UIConstants.UISpinWheel);
    public void OnClickBtnWatchAds() => Open(UIConstants.UIWatchAds);

    public void OnClickBtnDeco()
    {
        // The top bar outlives the map, so it is hidden and its configuration cleared before the
        // scene changes.
        TopBarManager.Instance.HideTopBar();
        TopBarManager.Instance.ClearTopBarConfig();
        GameSceneManager.Instance.LoadScene(SCENE_NAME.Decorate);
    }

    static void OnClickBtnEmail()
    {
        if (GameUtils.HasInternet()) Open(UIConstants.UIEmail);
        else UIUtils.NoInternetConnection();
    }

    /// <summary>Shows the buttons that are furthest down.</summary>
    public void ScrollBtnLeftToBottom()
    {
        // Hidden buttons are skipped, since scrolling to one would not show anything. With no
        // active child the list stays where it is.
        if (leftButtons.Content.Children.LastOrDefault(b => b.Active) is { } last) leftButtons.ScrollTo(last, atOnce: false);
    }
}
