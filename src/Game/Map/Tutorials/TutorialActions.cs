using Lobbyhop.Host.Interface;

/// <summary>What a tap on a hole does in a map tutorial, by the name that the table uses.</summary>
public static class TutorialActions
{
    static readonly Dictionary<string, Action> actions = new()
    {
        ["upgrade_btn_close"] = Press(UIConstants.UIUpgrade, "btnClose"),
        ["claim_deliver"] = Press(UIConstants.UIUpgradeClaim, "btnClaim"),
        ["click_btn_play_level_goal"] = Press(UIConstants.UILevelGoal, "btnPlay"),
        ["close_navigation"] = Press(UIConstants.UINavi, "btnClose"),
        ["click_convert_boost_button"] = Press(UIConstants.UIBackPack, "btnConvert"),
        ["open_task"] = static () => PopupManager.Instance.OpenPopup(UIConstants.UITaskDecorate),
        ["open_piggy_bank"] = static () => PopupManager.Instance.OpenPopup(UIConstants.UIPiggyBank, hideCallBack: RestartChain),
        ["open_fashion"] = static () => PopupManager.Instance.OpenPopup(UIConstants.UIFashion),
        ["open_chapter"] = static () => PopupManager.Instance.OpenPopup(UIConstants.UIChapter),
    };

    public static Action? Of(string actionName) => actions.GetValueOrDefault(actionName);
    public static Action? OfBackground(string actionName) => null;

    /// <summary>The map shows what else is due.</summary>
    public static void RestartChain() { }

    /// <summary>A button of a popup, if that is open.</summary>
    static Action Press(string popupName, string button) => () =>
    {
        var popups = PopupManager.Instance;
        if (popups.IsActivePopup(popupName)) popups.GetActivePopup(popupName)!.Node.Find(button)?.Get<Button>()?.Click();
    };
}
