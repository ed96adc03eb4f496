/// <summary>Flies in an arc, always for the same time.</summary>
public sealed class MoveLine : Component
{
    Tween? flight;
    Action? onFinish;

    public Node objMove = null!;
    public float timeMove = .5f;

    /// <summary>How far the middle of the way is above the straight line, in world units; below it when negative.</summary>
    public float arcHeight = -1.5f;

    public float GetTimeMove() => timeMove;

    /// <summary>From where it is to that place in the world. A flight that is under way is forgotten, with its callback.</summary>
    public void SetUpMove(Vector2 endPos, Action? onFinish)
    {
        flight?.Kill();
        this.onFinish = onFinish;
        var start = objMove.WorldPosition;
        flight = objMove.Count(0f, 1f, timeMove,
            t => objMove.WorldPosition = Vector2.Lerp(start, endPos, t) + new Vector2(0, arcHeight * 4 * t * (1 - t)))
            .Eased(Ease.Linear).Then(Arrived);
    }

    /// <summary>Ends the flight where it is.</summary>
    public void Arrived()
    {
        flight?.Kill();
        var finish = onFinish;
        onFinish = null;
        finish?.Invoke();
    }
}
