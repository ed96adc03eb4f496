namespace GamePlay;

/// <summary>The receptionist makes things for the waiter: all at once, or she starts a machine.</summary>
public sealed class InteractToCreatOtherItem : StaffItem
{
    public TargetItem target = TargetItem.None;

    /// <summary>Its children but the last are the places for the products.</summary>
    public Node? objCreat;
    public AutoCreatFoodInTime? autoCreatFood;
    public ShowFoodTimer? showTimerItem;

    int quantity;

    public override TargetItem Worker => target;

    protected override void OnEnable()
    {
        showTimerItem ??= Get<ShowFoodTimer>();
        base.OnEnable();
        quantity = UpgradeGameplayManager.GetUpgradeConfig(Get<ResourceFile>()?.upgradeByConfigName ?? "")?.quantity ?? 1;
        if (objCreat != null) this.Listen(GamePlayManager.onUsingGenie, FillAll);
    }

    protected internal override void Work()
    {
        float time = showTimerItem?.GetTimePlay(CharType.Reception) ?? 0;
        Receptionist.DoingInTime();
        if (time <= 0) showTimerItem?.PlayAnimFastCook();
        if (showTimerItem == null) Finish();
        else showTimerItem.Play(time, Finish);
    }

    void Finish()
    {
        if (objCreat != null) FillAll();
        else autoCreatFood?.DoWorking();
        Release(Receptionist);
    }

    void FillAll() => new ProductSlots(objCreat!).FillAll(quantity);
}
