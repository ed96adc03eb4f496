/*
 * Shows an order for the stage above it and hands a miss back to that stage, which then closes the
 * bubble and calls the next order.
 */
namespace GamePlay;

/// <summary>The bubble over the stage: the audience wants a show.</summary>
public sealed class OrderAuto : OrderBubble
{
    MusicShowController owner = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        // Found by looking up the tree, so the bubble has to hang below the stage's node.
        owner = Node.GetAbove<MusicShowController>()!;
    }

    public void ShowOrder(FoodInfor order)
    {
        Open(order, GamePlayDataManager.timeConfig.timeOrderFood!);
        PopUpLarge();
    }

    /// <summary>
    /// The base time plus two bonuses, from outfit and upgrade: 10, 2 and 3 seconds would give 15.
    /// An order without an upgrade config adds 0.
    /// </summary>
    protected override float HappySeconds => timer.timeHappy + APIManager.GetCusPatienceFashion(timer.timeHappy)
        + (UpgradeGameplayManager.GetUpgradeConfig(foodInfor?.bonusPatience ?? "")?.bonusPatience ?? 0);

    protected override void OnMissed() => owner.OnMissOrder();
}
