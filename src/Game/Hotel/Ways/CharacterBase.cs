using Lobbyhop.Host.Drawing;

namespace GamePlay;

/// <summary>Somebody who walks through the hotel: a guest, the waiter, the receptionist.</summary>
public abstract class CharacterBase : Component
{
    readonly List<Tween> delays = [];

    public CharType charType;

    /// <summary>The figure. It looks to the left unless it is flipped.</summary>
    public Person currSkeleton = null!;

    /// <summary>The waypoint where the person stands, or the last one reached.</summary>
    public int startIndex;
    public CharacterStatus status = CharacterStatus.None;

    /// <summary>World units a second.</summary>
    public float speedCharacter = 3;
    public string pathMoveName = "";

    /// <summary>The drawing order to which the ways' rules are added.</summary>
    public int layerDefault;

    /// <summary>The running walk; there is never more than one.</summary>
    protected internal CharacterWalk? Walk { get; private set; }

    public bool isRunning => Walk is { Alive: true };
    protected static PathController Paths => PathController.Instance!;

    protected override void OnEnable()
    {
        this.Listen(GamePlayManager.onGamePause, OnPauseGame);
        this.Listen(GamePlayManager.onUnPause, OnUnPause);
    }

    public virtual void OnPauseGame()
    {
        Walk?.Pause();
        foreach (var delay in delays) delay.Pause();
        currSkeleton.Paused = true;
    }

    public virtual void OnUnPause()
    {
        currSkeleton.Paused = false;
        foreach (var delay in delays) delay.Resume();
        Walk?.Resume();
    }

    /// <summary>Something the person does after a while; it waits with the level.</summary>
    protected Tween Later(float seconds, Action action)
    {
        delays.RemoveAll(static d => !d.Alive);
        var delay = Node.After(seconds, action);
        if (GamePlayManager.Instance is { isPaused: true }) delay.Pause();
        delays.Add(delay);
        return delay;
    }

    /// <summary>Forgets everything the person was going to do.</summary>
    protected void ForgetDelays()
    {
        foreach (var delay in delays) delay.Kill();
        delays.Clear();
    }

    public void SetUpWhenStart(int layer, string pathName)
    {
        pathMoveName = pathName;
        SetPositonByIndex(startIndex);
        SetLayerDefault(layer);
        if (Paths.GetLayerDataAt(startIndex) is { } rule) SetLayer(rule);
    }

    public void SetLayerDefault(int layer)
    {
        layerDefault = layer;
        SetLayerNormal(layer);
    }

    /// <summary>Puts the person on a waypoint, whatever walk there was.</summary>
    public void SetPositonByIndex(int indexPos)
    {
        Kill();
        Walk = null;
        Node.WorldPosition = Paths.GetPositionByIndex(pathMoveName, indexPos);
    }

    public virtual void SetLayer(LayerData layerData) => SetLayerNormal(layerDefault + layerData.LayerOf(charType));
    public void SetLayerNormal(int value) => Node.Order = value;
    public int GetCurrentLayer() => Node.Order ?? 0;

    /// <summary>Those further back in a queue are drawn behind the others.</summary>
    public void RecheckLayerByIndexInDic(int layerSub) => SetLayerNormal(GetCurrentLayer() - layerSub);

    /// <summary>Walks to a position. Another walk ends without its callbacks; this one starts from where the person is.</summary>
    /// <param name="recheckPositon">A guest then moves on if the queue has moved meanwhile. Staff ignore it.</param>
    /// <param name="onStartMove">Only if there is a way to go. Guests and the waiter ignore it.</param>
    /// <param name="removeCachePositon">Staff then take the position off their list. Guests ignore it.</param>
    public virtual void MoveCharacter(int endId, Action? onComplete = null, bool recheckPositon = false, Action? onStartMove = null,
        bool removeCachePositon = true)
    {
        var interrupted = Walk;
        interrupted?.Kill();
        Walk = new CharacterWalk(this, interrupted, endId, onComplete);
        if (Walk.IsThere)
        {
            onComplete?.Invoke();
            return;
        }
        onStartMove?.Invoke();
        if (GamePlayManager.Instance is { isPaused: true }) OnPauseGame();
    }

    public virtual void CheckFaceDirection(float currentPosX, float nextPosX) => SetFlipXDirection(currentPosX <= nextPosX);
    public void SetFlipXDirection(bool flipX) => currSkeleton.FlipX = flipX;

    internal void CheckOrderInLayer(int start, int end)
    {
        if (Paths.GetLayerData(start, end) is not { } rule) return;
        SetLayer(rule);
        SetAnimByPositon(rule);
    }

    protected virtual void SetAnimByPositon(LayerData layerData)
    {
        if (layerData.AnimationOf(charType) is { Length: > 0 } animation) SetAnimation(animation, true);
        if (layerData.forceInitialize) currSkeleton.ResetPose();
    }

    /// <summary>What already plays goes on.</summary>
    public virtual void SetAnimation(string animName, bool loop)
    {
        if (currSkeleton.PlayingOn() != animName) currSkeleton.Play(animName, 0, loop);
    }

    public float GetTimeAnim(string animName) => currSkeleton.LengthOf(animName);

    /// <summary>Ends the walk where it is; the next one goes on from there.</summary>
    public void Kill() => Walk?.Kill();
}
