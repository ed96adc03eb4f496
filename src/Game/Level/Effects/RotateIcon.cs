/*
 * Turns its node to 20, then -3, then 0 on each enabling, .6 seconds by default.
 */
namespace GamePlay;

/// <summary>Waggles whenever it is shown.</summary>
public sealed class RotateIcon : Component
{
    public float time1 = .3f, time2 = .2f, time3 = .1f;

    protected override void OnEnable() =>
        Node.Sequence().Append(Node.TurnTo(20, time1)).Append(Node.TurnTo(-3, time2)).Append(Node.TurnTo(0, time3));
}
