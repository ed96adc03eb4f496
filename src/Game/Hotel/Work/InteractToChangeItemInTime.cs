/*
 * Swaps an item in the waiter's hand for another, after a delay if there is a timer. Work picks
 * the change whose required item he carries, shows its working node and starts the timer; Finish
 * hides the node, exchanges the item and releases him. If he carries nothing suitable, he is told
 * what to bring and no change starts.
 */
namespace GamePlay;

/// <summary>A place where the waiter makes one thing out of another that he brings.</summary>
public sealed class InteractToChangeItemInTime : StaffItem
{
    public InteractToChangeItemData data = new();

    /// <summary>For several things, instead: the first one that the waiter brings counts.</summary>
    public List<InteractToChangeItemData> dataList = [];
    public ShowFoodTimer? showTimerItem;

    /// <summary>
    /// The single entry wins when its target is MainChar; otherwise the list counts, and data is
    /// ignored.
    /// </summary>
    List<InteractToChangeItemData> Changes => data.target == TargetItem.MainChar ? [data] : dataList;
    /// <summary>
    /// The first entry decides for the whole list; an empty one yields None, so no staff member
    /// matches.
    /// </summary>
    public override TargetItem Worker => Changes.FirstOrDefault()?.target ?? TargetItem.None;

    protected override void OnEnable()
    {
        showTimerItem ??= Get<ShowFoodTimer>();
        foreach (var change in Changes) Show(change, false);
        base.OnEnable();
    }

    protected override void OnResetLevel() => Changes.ForEach(static c => Show(c, false));

    protected internal override void Work()
    {
        if (Changes.Find(static c => Waiter.CheckHasItem(c.itemRequire)) is not { } change)
        {
            var first = Changes[0];
            // With several possible changes, the hint names only what the first one needs.
            Waiter.bubble.ShowBubbleFood(GamePlayConfig.Instance!.GetFoodInforByNameCode(first.itemRequire));
            if (first.touchHelperId != -1) TouchHelper.Instance?.ShowTouchId(first.touchHelperId);
            Waiter.HandleDontHaveItem();
            return;
        }
        Show(change, true);
        float time = showTimerItem?.GetTimePlay(CharType.MainChar) ?? 0;
        Waiter.DoingInTime(time);
        if (time <= 0) showTimerItem?.PlayAnimFastCook();
        // The chosen change is handed on to Finish, so the result does not depend on a new look at
        // the waiter's hand. A time of zero still goes through the timer; only a missing timer
        // finishes directly.
        if (showTimerItem == null) Finish(change);
        else showTimerItem.Play(time, () => Finish(change));
    }

    static void Finish(InteractToChangeItemData change)
    {
        Show(change, false);
        // An empty itemTake leaves the hand as it is, and an unknown name is only logged. The
        // waiter is released in either case.
        if (change.itemTake != "")
        {
            if (GamePlayConfig.Instance!.GetFoodInforByNameCode(change.itemTake) is { } food)
                Waiter.ChangeItemInHand(change.itemRequire, food);
            else Log.Error("HandleDoingMainChar : no such item");
        }
        Release(Waiter);
    }

    static void Show(InteractToChangeItemData change, bool working)
    {
        if (change.itemShowWhenDoing != null) change.itemShowWhenDoing.Active = working;
    }
}
