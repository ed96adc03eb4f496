/// <summary>Bobs once, then rests.</summary>
public sealed class SimpleMoveEndless : LoopingOrnament
{
    Vector2 start;

    protected override Tween Round()
    {
        // Taken anew each round, so heights 2, -2 and 0 are offsets from it, and the last step
        // ends where the bob began.
        start = Node.At;
        return Node.Sequence().Append(Step(2)).Append(Step(-2)).Append(Step(0)).Wait(2.5f);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        // A bob cut off midway would otherwise leave the node displaced, and the next round would
        // start from there.
        Node.At = start;
    }

    Tween Step(float height) => Node.MoveAtTo(start + new Vector2(0, height), .25f);
}
