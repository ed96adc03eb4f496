/// <summary>What the map shows by itself of the account.</summary>
public static class AccountSteps
{
    public const string KeySuggested = "popup_social";

    /// <summary>Suggests a social login, once.</summary>
    public static Action CanAutoPopupSocial(Action? next) => () =>
    {
        var common = DataManager.Get().common;
        bool unlocked = GameUtils.IsFeatureUnlocked(TableManager.Instance.tableGlobal.loginSocialUnlock);
        if (!unlocked || common.GetInt(KeySuggested) != 0 || DataLoginUtils.SyncLoginType == 1)
        {
            next?.Invoke();
            return;
        }
        common.SetInt(KeySuggested, 1);
        PopupManager.Instance.OpenPopup(UIConstants.UIRecommendLogin, hideCallBack: next);
    };
}
