using Lobbyhop.Host.Interface;

/// <summary>What a tap on a hole does in a map tutorial, by the name that the table uses. A screen that is not open does nothing.</summary>
public static class TutorialActions
{
    static readonly Dictionary<string, Action> actions = new()
    {
        ["open_upgrade"] = static () => OpenUpgrade(1),
        ["open_upgrade2"] = static () => OpenUpgrade(6),
        ["upgrade_frying_pan"] = static () => UpgradeController.Instance?.DoUpgradeItem(),
        ["upgrade_clean_machine"] = static () => UpgradeController.Instance?.DoUpgradeItem(),
        ["speedup_frying_pan"] = static () => UpgradeController.Instance?.DoSpeedUp(),
        ["upgrade_btn_close"] = static () => UpgradeController.Instance?.btnClose?.Click(),
        ["claim_deliver"] = static () => UpgradeClaimController.Instance?.btnClaim.Click(),

        ["open_level_goal"] = static () => UIMap.Instance?.OnClickBtnPlay(null),
        ["open_level_goal2"] = static () => UIMap.Instance?.OnClickBtnPlay(RestartChain),
        ["use_flash_speed"] = static () => LevelGoalController.Instance?.boosterCtrl.superStaff.OnClickBtnUse(true),
        ["use_super_machine"] = static () => LevelGoalController.Instance?.boosterCtrl.superMachine.OnClickBtnUse(true),
        ["use_double_income"] = static () => LevelGoalController.Instance?.boosterCtrl.doubleIncome.OnClickBtnUse(true),
        ["click_btn_play_level_goal"] = static () => LevelGoalController.Instance?.btnPlay.Click(),

        ["open_spinwheel"] = static () => UIMap.Instance?.OnClickBtnSpin(),
        ["open_daily_quest"] = static () => UIMap.Instance?.OnClickBtnQuest(RestartChain),
        ["open_piggy_bank"] = static () => PopupManager.Instance.OpenPopup(UIConstants.UIPiggyBank, hideCallBack: RestartChain),
        ["click_convert_boost_button"] = static () => Press(UIConstants.UIBackPack, "btnConvert"),
        ["close_navigation"] = static () => Press(UIConstants.UINavi, "btnClose"),
        ["open_fashion"] = static () => PopupManager.Instance.OpenPopup(UIConstants.UIFashion),
        ["open_chapter"] = static () => PopupManager.Instance.OpenPopup(UIConstants.UIChapter),
        ["open_deco"] = static () => UIMap.Instance?.OnClickBtnDeco(),
        ["open_task"] = static () => PopupManager.Instance.OpenPopup(UIConstants.UITaskDecorate),
    };

    public static Action? Of(string actionName) => actions.GetValueOrDefault(actionName);
    public static Action? OfBackground(string actionName) => null;

    /// <summary>The map shows what else is due.</summary>
    public static void RestartChain() => MapController.Instance?.CanAutoPopupList();

    static void OpenUpgrade(int item)
    {
        UIUtils.OpenUpgrade(RestartChain);
        if (UpgradeController.Instance is not { } screen) return;
        screen.AutoSelectItem(item);
        UpgradeController.haveTutUpgrade = true;
    }

    static void Press(string popupName, string button)
    {
        var popups = PopupManager.Instance;
        if (popups.IsActivePopup(popupName)) popups.GetActivePopup(popupName)!.Node.Find(button)?.Get<Button>()?.Click();
    }
}
