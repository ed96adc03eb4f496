/// <summary>Repeats a movement for as long as its node is shown.</summary>
public abstract class LoopingOrnament : Component
{
    Tween? loop;

    protected abstract Tween Round();

    protected override void OnEnable() => loop = Round().Repeated();
    protected override void OnDisable() => loop?.Kill();
}
