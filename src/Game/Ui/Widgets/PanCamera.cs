using Lobbyhop.Host.Input;
using Lobbyhop.Host.Interface;

/// <summary>A camera over a large picture: it is dragged, zoomed with the wheel and kept within the picture.</summary>
public abstract class PanCamera<T> : SingletonOnce<T>, IDragHandler, IWheelHandler where T : PanCamera<T>
{
    const float Closest = 3.6f, WheelStep = .88f, ZoomSeconds = .25f;

    static readonly Vector2 viewShape = new(View.Width / View.Height, 1);
    readonly Glide glide = new(slowing: .02f, still: .05f);
    Vector2 lowerLeft, upperRight, placeBefore;
    float wanted;
    Tween? steering;
    bool dragged;

    protected Camera Camera => Stage.DrawList.House;

    protected override void OnRegister() => wanted = Camera.Size;

    /// <summary>Levels look at their house with the same camera.</summary>
    protected override void OnUnregister()
    {
        Camera.Position = Vector2.Zero;
        Camera.Size = View.Size.Y / 2;
    }

    public void SetBound(float topLimit, float bottomLimit, float rightLimit, float leftLimit)
    {
        lowerLeft = new(leftLimit, bottomLimit);
        upperRight = new(rightLimit, topLimit);
    }

    /// <param name="newSize">Half the height that is seen.</param>
    public virtual void UpdateScreenSize(float newSize)
    {
        steering?.Kill();
        wanted = newSize;
        Camera.Size = newSize;
        LookAt(Camera.Position);
    }

    /// <summary>As near to it as the picture's edges allow.</summary>
    public void LookAt(Vector2 place) => Camera.Position = Inside(place, Camera.Size);

    protected void TravelTo(Vector2 place, float size, float seconds)
    {
        var from = Camera.Position;
        var to = Inside(place, size);
        float fromSize = Camera.Size;
        wanted = size;
        Steer(Node.Count(0f, 1f, seconds, part =>
        {
            Camera.Size = float.Lerp(fromSize, size, part);
            LookAt(Vector2.Lerp(from, to, part));
        }));
    }

    Vector2 Inside(Vector2 place, float size)
    {
        var half = viewShape * size;
        var least = lowerLeft + half;
        var most = upperRight - half;
        return Vector2.Clamp(place, Vector2.Min(least, most), Vector2.Max(least, most));
    }

    /// <summary>Lets that tween move the camera, in place of the last one and of a glide.</summary>
    protected void Steer(Tween tween)
    {
        steering?.Kill();
        steering = tween;
        glide.Stop();
    }

    protected override void OnFrame(float seconds)
    {
        if (dragged) glide.Follow(Camera.Position - placeBefore, Stage.Clock.RealDelta);
        else if (!glide.AtRest) LookAt(glide.Step(Camera.Position, Camera.Position, seconds));
        placeBefore = Camera.Position;
    }

    void IDragHandler.Dragged(Pointer pointer)
    {
        dragged = true;
        LookAt(Camera.Position + Camera.ToWorld(pointer.At - pointer.Moved) - Camera.ToWorld(pointer.At));
    }

    void IDragHandler.DragEnded(Pointer pointer)
    {
        glide.LetGo(Camera.Position - placeBefore, Stage.Clock.RealDelta);
        dragged = false;
    }

    void IWheelHandler.Wheeled(float steps)
    {
        float farthest = Math.Min((upperRight.X - lowerLeft.X) / viewShape.X, upperRight.Y - lowerLeft.Y) / 2;
        wanted = Math.Clamp(wanted * MathF.Pow(WheelStep, steps), Closest, farthest);
        var mouse = Stage.Pointers.At;
        Steer(Node.Count(Camera.Size, wanted, ZoomSeconds, size =>
        {
            // What is under the mouse stays there.
            var under = Camera.ToWorld(mouse);
            Camera.Size = size;
            LookAt(Camera.Position + under - Camera.ToWorld(mouse));
        }));
    }
}
