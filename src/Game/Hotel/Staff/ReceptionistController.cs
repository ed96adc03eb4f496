namespace GamePlay;

/// <summary>Works at the desk: checks guests in and out, and talks to them.</summary>
public sealed class ReceptionistController : StaffController
{
    static readonly Latest<ReceptionistController> instance = new();
    const float TalkSeconds = 2;
    Tween? gesture;

    /// <summary>None while there is no hotel.</summary>
    public static ReceptionistController? Instance => instance.Value;

    public ReceptionistController() => charType = CharType.Reception;

    protected override TargetItem Target => TargetItem.Receptionist;
    protected override float WithOutfit(float speed) => APIManager.GetSpeedReceptionist(speed);

    protected override void OnEnable()
    {
        instance.Value = this;
        base.OnEnable();
    }

    /// <summary>Runs only if there is a way to go.</summary>
    public override void MoveCharacter(int endId, Action? onComplete = null, bool recheckPositon = false, Action? onStartMove = null,
        bool removeCachePositon = true)
    {
        Action? arrived = removeCachePositon ? RemoveCachePosition : null;
        base.MoveCharacter(endId, arrived + onComplete, onStartMove: onStartMove + (() => SetAnimation(MainCharAnim.Run, true)));
    }

    /// <summary>Whatever she does next ends a gesture.</summary>
    public override void SetAnimation(string animName, bool loop)
    {
        gesture?.Kill();
        base.SetAnimation(animName, loop);
    }

    public override void SetAnimationAfterDoing()
    {
        SetAnimation(MainCharAnim.Idle, true);
        TutorialController.Instance?.OnReceptionFinishActionEvent();
    }

    public void DoingInTime() => SetAnimation(MainCharAnim.Doing, true);

    public void SetAnimTalkWithCus() => Gesture(MainCharAnim.Talk, TalkSeconds);

    /// <summary>There is no room for the guest at the desk.</summary>
    public void ShakeHead() => Gesture(MainCharAnim.HandFull, GetTimeAnim(MainCharAnim.HandFull));

    /// <summary>Not while she is busy elsewhere.</summary>
    void Gesture(string animation, float seconds)
    {
        if (status != CharacterStatus.Free || isRunning) return;
        SetAnimation(animation, false);
        gesture = Later(seconds, () => SetAnimation(MainCharAnim.Idle, true));
    }

    /// <summary>The guest was sent to a room. She may have turned to something else already.</summary>
    public void FinishTalkWithCus()
    {
        if (gesture is { Alive: true }) SetAnimation(MainCharAnim.Idle, true);
    }

    public void SetUpTut(ReceptionStartInfor infor)
    {
        if (infor.startIndex != -1)
        {
            startIndex = infor.startIndex;
            SetPositonByIndex(startIndex);
        }
        SetFlipXDirection(infor.flipX);
    }
}
