using Lobbyhop.Host.Drawing;

namespace GamePlay;

/// <summary>
/// Somebody who works through the player's taps, one after another: free, then working until the tapped thing says that
/// the job is over.
/// </summary>
public abstract class StaffController : CharacterBase
{
    Tween? reaction;

    /// <summary>The positions of the jobs that wait, the next one first.</summary>
    public List<int> listCachePositionMove { get; } = [];

    /// <summary>Thoughts over the head.</summary>
    public BubbleMainchar bubble = null!;

    /// <summary>Shown while the booster makes staff fast.</summary>
    public Node? flashFx;

    protected abstract TargetItem Target { get; }

    /// <summary>With the bonus of the outfit.</summary>
    protected abstract float WithOutfit(float speed);

    float UsualSpeed => WithOutfit(CustomerManager.Instance!.mainCharSpeed);
    float BoostedSpeed => WithOutfit(CustomerManager.Instance!.mainCharSpeedBoost);

    protected override void OnEnable()
    {
        SetStatusDefault();
        base.OnEnable();
    }

    public virtual void SetStatusDefault()
    {
        status = CharacterStatus.Free;
        SetAnimation(MainCharAnim.Idle, true);
        bool fast = GamePlayManager.boostData.superStaff;
        speedCharacter = fast ? BoostedSpeed : UsualSpeed;
        if (flashFx != null) flashFx.Active = fast;
    }

    protected override void OnFrame(float seconds)
    {
        if (status == CharacterStatus.Free && listCachePositionMove.Count > 0 && GamePlayManager.Instance is not { isPaused: true })
            NextAction();
        if (flashFx is { Active: true }) TrailFlash(flashFx);
    }

    /// <summary>The lines of speed are behind whoever runs; nobody who stands has any.</summary>
    void TrailFlash(Node lines)
    {
        lines.Opacity = isRunning ? 1 : 0;
        float width = MathF.Abs(lines.Scale.X);
        lines.SetLocalScaleX(currSkeleton.FlipX ? -width : width);
    }

    void NextAction()
    {
        // A reaction that is still running would free the person in the middle of this job.
        reaction?.Kill();
        status = CharacterStatus.Working;
        InteractItemManager.Instance!.StartJob(listCachePositionMove[0], Target, this);
    }

    public bool IsMaxCachePosition() => listCachePositionMove.Count >= GamePlayDataManager.generalData.maxCacheCharPosition;
    public int GetNumPositon() => listCachePositionMove.Count;
    public bool IsContainPositon(int posId) => listCachePositionMove.Contains(posId);
    public bool HasOtherPositonIdWith(int posId) => listCachePositionMove.Exists(id => id != posId);

    public void CachePositon(int posId)
    {
        listCachePositionMove.Add(posId);
        QueueChanged();
    }

    /// <summary>The first job has been reached.</summary>
    public void RemoveCachePosition()
    {
        if (listCachePositionMove.Count > 0) listCachePositionMove.RemoveAt(0);
        QueueChanged();
    }

    public void RemoveCachePositionWithId(int posId)
    {
        listCachePositionMove.RemoveAll(id => id == posId);
        QueueChanged();
    }

    public void ClearCachePositon()
    {
        listCachePositionMove.Clear();
        QueueChanged();
    }

    protected virtual void QueueChanged() => PositonCheckManager.Instance?.ShowQueue(Target, listCachePositionMove);

    /// <summary>Between two levels: nothing of the last one is still going on, and nobody moves from the spot.</summary>
    public void Refresh()
    {
        Kill();
        ForgetDelays();
        ClearCachePositon();
        bubble.Hide();
        SetStatusDefault();
    }

    /// <summary>Shakes the head about something that cannot be done, then is free.</summary>
    public virtual void HandleDontHaveItem(Action? onFinish = null)
    {
        SetAnimation(MainCharAnim.HandFull, false);
        reaction?.Kill();
        reaction = Later(GetTimeAnim(MainCharAnim.HandFull), () =>
        {
            reaction = null;
            status = CharacterStatus.Free;
            SetAnimationAfterDoing();
            bubble.Hide();
            onFinish?.Invoke();
        });
    }

    /// <summary>The work is done. Who is free is said by the thing worked on.</summary>
    public abstract void SetAnimationAfterDoing();

    // Nothing interrupts the cheering over a decided level, not even work that is done only now.

    public override void SetAnimation(string animName, bool loop)
    {
        if (!GamePlayManager.hasGameResult) base.SetAnimation(animName, loop);
    }

    public override void MoveCharacter(int endId, Action? onComplete = null, bool recheckPositon = false, Action? onStartMove = null,
        bool removeCachePositon = true)
    {
        if (!GamePlayManager.hasGameResult) base.MoveCharacter(endId, onComplete, recheckPositon, onStartMove, removeCachePositon);
    }

    public void PlayAnimWin(Action? onFinish = null) => PlayResult(MainCharAnim.Win, true, onFinish);
    public void PlayAnimLose(Action? onFinish = null) => PlayResult(MainCharAnim.Lose, false, onFinish);

    protected virtual void PlayResult(string animation, bool loop, Action? onFinish)
    {
        Kill();
        ForgetDelays();
        ClearCachePositon();
        bubble.Hide();
        base.SetAnimation(animation, loop);
        if (onFinish != null) Later(GetTimeAnim(animation), onFinish);
    }

    /// <summary>The booster for staff begins or ends in the middle of a level.</summary>
    public static void Hurry(bool fast)
    {
        StaffController?[] all = [PlayerController.Instance, ReceptionistController.Instance];
        foreach (var staff in all.OfType<StaffController>())
        {
            if (fast) staff.UsingStaffRuntime();
            else staff.HideStaffRuntime();
        }
    }

    /// <summary>A walk that has begun hurries too.</summary>
    public virtual void UsingStaffRuntime()
    {
        if (flashFx is { Active: true }) return;
        ChangeSpeed(BoostedSpeed);
        if (flashFx != null) flashFx.Active = true;
    }

    public virtual void HideStaffRuntime()
    {
        if (flashFx is { Active: false }) return;
        ChangeSpeed(UsualSpeed);
        if (flashFx != null) flashFx.Active = false;
    }

    void ChangeSpeed(float speed)
    {
        if (Walk != null) Walk.Speed = speed;
        speedCharacter = speed;
    }
}
