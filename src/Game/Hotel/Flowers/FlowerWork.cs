namespace GamePlay;

/// <summary>Somebody goes from flower to flower, as long as there is nothing else to do.</summary>
public abstract class FlowerWork : StaffItem
{
    public TargetItem target = TargetItem.None;
    public List<FlowerGrowthItem> listFlower = [];

    public override TargetItem Worker => target;

    /// <summary>The flowers that wait for this work.</summary>
    protected abstract FlowerStatus Before { get; }

    protected internal override void Work()
    {
        var staff = Staff!;
        if (listFlower.Find(f => f.flowerStatus == Before) is { } flower) LookAfter(flower, () => GoOn(staff));
        else staff.HandleDontHaveItem();
    }

    void GoOn(StaffController staff)
    {
        if (!staff.HasOtherPositonIdWith(PositionId) && listFlower.Exists(f => f.flowerStatus == Before))
        {
            Work();
            return;
        }
        staff.RemoveCachePositionWithId(PositionId);
        Release(staff);
    }

    protected abstract void LookAfter(FlowerGrowthItem flower, Action onFinish);
}
