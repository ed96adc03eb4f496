using Lobbyhop.Host.Input;

/// <summary>Shrinks a node while it is pressed. On release it swings over and under its size, then settles.</summary>
public abstract class PressAnimation(float pressed, float over, float under) : Component, IPressHandler, IReleaseHandler
{
    const float PressSeconds = .15f, ReleaseStep = .1f;

    Tween? sequenceDown, sequenceUp;

    /// <summary>What is scaled, if not the node itself.</summary>
    public Node? objectScale;

    Node Scaled => objectScale ?? Node;

    public virtual void Pressed(Pointer pointer)
    {
        sequenceDown?.Kill();
        sequenceDown = Scaled.ScaleTo(pressed, PressSeconds);
    }

    public void Released(Pointer pointer)
    {
        sequenceUp?.Kill();
        sequenceUp = Scaled.Sequence()
            .Append(Scaled.ScaleTo(over, ReleaseStep)).Append(Scaled.ScaleTo(under, ReleaseStep)).Append(Scaled.ScaleTo(1, ReleaseStep));
    }

    /// <summary>A disabled component gets no release, and would stay small.</summary>
    protected override void OnDisable()
    {
        sequenceDown?.Kill();
        sequenceUp?.Kill();
        Scaled.Scale = Vector2.One;
    }
}
