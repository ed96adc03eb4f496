using Lobbyhop.Host.Input;

/// <summary>The camera over a hotel's landscape: it is dragged, zoomed with the wheel and kept within the picture.</summary>
public sealed class MapCameraController : SingletonOnce<MapCameraController>, IDragHandler, IWheelHandler
{
    const float Closest = 3.6f, WheelStep = .88f, ZoomSeconds = .25f, Slowing = .02f;
    const float ArrivalDistance = 1.35f, ArrivalSeconds = 1.1f;

    static readonly Vector2 viewShape = new(View.Width / View.Height, 1);
    Vector2 lowerLeft, upperRight, speed;
    float wanted;
    Tween? zoom;
    bool dragged;

    Camera Camera => Stage.DrawList.House;

    protected override void OnRegister()
    {
        Camera.SizeChanging += Announce;
        wanted = Camera.Size;
    }

    /// <summary>Levels look at their house with the same camera.</summary>
    protected override void OnUnregister()
    {
        Camera.SizeChanging -= Announce;
        (Camera.Position, Camera.Size) = (Vector2.Zero, View.Size.Y / 2);
    }

    static void Announce(float size) => EventManager.Fire(new CameraMapChangeSizeEvent(size));

    public void SetBound(float topLimit, float bottomLimit, float rightLimit, float leftLimit) =>
        (lowerLeft, upperRight) = (new(leftLimit, bottomLimit), new(rightLimit, topLimit));

    public void UpdateScreenSize(float newSize)
    {
        zoom?.Kill();
        wanted = newSize;
        // A new landscape has to hear of its first size, changed or not.
        if (Camera.Size == newSize) Announce(newSize);
        Camera.Size = newSize;
        LookAt(Camera.Position);
    }

    /// <summary>Comes nearer, like somebody who arrives.</summary>
    public void Approach()
    {
        var (place, near) = (Camera.Position, Camera.Size);
        zoom?.Kill();
        zoom = Node.Count(near * ArrivalDistance, near, ArrivalSeconds, size =>
        {
            Camera.Size = size;
            LookAt(place);
        });
    }

    /// <summary>As near to it as the picture's edges allow.</summary>
    public void LookAt(Vector2 place)
    {
        var half = viewShape * Camera.Size;
        var (least, most) = (lowerLeft + half, upperRight - half);
        Camera.Position = Vector2.Clamp(place, Vector2.Min(least, most), Vector2.Max(least, most));
    }

    protected override void OnFrame(float seconds)
    {
        if (speed == Vector2.Zero) return;
        if (!dragged) LookAt(Camera.Position + speed * seconds);
        speed *= MathF.Pow(Slowing, seconds);
        if (speed.Length() < .05f) speed = Vector2.Zero;
    }

    void IDragHandler.Dragged(Pointer pointer)
    {
        dragged = true;
        var moved = Camera.ToWorld(pointer.At - pointer.Moved) - Camera.ToWorld(pointer.At);
        if (Stage.Clock.Delta > 0) speed = Vector2.Lerp(speed, moved / Stage.Clock.Delta, .4f);
        LookAt(Camera.Position + moved);
    }

    void IDragHandler.DragEnded(Pointer pointer) => dragged = false;

    void IWheelHandler.Wheeled(float steps)
    {
        float farthest = Math.Min((upperRight.X - lowerLeft.X) / viewShape.X, upperRight.Y - lowerLeft.Y) / 2;
        wanted = Math.Clamp(wanted * MathF.Pow(WheelStep, steps), Closest, farthest);
        var mouse = Stage.Pointers.At;
        zoom?.Kill();
        zoom = Node.Count(Camera.Size, wanted, ZoomSeconds, size =>
        {
            // What is under the mouse stays there.
            var under = Camera.ToWorld(mouse);
            Camera.Size = size;
            LookAt(Camera.Position + under - Camera.ToWorld(mouse));
        });
    }
}
