/*
 * Makes an item and puts it in the waiter's hand. Work turns him away if his hand is full,
 * otherwise shows the working node and waits for the timer; Finish hides the node, hands over the
 * item and releases him. StateFlow, where present, is moved on at both ends.
 */
namespace GamePlay;

/// <summary>A place where the waiter makes something and takes it along.</summary>
public sealed class InteractToDo : StaffItem
{
    public InteractToDoData data = new();
    public ShowFoodTimer? showTimerItem;

    public override TargetItem Worker => data.target;

    protected override void OnEnable()
    {
        showTimerItem ??= Get<ShowFoodTimer>();
        ShowWork(false);
        base.OnEnable();
    }

    protected override void OnResetLevel() => ShowWork(false);

    protected internal override void Work()
    {
        // Checked before any time is spent, since Finish adds an item without asking again.
        if (Waiter.CheckHandIsFull())
        {
            Waiter.HandleHandFull();
            return;
        }
        ShowWork(true);
        if (showTimerItem == null) Log.Error("timeDoing3333 ");
        float time = showTimerItem?.GetTimePlay(CharType.MainChar) ?? 0;
        Get<StateFlow>()?.GoOn(time);
        Waiter.DoingInTime(time);
        // A time above zero proves that the timer exists, because a missing one gives 0. Zero
        // skips the timer and finishes at once.
        if (time > 0) showTimerItem!.Play(time, Finish);
        else
        {
            showTimerItem?.PlayAnimFastCook();
            Finish();
        }
    }

    void Finish()
    {
        ShowWork(false);
        Get<StateFlow>()?.GoOn();
        if (data.itemTake != "")
        {
            if (GamePlayConfig.Instance!.GetFoodInforByNameCode(data.itemTake) is { } food) Waiter.TakeItemToHand(food);
            else Log.Error("HandleDoingMainChar : no such item");
        }
        Release(Waiter);
    }

    void ShowWork(bool shown)
    {
        if (data.itemShowWhenDoing != null) data.itemShowWhenDoing.Active = shown;
    }
}
