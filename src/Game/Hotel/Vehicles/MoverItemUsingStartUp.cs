namespace GamePlay;

/// <summary>A vehicle in which a guest arrives. The waiter parks it, or it drives off with a guest who has had enough.</summary>
public sealed class MoverItemUsingStartUp : Vehicle
{
    /// <summary>Seconds after the bend until it is drawn with the waiter who drives it.</summary>
    const float Bend = .2f;

    public Node startPos = null!, midlePos1 = null!, midlePos2 = null!, endPos = null!;

    /// <summary>While the waiter drives.</summary>
    public float speedByMainChar = 10;
    public bool flipXWhenStart;
    public int canvasOrderDefault;

    /// <summary>A pair for each look.</summary>
    public List<string> animRun = [], animIdle = [];

    int animIndex;

    string Running => animRun.ElementAtOrDefault(animIndex) ?? "";

    public void StartMove()
    {
        AppearAt(startPos);
        Node.Order = canvasOrderDefault;
        Turn(flipXWhenStart);
        animIndex = Stage.Random.Next(Math.Max(1, animRun.Count));
        PlayAnim(Running);
        NewTrip().Append(Drive(startPos, midlePos1, speed)).Call(() => PlayAnim(animIdle.ElementAtOrDefault(animIndex) ?? ""));
    }

    public void TransferToMainChar()
    {
        PlayAnim(Running);
        NewTrip().Append(Drive(midlePos1, midlePos2, speedByMainChar)).Call(TakeBend).Append(Drive(midlePos2, endPos, speedByMainChar))
            .Call(OnMoveEnd);
    }

    void TakeBend()
    {
        Turn(GamePlayConfig.Instance!.moverStartUpData.flipXWhenMoveOut);
        Node.After(Bend, () => Node.Order = PlayerController.Instance!.GetCurrentLayer() + 1);
    }

    public void OnMissOrder()
    {
        PlayAnim(Running);
        NewTrip().Append(Drive(midlePos1, midlePos2, speed)).Call(OnMoveEnd);
    }

    void Turn(bool flipX)
    {
        if (skeleton != null) skeleton.FlipX = flipX;
    }
}
