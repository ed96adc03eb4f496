namespace GamePlay;

/// <summary>The bubble over a guest's head: large for whoever is next, small for those behind.</summary>
public sealed class OrderPanel : OrderBubble
{
    public Node heartIcon = null!;
    public Node halloweenCandy = null!;
    public int bubbleLayerTop = 1, bubbleLayerNormal;

    /// <summary>In a room the bubble hangs that far from its usual place: over the doors is the bar with time and goal.</summary>
    public Vector2 offsetInRoom;

    /// <summary>For a guest who looks left; mirrored otherwise. Keeps apart the bubbles of two queues that face each other.</summary>
    public Vector2 offsetInQueue;

    /// <summary>Turned so that the tail points at the guest.</summary>
    public Node frame = null!;

    CustomerController? guest;
    float timeRunHappy;
    bool hasJustRemoveSmile, hasCandy;

    /// <summary>Looked up on first use: a bubble that has never been shown has not been created either.</summary>
    CustomerController owner => guest ??= Node.GetAbove<CustomerController>()!;

    protected override Vector2 Rest => base.Rest + (owner.IsInRoom() ? offsetInRoom : OffsetInQueue);
    Vector2 OffsetInQueue => foodInfor is { flipXChar: true } ? offsetInQueue with { X = -offsetInQueue.X } : offsetInQueue;

    protected override void OnEnable() => this.Listen<ChangeStageEndlessEvent>(OnChangeStageEndless);

    public void ShowOrder(FoodInfor order, bool showBubbleSmall, bool hasCandy)
    {
        hasJustRemoveSmile = false;
        halloweenCandy.Active = heartIcon.Active = false;
        this.hasCandy = hasCandy;
        frame.Rotation = owner.IsInRoom() ? -90 : 0;
        Open(order, TimerOf(GamePlayDataManager.timeConfig));
        // A lesson may want a guest who has waited for long.
        if (TutorialController.IsOverrideStatusCus() == BubbleStatus.Angry) StartOrderAngry();
        if (TutorialController.IsOverrideStatusCus() == BubbleStatus.Sad) StartOrderSad();
        CheckShowUiBubble(showBubbleSmall);
    }

    TimeOrder TimerOf(TimeConfig config) => (owner.IsInRoom() ? config.timeOrderFood : config.timeOrderRoom)!;

    protected override float HappySeconds => timer.timeHappy + BonusPatience() + OutfitPatience(timer);

    float BonusPatience()
    {
        string name = owner.IsInRoom() ? owner.roomInfor.roomName : foodInfor?.bonusPatience ?? "";
        return name == "" ? 0 : UpgradeGameplayManager.GetUpgradeConfig(name)?.bonusPatience ?? 0;
    }

    float OutfitPatience(TimeOrder times) =>
        owner.status == CharacterStatus.CheckIn ? APIManager.GetCusPatienceFashion(times.timeHappy) : 0;

    protected override void OnMood()
    {
        SetAnimCusByOrderStatus();
        if (status == BubbleStatus.Happy) timeRunHappy = phase!.Seconds;
        if (status == BubbleStatus.Angry) owner.PlaySoundAngry();
        if (status != BubbleStatus.Sad || foodInfor is { cusStatus: CharacterStatus.CheckOut }) return;
        hasJustRemoveSmile = owner.cusSmile;
        owner.RemoveCusSmile();
    }

    protected override void OnMissed() => owner.SetStatusMissOrder();

    public void CheckShowUiBubble(bool showBubbleSmall)
    {
        if (showBubbleSmall) ShowUISmall();
        else ShowUINormal();
    }

    public void CheckShowUiBubbleByCusRemove(int indexInDic, int indexCusRemove) => CheckShowUiBubble(indexInDic != indexCusRemove + 1);

    void ShowUISmall()
    {
        Node.Order = bubbleLayerNormal;
        PopUpSmall();
    }

    void ShowUINormal()
    {
        // A check-out that will still earn a smile.
        heartIcon.Active = foodInfor is { cusStatus: CharacterStatus.CheckOut } && owner.CusHasSmile();
        halloweenCandy.Active = hasCandy;
        Node.Order = bubbleLayerTop;
        PopUpLarge();
        if (GamePlayManager.currentHotel == 1 && !TutorialController.hasTut
            && owner.status is CharacterStatus.CheckIn or CharacterStatus.CheckOut)
            HandTouchController.Instance?.CheckNoTouch();
    }

    /// <summary>A harder stage has begun: the running phase goes on at its pace.</summary>
    void OnChangeStageEndless(ChangeStageEndlessEvent e)
    {
        if (phase is not { Alive: true }) return;
        var next = TimerOf(GamePlayDataManager.timeConfig);
        if (status == BubbleStatus.Happy)
        {
            timeRunHappy += BonusPatience() + OutfitPatience(next);
            phase.TimeScale = timeRunHappy / next.timeHappy;
        }
        else phase.TimeScale = status == BubbleStatus.Sad ? timer.timeSad / next.timeSad : timer.timeAngry / next.timeAngry;
        timer = next;
    }

    /// <summary>Waits unseen behind somebody else's order.</summary>
    public void WaittingShowOrder() => WaittingShowOrderWithAnim(CustomerAnim.Wait);

    public void WaittingShowOrderWithAnim(string animation)
    {
        status = BubbleStatus.Happy;
        owner.SetAnimation(animation, true);
    }

    /// <summary>Whoever still walks shows the mood on arrival.</summary>
    public void SetAnimCusByOrderStatus()
    {
        if (Node.Active && !owner.isRunning) owner.SetAnimation(status == BubbleStatus.Happy ? CustomerAnim.Wait : CustomerAnim.Sad, true);
    }

    public override void RefreshOrder()
    {
        base.RefreshOrder();
        if (!canServe) heartIcon.Active = halloweenCandy.Active = hasJustRemoveSmile = false;
    }

    public override void OnUsingRocket()
    {
        if (!Node.Active) return;
        if (hasJustRemoveSmile) owner.RecoverSmile();
        owner.StopSoundAngry();
        base.OnUsingRocket();
    }
}
