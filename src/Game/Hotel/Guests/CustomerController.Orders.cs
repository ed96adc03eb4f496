/*
 * Shows a guest's order and carries the guest on once it has been served or missed. CallOrderDelay
 * waits, then ShowBubbleOrder shows the bubble, holds it back or hands over to a mover.
 * SetStatusServeDone and SetStatusMissOrder start a reaction at once and leave the rest to
 * AfterServed or AfterMissed, which run when that animation's time is up. GetActionByOrder has by
 * then moved currentFoodIndex past the order in progress, so HasNextStep asks about the one after
 * it.
 */
namespace GamePlay;

// The order over the head: shown, served or missed.
public sealed partial class CustomerController
{
    void CallOrderDelay()
    {
        float delay = TutorialController.IsOverrideTimeDelayCallOrder(out float scripted)
            ? scripted
            : APIManager.GetTimeDelayCallNextOrder();
        Later(delay, () =>
        {
            if (IsInRoom())
            {
                ShowCus();
                SetStatusRoomToOrder();
            }
            ShowBubbleOrder();
        });
    }

    public void ShowBubbleOrder()
    {
        // Without a current step nothing is shown. An order that is held back does not clear
        // flagShowOrder here, so guests further back still find an order ahead of them;
        // ActiveBubble clears it.
        if (currentFoodInfor is not { } step) return;
        if (step.overrideCusWhenMoveDone)
        {
            if (step.cusOverrideData.hideOrder) bubble.WaittingShowOrderWithAnim(step.cusOverrideData.cusAnim);
            CallMover(step.cusOverrideData);
        }
        else if (step.hideOrderIfNotFirst && indexInDic > 0 && SomebodyAheadOrders(step)) bubble.WaittingShowOrder();
        else ActiveBubble(step);
    }

    bool SomebodyAheadOrders(FoodInfor step) => Guests.CheckHasBubbleShowBeforeInDic(step, currentDic, indexInDic);

    void ActiveBubble(FoodInfor step)
    {
        flagShowOrder = false;
        bubble.Node.Active = true;
        bubble.ShowOrder(step, SomebodyAheadOrders(step), HasCandyNow);
        AudioManager.Instance.PlaySoundBubble();
    }

    void ActiveBubbleBig()
    {
        bubble.Node.Active = true;
        bubble.ShowOrder(currentFoodInfor!, showBubbleSmall: false, HasCandyNow);
    }

    /// <summary>Somebody ahead was served or has given up.</summary>
    public void RecheckBubble(int indexBubbleHide)
    {
        if (currentFoodInfor is not { } step) return;
        // When the guest at place 0 is done, the one at place 1 shows a held-back order large;
        // guests from place 2 on only have a bubble adjusted that is already active. The status
        // test keeps out a guest whose status is no longer the step's own.
        if (step.hideOrderIfNotFirst && indexInDic == indexBubbleHide + 1 && status == step.cusStatus) ActiveBubbleBig();
        else if (BubbleIsActive()) bubble.CheckShowUiBubbleByCusRemove(indexInDic, indexBubbleHide);
    }

    /// <summary>Staff have done what the guest wanted.</summary>
    public void SetStatusServeDone(bool isShowHappy)
    {
        flagShowOrder = false;
        if (currentFoodInfor != null) AchievementManager.AddFoodServe(currentFoodInfor.nameCode);
        TakeCandy();
        missOrder = false;
        float delay = isShowHappy ? React(CustomerAnim.Happy) : 0;
        Guests.RefreshBubbleCusInDic(currentDic, indexInDic);
        // Must come before IsInRoom is asked below, since that reads the status: after the last
        // step it is DoneServeAll and no longer InRoom. Special guests keep the status they have.
        if (!IsSpecialCus()) status = HasNextStep ? currentFoodInfor?.cusStatus ?? status : CharacterStatus.DoneServeAll;
        bubble.HideUI();
        if (IsInRoom()) SetStatusRoomToDoneServe();
        Later(delay, AfterServed);
        AudioManager.Instance.PlayAudio(AudioConstant.Collect_Coin);
    }

    /// <summary>On the spot, also on the way up the queue. Returns how long it lasts.</summary>
    float React(string animation)
    {
        Kill();
        SetAnimation(animation, false);
        return GetTimeAnim(animation);
    }

    void AfterServed()
    {
        TutorialController.Instance?.OnCusFinishHappyEvent();
        BackIntoRoomOrUpTheQueue();
        if (IsSpecialCus())
        {
            if (HasNextStep) PlayAnimSpecialWait();
            else
            {
                SetStatusSpecialCusFinishOrder();
                bubble.RefreshOrder();
                return;
            }
        }
        GetActionByOrder();
        bubble.RefreshOrder();
    }

    void BackIntoRoomOrUpTheQueue()
    {
        // Those behind aim for their own index minus one, so they have to be called before the
        // removal lowers that index.
        RefreshCusInCurrentDic();
        if (IsInRoom())
        {
            HideCus();
            SetStatusRoomToDoneServe();
            SetUIRoomToDoneServe();
        }
        else if (!IsSpecialCus()) RemoveCusFromDic();
    }

    /// <summary>Patience is over.</summary>
    public void SetStatusMissOrder()
    {
        flagShowOrder = false;
        float delay = React(CustomerAnim.Angry);
        // Read later by GoOut, to choose the exit, and by RemoveCusFromDic, to decide whether the
        // departure counts. It stays set until an order is served or the guest returns to the
        // pool.
        missOrder = true;
        if (!IsInRoom() && !IsSpecialCus()) status = HasNextStep ? CharacterStatus.MissOrder : CharacterStatus.DoneServeAll;
        bubble.HideUI();
        Guests.RefreshBubbleCusInDic(currentDic, indexInDic);
        if (IsInRoom()) SetStatusRoomToDoneServe();
        Later(delay, AfterMissed);
        if (!IsReceiveRoom() && !IsSpecialCus() && moverStartUp == null)
        {
            InteractItemManager.Instance!.HideRoomStatus();
            Level.HandleMissKey();
        }
        Level.HandleMissOrder();
        CheckHideHandTouch();
    }

    void AfterMissed()
    {
        // Has to run before MoveToCustomOrder changes currentFoodIndex, from which
        // RemoveCusFromDic works out the queue to leave.
        BackIntoRoomOrUpTheQueue();
        if (currentFoodInfor is { missOrderGoOut: true } || !HasNextStep)
        {
            if (IsSpecialCus() && !HasNextStep) SetStatusSpecialCusFinishOrder();
            else GoOut();
        }
        else if (currentFoodInfor is { missOrderGoToOrder: not "" } step && !MoveToCustomOrder(step.missOrderGoToOrder)) GoOut();
        else
        {
            if (IsSpecialCus()) PlayAnimSpecialWait();
            GetActionByOrder();
        }
        bubble.RefreshOrder();
        TellMoverOfMiss();
    }

    void CheckHideHandTouch()
    {
        // The "or" belongs to the pattern, so the hotel and tutorial conditions hold for both
        // queue names.
        if (GamePlayManager.currentHotel == 1 && !TutorialController.hasTut && currentDic is "CheckIn" or "CheckOut")
            HandTouchController.Instance?.CheckHideTouch();
    }
}
