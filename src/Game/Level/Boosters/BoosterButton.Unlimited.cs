/*
 * Keeps a booster picked and free while its unlimited time runs. CheckUnlimit starts a routine
 * that calls ShowUnlimited once a second to refresh the time, and EndUnlimited brings back the
 * real lock and drops the pick.
 */
using Lobbyhop.Host.Drawing;

// The time left of an unlimited booster.
public sealed partial class BoosterButton
{
    public Node unlimitRoot = null!;
    public Label txtUnlimit = null!;

    Routine? unlimitRoutine;
    bool hasUnlimit, autoUsed;

    void OnUnlimitChange(BoostUnlimitChangeEvent e) => CheckUnlimit();

    /// <summary>An unlimited one can be used before its level is reached.</summary>
    void CheckUnlimit()
    {
        if (!IsActive || CurrencyManager.GetBoosterUnlimit(type) <= 0) return;
        unlimitRoutine?.End();
        unlimitRoutine = this.InvokeRepeatingSafe(ShowUnlimited, 1, 1);
        isUnlock = true;
        ShowLock();
        ShowUnlimited();
    }

    void ShowUnlimited()
    {
        int left = CurrencyManager.GetBoosterUnlimit(type);
        if (left <= 0)
        {
            EndUnlimited();
            return;
        }
        txtUnlimit.Text = GameUtils.GetTimeStringFormat(left);
        unlimitRoot.Active = hasUnlimit = true;
        isUsingBefore = false;
        // A standing pick is left alone, but once CheckMinusBooster has cleared isUsing, the next
        // tick picks again.
        if (isUsing && autoUsed) return;
        autoUsed = true;
        Pick(true);
    }

    void EndUnlimited()
    {
        unlimitRoutine?.End();
        // hasUnlimit has to be cleared before Pick, which hands it to the boost data and chooses
        // the badges by it.
        unlimitRoot.Active = hasUnlimit = autoUsed = isUsingBefore = false;
        isUnlock = BoostManager.IsUnLock(type);
        ShowLock();
        if (isUsing) Pick(false);
    }
}
