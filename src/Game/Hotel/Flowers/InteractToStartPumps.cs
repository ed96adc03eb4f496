namespace GamePlay;

/// <summary>The waiter waters what was sown.</summary>
public sealed class InteractToStartPumps : FlowerWork
{
    protected override FlowerStatus Before => FlowerStatus.Seeds;
    protected override void LookAfter(FlowerGrowthItem flower, Action onFinish) => flower.PumpsAction(onFinish);
}
