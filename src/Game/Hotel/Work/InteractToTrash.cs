/*
 * Takes the required item out of the waiter's hand and counts a cleaned room when the work is
 * done. Work either refuses and points at the dirty rooms, or removes the item at once and leaves
 * the rest to Finish.
 */
namespace GamePlay;

/// <summary>Where garbage goes. It counts as a cleaned room once more.</summary>
public sealed class InteractToTrash : StaffItem
{
    public string handRequireItem = "";
    public ShowFoodTimer? timer;

    public override TargetItem Worker => TargetItem.MainChar;

    protected override void OnEnable()
    {
        timer ??= Get<ShowFoodTimer>();
        base.OnEnable();
    }

    protected internal override void Work()
    {
        if (!Waiter.CheckHasItem(handRequireItem))
        {
            Waiter.bubble.ShowBubbleFoodByImage(handRequireItem);
            if (InteractItemManager.Instance!.GetListRoomDirty() is { Count: > 0 } dirty) TouchHelper.Instance?.ShowTouchListId(dirty);
            Waiter.HandleDontHaveItem();
            return;
        }
        Waiter.RemoveHandItem(handRequireItem, resetDrop: true);
        // Without a timer this is 0. With one it can be 0 too, and Play then runs Finish before it
        // returns.
        float time = timer?.GetTimePlay(CharType.MainChar) ?? 0;
        Waiter.DoingInTime(time);
        if (time <= 0) timer?.PlayAnimFastCook();
        if (timer == null) Finish();
        else timer.Play(time, Finish);
    }

    void Finish()
    {
        Release(Waiter);
        AchievementManager.CountCleanRoom();
        ChapterManager.CountGpCleanRoom(GamePlayManager.currentHotel);
    }
}
