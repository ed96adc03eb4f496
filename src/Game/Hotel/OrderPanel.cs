/*
 * Runs a guest's patience as a chain of tweens. ShowOrder stores the order and its times, starts
 * the first phase and lets the bubble pop up. Each phase fills imgProcess from 0 to 1 and then
 * calls the next one; the angry phase ends in owner.SetStatusMissOrder. Pauses, the rocket and a
 * new stage act on the one tween held in phase. HideUI has to come before RefreshOrder, which does
 * nothing while canServe is true.
 */
using Lobbyhop.Host.Drawing;

namespace GamePlay;

/// <summary>
/// The bubble over a guest's head: what is wanted, and how long the guest will wait for it. Patience runs through a
/// happy, a sad and an angry phase; after the last one the order is missed.
/// </summary>
public sealed partial class OrderPanel : Component
{
    /// <summary>Shown while the rocket stops the time.</summary>
    public Image? imgIce;
    public Image imgProcess = null!;
    public Image imgBg = null!;
    public Image imgFood = null!;
    public Node heartIcon = null!;
    public Node halloweenCandy = null!;
    public int bubbleLayerTop = 1, bubbleLayerNormal;

    /// <summary>In a room the bubble hangs that far from its usual place: over the doors is the bar with time and goal.</summary>
    public Vector2 offsetInRoom;

    CustomerController owner = null!;
    FoodInfor? foodInfor;
    TimeOrder timer = new();
    Tween? phase;
    float timeRunHappy;
    Vector2 place;
    bool hasJustRemoveSmile, hasCandy;

    public BubbleStatus status { get; private set; }

    /// <summary>An order is shown and can be served.</summary>
    public bool canServe { get; private set; }

    static GeneralData Rules => GamePlayDataManager.generalData;
    bool IsFrozen => imgIce is { Node.Active: true };

    /// <summary>
    /// The place is read before ShowOrder moves the node, so the room offset does not add up from
    /// order to order.
    /// </summary>
    protected override void OnCreate() => (owner, place) = (Node.GetAbove<CustomerController>()!, Node.Position);
    protected override void OnEnable() => EventManager.Subscribe<ChangeStageEndlessEvent>(this, OnChangeStageEndless);
    protected override void OnDisable() => EventManager.Unsubscribe<ChangeStageEndlessEvent>(OnChangeStageEndless);

    /// <summary>
    /// The node must be active already: the phases return at once on an inactive one, and no
    /// patience would run.
    /// </summary>
    public void ShowOrder(FoodInfor order, bool showBubbleSmall, bool hasCandy)
    {
        Node.Position = Rest;
        canServe = true;
        foodInfor = order;
        // Cleared before the first phase, because a lesson that begins with the sad phase may set
        // it again.
        hasJustRemoveSmile = false;
        timer = TimerOf(GamePlayDataManager.timeConfig);
        StartFirstPhase();
        imgFood.Picture = ResourceManager.Instance.PictureOf(order);
        // Only the large bubble turns these on again; a small one keeps them hidden until it
        // grows.
        halloweenCandy.Active = heartIcon.Active = false;
        this.hasCandy = hasCandy;
        CheckShowUiBubble(showBubbleSmall);
    }

    void StartFirstPhase()
    {
        // A status given by the tutorial wins and returns before the rocket is looked at.
        switch (TutorialController.IsOverrideStatusCus())
        {
            case BubbleStatus.Angry: StartOrderAngry(); return;
            case BubbleStatus.Sad: StartOrderSad(); return;
            case BubbleStatus.Happy: StartOrderHappy(); return;
        }
        StartOrderHappy();
        if (!GamePlayManager.isRocketActive) return;
        SetIce(true);
        // Has to follow StartOrderHappy, which replaces the tween with a new one.
        phase?.Pause();
    }

    TimeOrder TimerOf(TimeConfig config) => (owner.IsInRoom() ? config.timeOrderFood : config.timeOrderRoom)!;

    public void StartOrderHappy()
    {
        if (!Node.Active) return;
        status = BubbleStatus.Happy;
        // Kept in a field because OnChangeStageEndless works out the new pace from it.
        timeRunHappy = timer.timeHappy + BonusPatience() + OutfitPatience(timer);
        owner.SetAnimation(CustomerAnim.Wait, true);
        StartPhase(timeRunHappy, Rules.colorBgHappy, Rules.colorFillHappy, StartOrderSad);
    }

    public void StartOrderSad()
    {
        if (!Node.Active) return;
        status = BubbleStatus.Sad;
        // A guest who checks out keeps the smile. For others the flag remembers whether there was
        // one to lose, so that the rocket can give it back.
        if (foodInfor is not { cusStatus: CharacterStatus.CheckOut })
        {
            hasJustRemoveSmile = owner.cusSmile;
            owner.RemoveCusSmile();
        }
        owner.SetAnimation(CustomerAnim.Sad, true);
        StartPhase(timer.timeSad, Rules.colorBgSad, Rules.colorFillSad, StartOrderAngry);
    }

    public void StartOrderAngry()
    {
        if (!Node.Active) return;
        status = BubbleStatus.Angry;
        owner.SetAnimation(CustomerAnim.Sad, true);
        owner.PlaySoundAngry();
        StartPhase(timer.timeAngry, Rules.colorBgAngry, Rules.colorFillAngry, owner.SetStatusMissOrder).OnStep(Blink);
    }

