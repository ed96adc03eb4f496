/*
 * Serves a guest from the beds in listFlower. Work needs a first guest with an order, a bed that
 * is Done and a guest who is ready, in that order, and stops at whatever is lacking. Only then
 * does it pay, mark the guest as served and empty the bed.
 */
namespace GamePlay;

/// <summary>The receptionist gives a grown flower to the first guest.</summary>
public sealed class InteractToServeFlower : StaffItem
{
    public TargetItem target = TargetItem.None;
    public List<FlowerGrowthItem> listFlower = [];

    // Hints at what has to be done before.
    public int touchFlower = -1;
    public int touchPumps = -1;

    public override TargetItem Worker => target;

    protected internal override void Work()
    {
        if (CustomerManager.Instance!.GetFirstCusInDic(nameCodeManagerCus) is not { } guest
            || guest.GetPreviousFoodInfor() is not { } order)
        {
            Receptionist.HandleDontHaveItem();
            return;
        }
        if (listFlower.Find(static f => f.flowerStatus == FlowerStatus.Done) is not { } flower)
        {
            // A sown bed needs water, so the hint is the pump; with none sown it is the seeds. An
            // id of -1 shows no hint.
            int hint = listFlower.Exists(static f => f.flowerStatus == FlowerStatus.Seeds) ? touchPumps : touchFlower;
            if (hint != -1) TouchHelper.Instance?.ShowTouchId(hint);
            Receptionist.HandleDontHaveItem();
            return;
        }
        // Checked before anything changes, so the flower stays for a later try.
        if (!guest.ReadyToSelect())
        {
            ReleaseInVain(Receptionist);
            return;
        }
        guest.AddCoinServeFood(order);
        guest.SetStatusServeDone(isShowHappy: true);
        flower.SetFlowerToBasic();
        Release(Receptionist);
    }
}
