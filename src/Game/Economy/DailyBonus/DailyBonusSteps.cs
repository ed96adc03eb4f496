/// <summary>What the map shows by itself of the daily bonus.</summary>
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
