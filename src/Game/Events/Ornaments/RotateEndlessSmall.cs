/// <summary>Rocks twice, then rests.</summary>
public sealed class RotateEndlessSmall : LoopingOrnament
{
    const float Angle = 10;

    protected override Tween Round()
    {
        // A round starts where the last one has ended.
        Node.Rotation = Angle;
        return Node.Sequence().Append(Swing(-Angle)).Append(Swing(Angle)).Append(Swing(-Angle)).Append(Swing(Angle)).Wait(1);
    }

    Tween Swing(float angle) => Node.TurnTo(angle, .3f).Eased(Ease.Linear);
}
