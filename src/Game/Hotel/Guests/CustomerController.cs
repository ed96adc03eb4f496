using Lobbyhop.Host.Layouts;

namespace GamePlay;

/// <summary>
/// A guest, who goes through a list of order steps: to a queue, into a room, to an order shown over the head. Being
/// served or losing patience leads to the next one; after the last the guest leaves and returns to the pool.
/// </summary>
public sealed partial class CustomerController : CharacterBase
{
    /// <summary>What can play over everything else.</summary>
    public const int FaceTrack = 1, TalkTrack = 2;

    public CusType cusType;
    public bool isMale = true;

    /// <summary>The bubble over the head.</summary>
    public OrderPanel bubble = null!;

    [Names("sound")]
    public string soundHappy = "", soundAngry = "";

    public string bagName = "";

    /// <summary>The room that the guest got; position id -1 before.</summary>
    public RoomInfor roomInfor = new();

    /// <summary>The names of the steps, first to last.</summary>
    public List<string> dataBaseFood { get; private set; } = [];

    /// <summary>The step to start next. The one in progress is the one before.</summary>
    public int currentFoodIndex { get; private set; }
    public FoodInfor? currentFoodInfor { get; private set; }
    public string currentDic { get; private set; } = "";

    /// <summary>The place in the queue, 0 for its head; -1: in none.</summary>
    public int indexInDic { get; private set; } = -1;

    /// <summary>A bubble is to show when the guest gets to the place.</summary>
    public bool flagShowOrder { get; private set; }
    public bool missOrder { get; private set; }
    public bool cusJustSleep { get; set; }
    public bool isInRoom { get; set; }

    bool isCallCusGoOut;

    static CustomerManager Guests => CustomerManager.Instance!;
    static GamePlayConfig Hotel => GamePlayConfig.Instance!;
    static GamePlayManager Level => GamePlayManager.Instance!;

    public CustomerController() => charType = CharType.Customer;

    protected override void OnEnable()
    {
        base.OnEnable();
        SetDefaultSpeed();
    }

    public void SetDefaultSpeed() => speedCharacter = Level.currentLevelData.speedCus;

    /// <summary>The guest comes in. Steps that this hotel does not know are left out.</summary>
    public void SetUpCus(List<string> listFoodData)
    {
        this.Listen(GamePlayManager.onUsingRocket, OnUsingRocket);
        this.Listen(GamePlayManager.onRocketTimeOver, OnUsingRocketTimeOver);
        cusJustSleep = false;
        dataBaseFood = listFoodData.FindAll(name => Hotel.GetFoodInforByNameCode(name) != null);
        GetActionByOrder();
        if (Level.isPaused) OnPauseGame();
        this.Listen(TutorialController.onUnPauseTimeCus, bubble.UnPauseTween);
    }

    public override void OnPauseGame()
    {
        base.OnPauseGame();
        bubble.PauseTween();
    }

    public override void OnUnPause()
    {
        base.OnUnPause();
        bubble.UnPauseTween();
    }

    void OnUsingRocket() => bubble.OnUsingRocket();
    void OnUsingRocketTimeOver() => bubble.OnUsingRocketTimeOver();

    public override void MoveCharacter(int endId, Action? onComplete = null, bool recheckPositon = false, Action? onStartMove = null,
        bool removeCachePositon = true)
    {
        SetAnimation(CustomerAnim.Walk, true);
        base.MoveCharacter(endId, onComplete + (recheckPositon ? RecheckPositionByStartCome : null));
    }

    /// <summary>Whoever turns to something else stops talking.</summary>
    public override void SetAnimation(string animName, bool loop)
    {
        if (currSkeleton.PlayingOn() != animName) currSkeleton.Stop(TalkTrack);
        base.SetAnimation(animName, loop);
    }

    /// <summary>Over what the guest does anyway.</summary>
    public void SetMixAnimation(int trackIndex, string animMix, bool loop) => currSkeleton.Play(animMix, trackIndex, loop);

    /// <summary>In the room, or not seen for another reason.</summary>
    public void HideCus() => Node.Scale = Vector2.Zero;
    public void ShowCus() => Node.Scale = new(Guests.cusScale);

    public bool BubbleIsActive() => bubble.canServe;
    public bool ReadyToSelect() => bubble.canServe;

    /// <summary>Still: the same person may come back as another guest.</summary>
    public bool OrdersIn(string queue) => ReadyToSelect() && currentDic == queue;
    public bool IsInRoom() => status == CharacterStatus.InRoom;
    public bool IsReceiveRoom() => roomInfor.roomPositionId != -1;
    public bool HasNextStep => currentFoodIndex < dataBaseFood.Count;

    /// <summary>Back to the pool, as if never there.</summary>
    public void DestroyCus(bool forceDestroy)
    {
        bool wasThere = Node.Active;
        ForgetDelays();
        Kill();
        bubble.HideUI();
        bubble.RefreshOrder();
        HideItemOnHead();
        Node.Active = false;
        if (wasThere && !forceDestroy) CallCusGoOut();

        cusType = CusType.Normal;
        isInRoom = isCreatMover = missOrder = hasOrderBag = isCallCusGoOut = flagShowOrder = false;
        foodIndexHasCandy = -1;
        (indexInDic, currentDic) = (-1, "");
        (dataBaseFood, currentFoodInfor, currentFoodIndex) = ([], null, 0);
        cusSmile = true;
        (roomInfor, roomUI) = (new(), null);
        (moverStartUp, specialData) = (null, null);
        (status, startIndex) = (CharacterStatus.CheckIn, Guests.cusStartIndex);
    }
}
