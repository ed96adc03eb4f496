/*
 * Cleans a dirty room over time: Work checks the room and the tool, uses the tool up and starts
 * the timer, and Finish releases the waiter and frees the room. The isCleaning flag tells the
 * genie's handler whether a cleaning is under way that it has to cut short.
 */
using Lobbyhop.Host.Layouts;

namespace GamePlay;

/// <summary>Cleans a room with the right tool, which takes a while.</summary>
public sealed class InteractToCleanRoom : RoomWork
{
    /// <summary>The tool that the waiter must bring.</summary>
    [Names("item")]
    public string handRequireItem = "";
    public ShowFoodTimer? timer;

    bool isCleaning;

    protected override void OnEnable()
    {
        timer ??= Get<ShowFoodTimer>();
        isCleaning = false;
        base.OnEnable();
    }

    protected internal override void Work()
    {
        if (Room.status != ItemStatus.Dirty)
        {
            FindNothingToDo();
            return;
        }
        if (!Waiter.CheckHasItem(handRequireItem))
        {
            Waiter.bubble.ShowBubbleFood(GamePlayConfig.Instance!.GetFoodInforByNameCode(handRequireItem));
            Waiter.HandleDontHaveItem();
            return;
        }
        isCleaning = true;
        float time = timer!.GetTimePlay(CharType.MainChar, isCleanRoom: true);
        // The tool is gone from the start, so a cleaning cut short does not give it back.
        Waiter.RemoveHandItem(handRequireItem);
        Waiter.DoingInTime(time);
        Waiter.ShowFxClean();
        timer.Play(time, Finish, cancelByUsingBoostMachine: false);
    }

    void Finish()
    {
        ReleaseWaiter();
        Room.Clean();
    }

    /// <summary>
    /// Shared by the normal end and the genie, so that both undo all that Work began on the waiter.
    /// </summary>
    void ReleaseWaiter()
    {
        isCleaning = false;
        Waiter.HideFxClean();
        Waiter.RemoveCachePositionWithId(PositionId);
        Release(Waiter);
    }

    protected override void OnUsingGenie()
    {
        // Only a waiter who is cleaning here is released; otherwise he may be busy elsewhere.
        if (isCleaning)
        {
            timer!.ForceKill();
            ReleaseWaiter();
        }
        base.OnUsingGenie();
    }

    protected override void OnResetLevel() => isCleaning = false;
}