    Tween StartPhase(float seconds, string back, string fill, Action next)
    {
        // Only one phase may run: the old tween would go on writing Fill and could start its own
        // follower.
        phase?.Kill();
        imgProcess.Fill = 0;
        SetColors(back, fill);
        phase = Node.Count(0f, 1f, seconds, v => imgProcess.Fill = v).Eased(Ease.Linear).Then(next);
        // A phase can begin while time is held, and its new tween would otherwise run through the
        // pause.
        if (TutorialController.pauseCusTimer || GamePlayManager.Instance is { isPaused: true }) phase.Pause();
        return phase;
    }

    void SetColors(string back, string fill) => (imgBg.Tint, imgProcess.Tint) = (Color.Parse(back), Color.Parse(fill));

    /// <summary>Warns before the guest gives up.</summary>
    void Blink()
    {
        if (imgProcess.Fill < .4f) return;
        // Tenths of the bar choose the colours: at .45 the result is 4, even, so the "out" pair
        // shows; at .65 it is 1, odd, so the angry pair; at .75 it is 2, "out" again. From .4 to
        // .6 the "out" pair stays.
        bool angry = (int)(10 * (imgProcess.Fill % .5f)) % 2 == 1;
        if (angry) SetColors(Rules.colorBgAngry, Rules.colorFillAngry);
        else SetColors(Rules.colorBgOut, Rules.colorFillOut);
    }

    float BonusPatience()
    {
        // In a room the room's own upgrade counts, elsewhere the one named by the order. No name
        // or no upgrade row gives 0.
        string name = owner.IsInRoom() ? owner.roomInfor.roomName : foodInfor?.bonusPatience ?? "";
        return name == "" ? 0 : UpgradeGameplayManager.GetUpgradeConfig(name)?.bonusPatience ?? 0;
    }

    float OutfitPatience(TimeOrder times) =>
        owner.status == CharacterStatus.CheckIn ? APIManager.GetCusPatienceFashion(times.timeHappy) : 0;

    /// <summary>A harder stage has begun: the running phase goes on at its pace.</summary>
    void OnChangeStageEndless(ChangeStageEndlessEvent e)
    {
        // Without a living phase nothing changes here, as the next order reads the new times
        // itself.
        if (phase is not { Alive: true }) return;
        var next = TimerOf(GamePlayDataManager.timeConfig);
        if (status == BubbleStatus.Happy)
        {
            timeRunHappy += BonusPatience() + OutfitPatience(next);
            phase.TimeScale = timeRunHappy / next.timeHappy;
        }
        else phase.TimeScale = status == BubbleStatus.Sad ? timer.timeSad / next.timeSad : timer.timeAngry / next.timeAngry;
        // Stored last, since the ratios above need the old times. A sad phase of 20 seconds
        // against a new 10 gives a TimeScale of 2, so the rest of it passes twice as fast.
        timer = next;
    }

    /// <summary>Waits unseen behind somebody else's order.</summary>
    public void WaittingShowOrder() => WaittingShowOrderWithAnim(CustomerAnim.Wait);

    public void WaittingShowOrderWithAnim(string animation)
    {
        // Sets the mood alone; no phase is started, so waiting here costs no patience.
        status = BubbleStatus.Happy;
        owner.SetAnimation(animation, true);
    }

    public void SetAnimCusByOrderStatus()
    {
        // An order with hideOrder set has a mood to show even while the bubble is inactive. With
        // status None the guest's animation is left alone.
        if ((Node.Active || foodInfor is { cusOverrideData.hideOrder: true }) && status != BubbleStatus.None)
            owner.SetAnimation(status == BubbleStatus.Happy ? CustomerAnim.Wait : CustomerAnim.Sad, true);
    }

    public void HideUI()
    {
        canServe = false;
        Node.Active = false;
        // Stops the count, so that a hidden order cannot run on to its next phase or be missed.
        phase?.Kill();
    }

    public void RefreshOrder()
    {
        // The next order may already be there when the last one's end is reported.
        if (canServe) return;
        foodInfor = null;
        heartIcon.Active = halloweenCandy.Active = hasJustRemoveSmile = false;
        SetIce(false);
    }

    public void PauseTween() => phase?.Pause();

    public void UnPauseTween()
    {
        // Tutorial, ice and game pause can each hold the time alone, so it goes on only when none
        // of them does.
        if (!TutorialController.pauseCusTimer && !IsFrozen && GamePlayManager.Instance is not { isPaused: true }) phase?.Resume();
    }

    /// <summary>Time stands still, and begins anew afterwards.</summary>
    public void OnUsingRocket()
    {
        if (!Node.Active) return;
        SetIce(true);
        if (hasJustRemoveSmile) owner.RecoverSmile();
        owner.StopSoundAngry();
        StartOrderHappy();
        // StartOrderHappy has just made a running tween, so it is stopped after that call, not
        // before.
        phase?.Pause();
    }

    public void OnUsingRocketTimeOver()
    {
        SetIce(false);
        // Starts a full happy phase instead of resuming the paused one; on an inactive node this
        // does nothing.
        StartOrderHappy();
    }

    void SetIce(bool frozen)
    {
        // The ice picture is optional; without it the background and bar stay visible, and
        // IsFrozen stays false.
        if (imgIce == null) return;
        imgIce.Node.Active = frozen;
        imgBg.Node.Active = imgProcess.Node.Active = !frozen;
    }
}
