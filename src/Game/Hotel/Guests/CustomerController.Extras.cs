using Lobbyhop.Host.Drawing;

namespace GamePlay;

// Guests of a special kind, with bags, vehicles, candy or something on the head.
public sealed partial class CustomerController
{
    CusOrderSpecialData? specialData;
    MoverItemUsingStartUp? moverStartUp;
    bool isCreatMover;
    bool hasOrderBag;
    int foodIndexHasCandy = -1;

    public void SetCusSpecial() => cusType = CusType.Special;
    public bool IsSpecialCus() => cusType == CusType.Special;

    /// <summary>A special guest has reached the place and waits there for everything.</summary>
    void SetStatusFirstGoSpecialPos()
    {
        var places = Hotel.specialCusDataList;
        specialData = places.Count < 2 ? Hotel.specialCusData ?? places.FirstOrDefault()
            : places[indexInDic >= 0 && indexInDic < places.Count ? indexInDic : 0];
        SetFlipXDirection(specialData?.flipX ?? false);
        PlayAnimSpecialWait();
        Later(TutorialController.hasTut ? 0 : APIManager.GetTimeDelayCallNextOrder(), GetActionByOrder);
    }

    void PlayAnimSpecialWait() => SetAnimation(specialData?.animWaittingOrder is { Length: > 0 } wait ? wait : CustomerAnim.Wait, true);

    void SetStatusSpecialCusFinishOrder()
    {
        if (specialData is not { finishOrderGoToId: not -1 })
        {
            PlayAnimSpecialWait();
            return;
        }
        Guests.RemoveCustomerFromDicOrder(currentDic, this);
        GoOut();
    }

    /// <summary>Puts the bag on the shelf and lets the room ask for it. When the shelf is full the guest keeps it.</summary>
    void CheckToStorageBag()
    {
        if (status != CharacterStatus.StorageBag) return;
        SetAnimation(CustomerAnim.Idle, true);
        Later(.7f, GetActionByOrder);
        if (ShelfController.Instance?.CusSetDownItem(bagName) != true) return;
        if (Room is { } room) room.ShowBagItem(bagName);
        else Log.Error("room null");
        hasOrderBag = true;
        TutorialController.Instance?.OnCusStorageBag();
    }

    /// <summary>Comes in a vehicle, or on foot if none is free.</summary>
    public void SetUpCusWithMover()
    {
        moverStartUp = MoverController.Instance?.CreatMoverWhenStartUp();
        if (moverStartUp == null) return;
        speedCharacter = Hotel.moverStartUpData.speedCus;
        Later(.01f, () => SetAnimation(Hotel.moverStartUpData.animCus, false));
    }

    /// <summary>The waiter parks the vehicle.</summary>
    public void TransferMoverToMainChar()
    {
        moverStartUp?.TransferToMainChar();
        moverStartUp = null;
        PlayerController.Instance!.DriveCarToStorage();
    }

    /// <summary>The guest came in a vehicle, which is still there.</summary>
    public bool HasVehicle => moverStartUp != null;

    /// <summary>Somebody fetches the guest.</summary>
    internal void StepInto(Node seat, int orderInLayer)
    {
        if (orderInLayer != -1) SetLayerNormal(orderInLayer);
        RefreshCusInPreviousDic();
        RemoveCusFromDic();
        SetAnimation(CustomerAnim.Idle, true);
        Node.Parent = seat;
        Node.Position = Vector2.Zero;
    }

    internal void LeaveByVehicle()
    {
        Node.Parent = Guests.Node;
        DestroyCus(forceDestroy: false);
    }

    /// <summary>Served, but where the guest goes next is no room yet.</summary>
    public void WaitAside(string queue)
    {
        TakeCandy();
        missOrder = flagShowOrder = false;
        bubble.HideUI();
        bubble.RefreshOrder();
        Guests.RefreshBubbleCusInDic(currentDic, indexInDic);
        RefreshCusInCurrentDic();
        Guests.RemoveCustomerFromDicOrder(currentDic, this);
        (currentDic, indexInDic) = (queue, -1);
        Guests.AddCustomerToDicOrder(queue, this);
        AudioManager.Instance.PlayAudio(AudioConstant.Collect_Coin);
    }

    public void WaitAt(int position) => MoveCharacter(position, () =>
    {
        SetAnimation(CustomerAnim.Wait, true);
        SetFlipXDirection(false);
    });

    void TellMoverOfMiss()
    {
        if (moverStartUp == null) return;
        moverStartUp.OnMissOrder();
        speedCharacter = Hotel.moverStartUpData.speedCus;
        SetAnimation(Hotel.moverStartUpData.animCus, false);
        moverStartUp = null;
    }

    void CallMover(CusOverrideData wish)
    {
        if (!wish.creatMover || indexInDic != 0 || isCreatMover) return;
        isCreatMover = true;
        MoverController.Instance?.CreatMover(this, wish.orderInLayer);
    }

    bool HasCandyNow => foodIndexHasCandy >= 0 && currentFoodIndex == foodIndexHasCandy + 1;

    /// <summary>Some guests carry a candy at one of their steps.</summary>
    public void CheckRandomCandy()
    {
        if (!GamePlayDataManager.listCusHasCandy.Remove(GamePlayManager.dataCount.num_cus)) return;
        var ignored = GamePlayDataManager.foodIgnoreCandy?.foods ?? [];
        var steps = Enumerable.Range(0, dataBaseFood.Count).Where(i => !ignored.Contains(dataBaseFood[i])).ToList();
        if (steps.Count > 0) foodIndexHasCandy = steps[Stage.Random.Next(steps.Count)];
    }

    void TakeCandy()
    {
        if (HasCandyNow) ShowEffect(EffectType.AddCandy, EventHalloween.APIManager.CountCandyInLevel());
    }

    /// <summary>The guest carries on the head what was handed over.</summary>
    public void TakeItemOnHead(FoodInfor food) => currSkeleton.Put("carry", ResourceManager.Instance.PictureOf(food));
    public void HideItemOnHead() => currSkeleton.Release("carry");
}
