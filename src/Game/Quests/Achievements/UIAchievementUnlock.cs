/*
 * Shows the toast for the achievement in AchievementManager.idRecoment and closes it after
 * ShownSeconds or when the player dismisses it. Both ways end in OnHideAnimation. The timed one
 * first leaves a callback that lets the map go on with its popups, while a dismissal calls
 * SetRecomentForList instead.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>The toast of a reached step. Left alone it makes room for the next one; dismissed, it dismisses them all.</summary>
public sealed class UIAchievementUnlock : UIPopup
{
    const float ShownSeconds = 3.5f, DropSeconds = .3f, DropHeight = 160;

    public Button btnAlert = null!;
    public Label txtContent = null!;

    public override void OnShow()
    {
        base.OnShow();
        Node.After(ShownSeconds, OnHideDelayCall);
        // The timer is already set here, so a toast whose id matches no row still closes by
        // itself.
        if (AchievementManager.database.Find(row => row.id == AchievementManager.idRecoment) is not { } reached) return;
        AchievementManager.SetRecomentAchievement(reached);
        txtContent.SetTextI18n(reached.TitleTerm, reached.GetTextParams(AchievementManager.GetStep(reached)));
    }

    protected override void OnShowAnimation()
    {
        var place = root!.At;
        root.At += new Vector2(0, DropHeight);
        Stage.Pointers.Ignore(DropSeconds);
        root.MoveAtTo(place, DropSeconds).Eased(Ease.OutBack).Then(SetShowCallBack);
    }

    protected override void InitEvents() => btnAlert.AddListener(OnClickButtonAlert);

    void OnHideDelayCall()
    {
        // A tap may have begun the closing before the timer fires; without this check the hide
        // would run a second time.
        if (IsClosing) return;
        AchievementManager.SortListAchievement();
        SetOnHideCallBack(static () => MapController.Instance?.CanAutoPopupList());
        OnHideAnimation();
    }

    /// <summary>The map's popups go on after the achievements instead.</summary>
    void OnClickButtonAlert()
    {
        // Saved first, because OnClickBtnClose sets the callback to null.
        var next = hideCallBack;
        OnClickBtnClose();
        PopupManager.Instance.OpenPopup(UIConstants.UIAchievement, hideCallBack: next);
    }

    public override void OnClickBtnClose()
    {
        SetOnHideCallBack(null);
        OnClickBtnOutSide();
    }

    public override void OnClickBtnOutSide()
    {
        AchievementManager.SetRecomentForList();
        OnHideAnimation();
    }
}
