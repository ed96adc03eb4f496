/*
 * Moves its node .1 up, home, .1 down and home again, .92 seconds a round, until it is disabled.
 */
namespace GamePlay;

/// <summary>Bobs up and down for as long as it is seen.</summary>
public sealed class ArrowAnim : Component
{
    const float Step = .23f, Height = .1f;

    Vector2? startPos;
    Sequence? mySequence;

    protected override void OnEnable()
    {
        // The first position is kept for good, because a bob killed halfway would otherwise become
        // the new home and the arrow would drift.
        var home = startPos ??= Node.Position;
        Node.Position = home;
        mySequence = Node.Sequence();
        foreach (float y in (ReadOnlySpan<float>)[Height, 0, -Height, 0])
            mySequence.Append(Node.MoveTo(home + new Vector2(0, y), Step).Eased(Ease.Linear));
        mySequence.Repeated();
    }

    protected override void OnDisable() => mySequence?.Kill();
}
