/// <summary>The camera over a hotel's landscape, which hears of every change of its size.</summary>
public sealed class MapCameraController : PanCamera<MapCameraController>
{
    const float ArrivalDistance = 1.35f, ArrivalSeconds = 1.1f;

    protected override void OnRegister()
    {
        base.OnRegister();
        Camera.SizeChanging += Announce;
    }

    protected override void OnUnregister()
    {
        Camera.SizeChanging -= Announce;
        base.OnUnregister();
    }

    static void Announce(float size) => EventManager.Fire(new CameraMapChangeSizeEvent(size));

    public override void UpdateScreenSize(float newSize)
    {
        // A new landscape has to hear of its first size, changed or not.
        if (Camera.Size == newSize) Announce(newSize);
        base.UpdateScreenSize(newSize);
    }

    /// <summary>Comes nearer, like somebody who arrives.</summary>
    public void Approach()
    {
        var place = Camera.Position;
        float near = Camera.Size;
        Steer(Node.Count(near * ArrivalDistance, near, ArrivalSeconds, size =>
        {
            Camera.Size = size;
            LookAt(place);
        }));
    }
}
