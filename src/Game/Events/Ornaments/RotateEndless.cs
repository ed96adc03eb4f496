/// <summary>Turns clockwise.</summary>
public sealed class RotateEndless : LoopingOrnament
{
    /// <summary>Seconds for one turn.</summary>
    public float timeRotate = 8;

    protected override Tween Round() => Node.TurnTo(Node.Rotation - 360, timeRotate).Eased(Ease.Linear);
}
