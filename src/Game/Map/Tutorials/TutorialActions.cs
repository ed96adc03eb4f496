/*
 * Turns action names from the tutorial table into calls on the map, its popups and the decorating
 * screens. GetActionStep serves taps on a hole and GetBgAction taps beside the holes; both only
 * hand back the action, and the caller runs it. Many entries click the real button or call its
 * handler, so a tutorial step takes the same path as a player's tap. Entries that open a screen
 * may pass RestartChain, which lets the map go on with what is due once that screen is closed.
 */
using Decorate;
using Lobbyhop.Host.Interface;

/// <summary>What a tap on a hole does in a map tutorial, by the name that the table uses. A screen that is not open does nothing.</summary>
public static class TutorialActions
{
    /// <summary>
    /// Each entry looks up its screen's Instance when it runs, not when the table is built, so
    /// screens may come and go in between. The keys are matched exactly, including upper and lower
    /// case, and must agree with the names in the table.
    /// </summary>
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

        ["open_navigation"] = static () =>
            Open(UIConstants.UINavi, static _ => NaviController.Instance!.AddFocusComponent(1, "hotel_focus")),
        ["open_navigation_2"] = static () =>
        {
            // The focus is added in the loaded callback because NaviController.Instance is needed
            // by then; the callback relies on it being set and does not check for null.
            Open(UIConstants.UINavi, static _ => NaviController.Instance!.AddFocusComponent(2, "hotel_focus2"));
            UICompletedHotel.Instance?.OnHide();
        },
        ["click_hotel_2"] = static () => NaviController.Instance?.GetNaviItem(2)?.btnChoose.Click(),
        ["claim_coin_hotel"] = static () => NaviController.Instance?.GetNaviItem(1)?.reward.btnClaim.Click(),
        ["close_navigation"] = static () => NaviController.Instance?.btnClose?.Click(),

        ["open_spinwheel"] = static () => UIMap.Instance?.OnClickBtnSpin(),
        ["start_spin_wheel"] = static () => Press(UIConstants.UISpinWheel, "btnSpin"),
        ["open_daily_quest"] = static () => UIMap.Instance?.OnClickBtnQuest(RestartChain),
        ["open_chapter"] = static () => Open(UIConstants.UIChapter),
        ["claim_reward_quest"] = static () => ChapterController.Instance?.OnClickFirstCompletedQuest(),
        ["next_chapter"] = static () => ChapterController.Instance?.OnClickBtnNext(),
        ["back_chapter"] = static () => ChapterController.Instance?.OnClickBtnBack(),
        ["open_piggy_bank"] = static () => Open(UIConstants.UIPiggyBank, onHide: RestartChain),
        ["open_backpack"] = UIBackPack.OpenForTutorial,
        ["click_convert_boost_button"] = static () => Press(UIConstants.UIBackPack, "btnConvert"),
        ["open_minigame"] = static () => UIMap.Instance?.OnClickBtnMiniGame(static hub => hub.OnClickBtnInfor()),
        ["open_ballshot_game"] = static () => UIMiniGame.Instance?.OnClickBallShotGame(),
        ["open_fashion"] = static () => Open(UIConstants.UIFashion),
        ["choose_item_fashion"] = static () => Fashion.UIFashion.Instance?.itemTutFocus?.OnClickItem(),
        ["dress"] = static () => Fashion.UIFashion.Instance?.OnClickBtnUseThis(),
        ["open_deco"] = static () => UIMap.Instance?.OnClickBtnDeco(),
        ["open_task"] = static () => Open(UIConstants.UITaskDecorate),
        ["deco_doit"] = static () => UITaskDecorate.Instance?.TutClickDoit(),
        ["deco_choose_item1"] = static () => UIDecorateController.Instance?.uiChooseItem.OnClickBtnChoose(0),
        ["deco_choose_item2"] = static () => UIDecorateController.Instance?.uiChooseItem.OnClickBtnChoose(1),
        ["deco_choose_item3"] = static () => UIDecorateController.Instance?.uiChooseItem.OnClickBtnChoose(2),
        ["deco_save_tem"] = static () => UIDecorateController.Instance?.uiChooseItem.OnClickBtnYes(),
        ["hold_item"] = static () => EventManager.Fire(new DecorateDoItemEvent(ItemTask.TutorialItem)),
        ["show_deco_infor"] = static () => Open(UIConstants.UIDecorateInfor, onHide: DecorateManager.CheckHasTutBackMap),
    };

    /// <summary>
    /// An unknown name gives null instead of an exception, so a misspelt name in the table shows up
    /// only as a tap without an action.
    /// </summary>
    public static Action? GetActionStep(string actionName) => actions.GetValueOrDefault(actionName);

    /// <summary>What a tap beside the holes does. Null for nothing.</summary>
    public static Action? GetBgAction(string actionName) => actionName == "hide_minigame_infor" ? ShowFirstMiniGame : null;

    /// <summary>
    /// Closes the information first and then puts the focus on the first game, so the tutorial goes
    /// on in the mini-game hub. Both calls are skipped when the hub is not open.
    /// </summary>
    static void ShowFirstMiniGame()
    {
        UIMiniGame.Instance?.HideInfor();
        UIMiniGame.Instance?.AddFocusTutToFirstGame();
    }

    /// <summary>The map shows what else is due.</summary>
    public static void RestartChain() => MapController.Instance?.CanAutoPopupList();

    /// <summary>
    /// Opens the upgrade screen and selects the item that the tutorial is about: 1 for
    /// "open_upgrade", 6 for "open_upgrade2".
    /// </summary>
    static void OpenUpgrade(int item)
    {
        UIUtils.OpenUpgrade(RestartChain);
        // The screen is read straight after the call that opens it. If it is not there yet, no
        // item is selected and haveTutUpgrade stays as it was, though the callback for closing has
        // already been handed over.
        if (UpgradeController.Instance is not { } screen) return;
        screen.AutoSelectItem(item);
        UpgradeController.haveTutUpgrade = true;
    }

    /// <summary>
    /// Unlike the map's own Open, this one also takes a callback for the loaded popup, which the
    /// navigation steps use to add their focus.
    /// </summary>
    static void Open(string popupName, Action<UIPopup>? onLoaded = null, Action? onHide = null) =>
        PopupManager.Instance.OpenPopup(popupName, onLoaded, hideCallBack: onHide);

    /// <summary>A button by its name in the popup's layout.</summary>
    static void Press(string popupName, string button)
    {
        // Used for buttons that are reached through the layout and not through a controller's
        // field. A popup that is not active, a name that is not found or a node without a Button
        // ends quietly, so renaming a node in the layout silently breaks its step.
        var popups = PopupManager.Instance;
        if (popups.IsActivePopup(popupName)) popups.GetActivePopup(popupName)!.Node.Find(button)?.Get<Button>()?.Click();
    }
}
