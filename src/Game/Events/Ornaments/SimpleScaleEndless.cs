/// <summary>Swells once, then rests.</summary>
public sealed class SimpleScaleEndless : LoopingOrnament
{
    /// <summary>
    /// The scales are absolute, so the final 1 restores normal size after four steps of .15 s.
    /// </summary>
    protected override Tween Round() =>
        Node.Sequence().Append(Step(1.1f)).Append(Step(.95f)).Append(Step(1.02f)).Append(Step(1)).Wait(1.5f);

    Tween Step(float scale) => Node.ScaleTo(scale, .15f);
}
