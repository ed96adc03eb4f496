namespace GamePlay;

/// <summary>Flies from one place to another in waves.</summary>
public sealed class MoveLineMusicShow : Component
{
    const float Flight = 1.8f;

    public float speedUpDown = 5, distanceUpDown = 3;

    Vector2 startPos, endPos;
    bool isGetPos;

    /// <summary>The places of the first flight count for all later ones.</summary>
    public void StartMove(Vector2 start, Vector2 end)
    {
        if (!isGetPos) (startPos, endPos, isGetPos) = (start, end, true);
        Node.WorldPosition = startPos;
        Node.MoveWorldTo(endPos, Flight).OnStep(Wave);
    }

    void Wave() => Node.SetY(MathF.Sin(speedUpDown * (float)Stage.Clock.GameSeconds) * distanceUpDown);

    public void ResetPos() => Node.WorldPosition = startPos;
}
