namespace Decorate;

/// <summary>The camera over the decoration area.</summary>
public sealed class DecorateCameraController : PanCamera<DecorateCameraController>
{
    const float TravelSeconds = .6f;

    float defaultSize;

    public override void UpdateScreenSize(float newSize)
    {
        defaultSize = newSize;
        base.UpdateScreenSize(newSize);
    }

    /// <summary>It also returns to the area's own size: from far away the chooser would cover the item.</summary>
    public void AddCameraTarget(Node target) => TravelTo(target.WorldPosition, defaultSize, TravelSeconds);
}
