/*
 * Moves a guest through the list of steps and keeps the place in the queue up to date.
 * GetActionByOrder starts a step: a walk to a queue, a walk to the room, or an order on the spot.
 * In a queue the guest first walks to its back, joins on arrival and then walks on to the own
 * place. When somebody ahead is done, RecheckPositionByCusRemove sets those behind walking, and
 * the removal itself then lowers their indexInDic through OnCusInDicRemove.
 */
namespace GamePlay;

// From step to step, and up the queues.
public sealed partial class CustomerController
{
    FoodInfor? StepAt(int index) => index >= 0 && index < dataBaseFood.Count ? Hotel.GetFoodInforByNameCode(dataBaseFood[index]) : null;

    /// <summary>
    /// While a step is being started this is the step before it; once GetActionByOrder has raised
    /// the index it is the step in progress. With the index at 1, GoToRoom sees step 0 here; after
    /// the increment to 2 the same call gives step 1.
    /// </summary>
    public FoodInfor? GetPreviousFoodInfor() => StepAt(currentFoodIndex - 1);

    /// <summary>Starts the next step, or leaves after the last one.</summary>
    public void GetActionByOrder()
    {
        flagShowOrder = false;
        if (StepAt(currentFoodIndex) is not { } step)
        {
            bubble.HideUI();
            GoOut();
            return;
        }
        currentFoodInfor = step;
        // Set before the choice below, because IsInRoom reads the status: a step whose status is
        // InRoom and which has no positions is ordered on the spot.
        if (!IsSpecialCus()) status = step.cusStatus;
        if (step.listIdPostion.Count > 0) GoToQueue(step);
        else if (IsInRoom() || IsSpecialCus()) CallOrderDelay();
        else if (IsReceiveRoom()) GoToRoom(step);
        else
        {
            // Nowhere to go for it: on with the next one.
            currentFoodIndex++;
            GetActionByOrder();
            return;
        }
        currentFoodIndex++;
    }

    void GoToQueue(FoodInfor step)
    {
        if (IsReceiveRoom())
        {
            bubble.HideUI();
            LeaveRoom();
        }
        // Position 0 is the back of the queue. The guest joins only on arrival, so places go by
        // who gets there first. RecheckPositionByStartCome runs after this callback and needs the
        // index that AddCusToDic sets.
        MoveCharacter(step.listIdPostion[0], () =>
        {
            AddCusToDic();
            flagShowOrder = step.foodImage != "";
            if (IsSpecialCus() && Hotel.GetMaxCusSpecial() == 1) SetStatusFirstGoSpecialPos();
            CheckToStorageBag();
        }, recheckPositon: true);
    }

    void GoToRoom(FoodInfor step)
    {
        RefreshCusInPreviousDic();
        RemoveCusFromDic();
        MoveCharacter(roomInfor.roomPositionId, () =>
        {
            SetStatusFirstGoRoom();
            if (step.hideCusAfterOrder && !hasOrderBag) HideCus();
            else SetAnimation(CustomerAnim.Wait, true);
            AddCusToDic();
        });
    }

    void AddCusToDic()
    {
        if (currentFoodInfor is not { addCusToDic: not "" } step) return;
        currentDic = step.addCusToDic;
        // Read before joining, so the first guest in an empty queue gets 0. A step without
        // positions leaves the index as it is.
        if (step.listIdPostion.Count > 0) indexInDic = Guests.GetNumCusInDic(currentDic);
        Guests.AddCustomerToDicOrder(currentDic, this);
    }

    void RemoveCusFromDic()
    {
        // Repeated calls do no harm: a guest who is no longer in that queue is not found there,
        // and CallCusGoOut counts once.
        if (GetPreviousFoodInfor() is not { addCusToDic: not "" } left) return;
        if (currentFoodInfor is { checkFinishLevel: true } || missOrder && currentFoodInfor is { checkFinishLevelIfMissOrder: true })
            CallCusGoOut();
        (currentDic, indexInDic) = ("", -1);
        Guests.RemoveCustomerFromDicOrder(left.addCusToDic, this);
    }

