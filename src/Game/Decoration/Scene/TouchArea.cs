using Lobbyhop.Host.Input;

namespace Decorate;

/// <summary>Tells a tap on a decorated item from a hold and from a pan. Its node is where the camera looks at the item.</summary>
public sealed class TouchArea : Component, IPressHandler
{
    /// <summary>In seconds, and in canvas units.</summary>
    const float RequireHoldTime = .1f, DeltaTouch = 30;

    Pointer? press;
    float heldSeconds;

    public ResourceFile resourceFile => Node.GetAbove<ResourceFile>()!;

    static UIDecorateController Display => UIDecorateController.Instance!;

    protected override void OnEnable()
    {
        this.Listen<DecorateDoItemEvent>(e =>
        {
            if (e.id == resourceFile.id) Display.ShowItemNow(this);
        });
        this.Listen<DecorateFocusLoadSceneItem>(e =>
        {
            if (e.id == resourceFile.id) DecorateCameraController.Instance!.LookAt(Node.WorldPosition);
        });
    }

    void IPressHandler.Pressed(Pointer pointer)
    {
        if (Display.preventTouch || !resourceFile.IsUnlock) return;
        press = pointer;
        heldSeconds = 0;
    }

    /// <summary>The press is watched from here: the camera takes its drag, and with it its release, before it counts as a pan.</summary>
    protected override void OnFrame(float seconds)
    {
        if (press == null) return;
        var moved = Vector2.Abs(press.At - press.PressedAt);
        bool panned = Math.Max(moved.X, moved.Y) > DeltaTouch;
        if (panned || Stage.Pointers.Held != press)
        {
            Release(panned);
            return;
        }
        bool wasHolding = heldSeconds > RequireHoldTime;
        heldSeconds += seconds;
        if (!wasHolding && heldSeconds > RequireHoldTime) Display.ActiveArrow(press.At, this);
    }

    void Release(bool panned)
    {
        press = null;
        if (Display.preventTouch) return;
        Display.HideArrow();
        if (!panned) EventManager.Fire(new DecoratePointerUpEvent(resourceFile.id));
    }
}
