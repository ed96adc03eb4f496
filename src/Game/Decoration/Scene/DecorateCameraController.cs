namespace Decorate;

/// <summary>The camera over the decoration area.</summary>
public sealed class DecorateCameraController : PanCamera<DecorateCameraController>
{
    const float TravelSeconds = .6f;

    public void AddCameraTarget(Node target)
    {
        var from = Camera.Position;
        var to = Inside(target.WorldPosition);
        Steer(Node.Count(0f, 1f, TravelSeconds, part => LookAt(Vector2.Lerp(from, to, part))));
    }
}