    /// <summary>Somebody has left a queue.</summary>
    public void OnCusInDicRemove(string dicRemove, int indexRemove)
    {
        // If place 1 of four is left, the guests at 2 and 3 become 1 and 2, and the head keeps 0.
        if (dicRemove == currentDic && currentFoodInfor is { listIdPostion.Count: > 0 } && indexInDic > 0 && indexRemove < indexInDic)
            indexInDic--;
    }

    /// <summary>Those beyond the places stand at the last one.</summary>
    static int PlaceInQueue(FoodInfor step, int index)
    {
        // The positions run from the back to the head. With three of them, index 0 gets position
        // 2, index 2 gets position 0, and index 5 gets position 0 too. The callers make sure that
        // the list is not empty.
        int count = step.listIdPostion.Count;
        return step.listIdPostion[index < count ? count - 1 - index : 0];
    }

    /// <summary>From the back of the queue to the own place, and further if the queue has moved meanwhile.</summary>
    void RecheckPositionByStartCome()
    {
        if (indexInDic < 0 || currentFoodInfor is not { listIdPostion.Count: > 0 } step) return;
        if (IsSpecialCus() && Hotel.GetMaxCusSpecial() == 1) return;
        // Remembered to notice on arrival that the queue has moved: a guest who set out for place
        // 3 and is now at 2 walks again.
        int place = indexInDic;
        MoveCharacter(PlaceInQueue(step, place), () =>
        {
            if (IsSpecialCus()) SetStatusFirstGoSpecialPos();
            else if (indexInDic != place && indexInDic >= 0) RecheckPositionByStartCome();
            else StandInQueue(step);
        });
    }

    void StandInQueue(FoodInfor step)
    {
        SetAnimation(CustomerAnim.Wait, true);
        if (flagShowOrder) ShowBubbleOrder();
        SetFlipXDirection(step.flipXChar);
        bubble.SetAnimCusByOrderStatus();
        RecheckLayerByIndexInDic(indexInDic);
    }

    void RefreshCusInPreviousDic() => Refresh(GetPreviousFoodInfor());
    void RefreshCusInCurrentDic() => Refresh(currentFoodInfor);

    void Refresh(FoodInfor? step)
    {
        if (step is { addCusToDic: not "" }) Guests.RefreshPositionCusInDic(step.addCusToDic, indexInDic);
    }

    /// <summary>Walks up by one. Who is still on the way to a place finds the right one there.</summary>
    public void RecheckPositionByCusRemove()
    {
        // Runs while the leaving guest is still in the queue, so the goal is one less than the
        // present index. Walkers are skipped, as they compare their index on arrival.
        if (indexInDic <= 0 || isRunning || currentFoodInfor is not { listIdPostion.Count: > 0 } step) return;
        bool waits = BubbleIsActive() && status != CharacterStatus.MissOrder || status == CharacterStatus.Waitting
            || step.hideOrderIfNotFirst;
        if (!waits) return;
        int place = indexInDic - 1;
        MoveCharacter(PlaceInQueue(step, place), () =>
        {
            // Lower than the goal means that more than one guest has left during the walk.
            if (indexInDic >= 0 && indexInDic < place)
            {
                RecheckPositionByStartCome();
                return;
            }
            SetAnimation(CustomerAnim.Wait, true);
            SetFlipXDirection(step.flipXChar);
            bubble.SetAnimCusByOrderStatus();
            RecheckLayerByIndexInDic(indexInDic);
            if (status == CharacterStatus.Waitting) ShowBubbleOrder();
        });
    }

    /// <summary>Goes on with the next step of that name. Without one, a guest with a room simply goes on.</summary>
    bool MoveToCustomOrder(string nameCode)
    {
        // Searches from the start of the list, so it can also lead back to an earlier step. With
        // steps A, B, C and the index at 1, "C" sets it to 2 and B is skipped.
        int found = dataBaseFood.IndexOf(nameCode);
        if (found >= 0) currentFoodIndex = found;
        return found >= 0 || IsReceiveRoom();
    }
}
