/// <summary>The daily bonus in the map's chain of automatic popups.</summary>
public static class DailyBonusSteps
{
    /// <summary>Today's bonus, until it is claimed.</summary>
    public static Action CanAutoPopDailyBonus(Action? next) => () =>
    {
        if (DailyBonusManager.GetDayRewards() != -1 && GameUtils.IsFeatureUnlocked(TableManager.Instance.tableGlobal.unlockDailyBonus))
            PopupManager.Instance.OpenPopup(UIConstants.UIDailyBonus, hideCallBack: next);
        else next?.Invoke();
    };
}
