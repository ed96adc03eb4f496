/*
 * Adds carrying to what StaffController does for staff in general. A thing is recorded in
 * listHand, mirrored on the buttons of HandUiController and shown by CheckShowHandBeforeState;
 * methods that change a hand keep these in step. Hand poses lie over the body's animation, so
 * jobs, failures and results hide them first, and standing or walking brings them back. The queue
 * of jobs belongs to the base class, which tells of changes through QueueChanged.
 */
namespace GamePlay;

/// <summary>The waiter, who carries up to two things.</summary>
public sealed partial class PlayerController : StaffController
{
    static readonly Latest<PlayerController> instance = new();
    /// <summary>
    /// Made on first use, because the hands need currSkeleton; listHand must not be read before
    /// that is set.
    /// </summary>
    List<HandInfor>? hands;

    public Node? cleaningFx;
    public Node? fastCookLeft, fastCookRight;

    /// <summary>None while there is no hotel.</summary>
    public static PlayerController? Instance => instance.Value;

    public PlayerController() => charType = CharType.MainChar;

    /// <summary>The left one, then the right one.</summary>
    public List<HandInfor> listHand =>
        hands ??= [new(currSkeleton, HandType.Left, fastCookLeft), new(currSkeleton, HandType.Right, fastCookRight)];

    protected override TargetItem Target => TargetItem.MainChar;
    protected override float WithOutfit(float speed) => APIManager.GetSpeedMainChar(speed);

    protected override void OnEnable()
    {
        // Set before the base runs, so that whatever it calls can already find the waiter.
        instance.Value = this;
        base.OnEnable();
    }

    public override void SetStatusDefault()
    {
        base.SetStatusDefault();
        HideFxClean();
    }

    protected override void QueueChanged()
    {
        base.QueueChanged();
        HandUiController.Instance?.CheckStatusBtnCancel();
    }

    public void RefreshPlayer()
    {
        // Empties the figure's hands only; the buttons are not told here.
        foreach (var hand in listHand) hand.RevokeHand();
        Refresh();
    }

    public override void MoveCharacter(int endId, Action? onComplete = null, bool recheckPositon = false, Action? onStartMove = null,
        bool removeCachePositon = true)
    {
        SetAnimation(MainCharAnim.Run, true);
        CheckShowHandBeforeState();
        // The job leaves the queue on arrival, before onComplete runs, so that code already sees
        // the shorter queue. Parking is no job from the queue and takes nothing off it.
        Action? arrived = removeCachePositon && status != CharacterStatus.Drive ? RemoveCachePosition : null;
        base.MoveCharacter(endId, arrived + onComplete);
    }

    /// <summary>Behind guests who walk the same way.</summary>
    public override void SetLayer(LayerData layerData) => SetLayerNormal(layerDefault + layerData.layerMainChar - 1);

    public bool CheckHandIsFull() => listHand.TrueForAll(static h => h.isTake);
    public bool CheckHasItem(string itemName) => listHand.Exists(h => h.isTake && h.itemName == itemName);

    public void TakeItemToHand(FoodInfor foodInfor)
    {
        if (GamePlayManager.hasGameResult) return;
        // With both hands full the thing is dropped silently, so callers who want a reaction check
        // CheckHandIsFull and use HandleHandFull.
        int index = FreeHand();
        if (index < 0) return;
        listHand[index].Take(foodInfor);
        HandUiController.Instance?.LoadFoodToHand(index, foodInfor);
        CheckShowHandBeforeState();
    }

    public void TakeItemByName(string imgName, bool canDrop, bool isBag, bool isTrash)
    {
        int index = FreeHand();
        if (index < 0) return;
        listHand[index].TakeByName(imgName, isBag, isTrash);
        HandUiController.Instance?.LoadFoodToHandByName(index, imgName, canDrop);
        CheckShowHandBeforeState();
    }

    int FreeHand()
    {
        // The left hand is filled first; -1 means that both are taken.
        int index = listHand.FindIndex(static h => !h.isTake);
        if (index < 0) Log.Info("both hands are full");
        return index;
    }

