namespace GamePlay;

/// <summary>
/// A thing that staff work on. A tap queues its position; when that job's turn comes somebody walks there, works, and is
/// free again at the end, whatever came of it.
/// </summary>
public abstract class StaffItem : InteractItemBase
{
    public ResourceFile? resourceFile;

    protected static PlayerController Waiter => PlayerController.Instance!;
    protected static ReceptionistController Receptionist => ReceptionistController.Instance!;

    /// <summary>Who works here; customers and nobody: taps do nothing.</summary>
    public abstract TargetItem Worker { get; }
    protected StaffController? Staff => Worker switch
    {
        TargetItem.MainChar => Waiter,
        TargetItem.Receptionist => Receptionist,
        _ => null,
    };

    /// <summary>What is queued for a tap.</summary>
    public virtual int PositionId => (resourceFile ??= Get<ResourceFile>())?.positionId ?? -1;

    /// <summary>Where the work is done.</summary>
    public virtual int StandAt => PositionId;

    /// <summary>A tap makes sense now.</summary>
    protected virtual bool CanQueue => true;

    /// <summary>The job still makes sense when its turn comes.</summary>
    protected internal virtual bool CanStart => true;

    /// <summary>Somebody has come.</summary>
    protected internal abstract void Work();

    public override void OnTouchButton()
    {
        if (Staff is not { } staff || !CanQueue || staff.IsMaxCachePosition()) return;
        touchArea?.Answer();
        staff.CachePositon(PositionId);
    }

    /// <summary>The waiter gives the guest what was ordered, if he has it.</summary>
    protected static bool HandOver(CustomerController guest, FoodInfor food)
    {
        if (!Waiter.CheckHasItem(food.nameCode))
        {
            Waiter.bubble.ShowBubbleFood(food);
            Waiter.HandleDontHaveItem();
            return false;
        }
        guest.AddCoinServeFood(food);
        guest.SetStatusServeDone(isShowHappy: true);
        Waiter.RemoveHandItem(food.nameCode);
        return true;
    }

    protected static void Release(StaffController staff)
    {
        staff.status = CharacterStatus.Free;
        staff.SetAnimationAfterDoing();
    }

    /// <summary>The guest no longer waits. The failure reaction plays, but the next job does not wait for it.</summary>
    protected static void ReleaseInVain(StaffController staff)
    {
        staff.HandleDontHaveItem();
        staff.status = CharacterStatus.Free;
    }
}
