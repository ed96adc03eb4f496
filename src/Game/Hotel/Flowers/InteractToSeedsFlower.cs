/*
 * Sends the receptionist to the first bare bed, which FlowerWork finds, and sows it on arrival.
 */
namespace GamePlay;

/// <summary>The receptionist takes seeds here and sows them.</summary>
public sealed class InteractToSeedsFlower : FlowerWork
{
    public int positionId;

    public override int PositionId => positionId;
    protected override FlowerStatus Before => FlowerStatus.Base;

    /// <summary>
    /// The cached position stays, because FlowerWork.GoOn removes it when the round ends.
    /// </summary>
    protected override void LookAfter(FlowerGrowthItem flower, Action onFinish) =>
        Receptionist.MoveCharacter(flower.GetPosId(), () => flower.SeedsAction(onFinish), removeCachePositon: false);
}