    /// <summary>
    /// Swaps the thing within the same hand, so it works with both hands full. Nothing happens if
    /// itemFrom is not held.
    /// </summary>
    public void ChangeItemInHand(string itemFrom, FoodInfor foodInfor)
    {
        int index = HandWith(itemFrom);
        if (index < 0) return;
        listHand[index].Take(foodInfor);
        HandUiController.Instance?.LoadFoodToHand(index, foodInfor);
        CheckShowHandBeforeState();
    }

    /// <summary>
    /// Empties one hand even if both hold the same thing: the left one, as HandWith looks there
    /// first. resetDrop is for things that could not be thrown away.
    /// </summary>
    public void RemoveHandItem(string itemName, bool resetDrop = false)
    {
        int index = HandWith(itemName);
        if (index < 0) return;
        listHand[index].RevokeHand();
        HandUiController.Instance?.HideHand(index);
        if (resetDrop) HandUiController.Instance?.ResetHandDrop(index);
    }

    int HandWith(string itemName) => listHand.FindIndex(h => h.isTake && h.itemName == itemName);

    /// <summary>The player has thrown it away.</summary>
    public void RemoveHand(int index)
    {
        listHand[index].RevokeHand();
        // Only a waiter who stands free goes back to idle; at work or on the way, this would cut
        // off his animation.
        if (status == CharacterStatus.Free && !isRunning) SetAnimationAfterDoing();
        GamePlayManager.Instance!.HandleTrashItem();
    }

    public void HideAllHandCurrent()
    {
        foreach (var hand in listHand) hand.Hide();
    }

    public void CheckShowHandBeforeState()
    {
        // After the result the hands stay down, so that they do not cover the winning or losing
        // animation.
        if (GamePlayManager.hasGameResult) return;
        foreach (var hand in listHand) hand.Show();
    }

    public void DoingInTime(float timeDoing)
    {
        // A job that takes no time shows no working pose, and the hands stay up.
        if (timeDoing <= 0) return;
        HideAllHandCurrent();
        SetAnimation(MainCharAnim.Doing, true);
    }

    public override void SetAnimationAfterDoing()
    {
        StandStill();
        // Tells the tutorial that an action is over; StandStill gives the same pose without that.
        TutorialController.Instance?.OnMainCharFinishActionEvent();
    }

    void StandStill()
    {
        SetAnimation(MainCharAnim.Idle, true);
        CheckShowHandBeforeState();
    }

    public void HandleHandFull()
    {
        bubble.ShowBubbleHand();
        HandUiController.Instance?.PointAtHands();
        HandleDontHaveItem();
    }

    /// <summary>With his hands at his head.</summary>
    public override void HandleDontHaveItem(Action? onFinish = null)
    {
        // The arms move in the base's animation, so the hand poses must be off before it starts.
        HideAllHandCurrent();
        base.HandleDontHaveItem(onFinish);
    }

    public void ShowFxClean()
    {
        if (cleaningFx != null) cleaningFx.Active = true;
    }

    public void HideFxClean()
    {
        if (cleaningFx != null) cleaningFx.Active = false;
    }

    protected override void PlayResult(string animation, bool loop, Action? onFinish)
    {
        HideAllHandCurrent();
        HideFxClean();
        base.PlayResult(animation, loop, onFinish);
    }

    /// <summary>
    /// Applies only what is set: -1, None and empty names leave things alone. Hands fill from the
    /// left, so a second name without a first ends up in the left hand.
    /// </summary>
    public void SetMainCharTut(MainCharStartInfor infor)
    {
        if (infor.startIndex != -1)
        {
            startIndex = infor.startIndex;
            SetPositonByIndex(startIndex);
        }
        if (infor.status != CharacterStatus.None) status = infor.status;
        infor.listIdCache.ForEach(CachePositon);
        foreach (string name in new[] { infor.nameCodeHand1, infor.nameCodeHand2 })
            if (name != "" && GamePlayConfig.Instance!.GetFoodInforByNameCode(name) is { } food) TakeItemToHand(food);
        SetAnimationAfterDoing();
    }

    /// <summary>The cancel button: stops where he is.</summary>
    public void StopMovingWhenCancelButton()
    {
        // Cancelling has nothing to stop when he stands, and must not break off a drive halfway.
        if (!isRunning || status == CharacterStatus.Drive) return;
        Kill();
        status = CharacterStatus.Free;
        // Not SetAnimationAfterDoing, which would report a finished action to the tutorial.
        StandStill();
    }
}
