using System.Numerics;
using Lobbyhop.Host.Drawing;

namespace Lobbyhop.Host.Input;

/// <summary>Collects what the window reports and delivers it in the input step of the next frame.</summary>
public sealed class Pointers
{
    /// <summary>View units a press may wander and still be no drag.</summary>
    const float DragStart = 10;

    enum Kind { Down, Move, Up, Wheel }

    readonly Queue<(Kind Kind, Vector2 At, float Steps)> reports = new();
    readonly DoubleClickGuard doubleClick = new();
    bool collected;
    float secondsIgnored;

    /// <summary>Every press, taken or not; for idle hints and the like.</summary>
    public event Action<Vector2>? AnyPress;

    /// <summary>Where the mouse was last seen.</summary>
    public Vector2 At { get; private set; }

    /// <summary>The press under way.</summary>
    public Pointer? Held { get; private set; }

    /// <summary>A press began in this frame, wherever it was.</summary>
    public bool PressedNow { get; private set; }

    /// <summary>A press ended in this frame, wherever it was.</summary>
    public bool ReleasedNow { get; private set; }

    /// <summary>What happens now is the answer to a press or a click.</summary>
    public bool IsAnswering { get; private set; }

    /// <summary>New presses reach nothing.</summary>
    public bool IsIgnoring => secondsIgnored > 0;

    /// <summary>Ignores new presses for so long, because they are still meant for what was on the screen before.</summary>
    public void Ignore(float seconds) => secondsIgnored = Math.Max(secondsIgnored, seconds);

    /// <summary>
    /// The window has lost the focus, and nobody has pressed anything since: whoever does is back, even if the system has not said so.
    /// </summary>
    public bool PlayerIsAway { get; internal set; }

    public void Down(Vector2 view)
    {
        PlayerIsAway = false;
        reports.Enqueue((Kind.Down, view, 0));
    }

    public void Move(Vector2 view) => reports.Enqueue((Kind.Move, view, 0));
    public void Up(Vector2 view) => reports.Enqueue((Kind.Up, view, 0));
    public void Wheel(Vector2 view, float steps) => reports.Enqueue((Kind.Wheel, view, steps));

    internal void Deliver()
    {
        PressedNow = ReleasedNow = false;
        collected = false;
        doubleClick.Step(Stage.Current.Clock.Capped);
        secondsIgnored -= Stage.Current.Clock.Capped;
        // In the other steps of a long frame there may be things that the player has not seen yet.
        if (Stage.Current.Clock.RealDelta == 0) return;
        // Events after a release wait a frame, so that a second tap cannot hit what the first one opened before it is drawn.
        while (!ReleasedNow && reports.TryDequeue(out var report)) Stage.Guard(this, report, static (pointers, r) => pointers.Deliver(r));
        if (Held is { } pointer && !collected) Hover(pointer);
    }

    void Deliver((Kind Kind, Vector2 At, float Steps) report)
    {
        At = report.At;
        switch (report.Kind)
        {
            case Kind.Down: Press(); break;
            case Kind.Move: Move(); break;
            case Kind.Up: Release(); break;
            case Kind.Wheel: Wheel(report.Steps); break;
        }
    }

    Drawable? Hit(Drawable? held = null)
    {
        var stage = Stage.Current;
        if (!collected) stage.DrawList.Collect(stage.Root);
        return stage.DrawList.HitAt(At, held);
    }

    void Press()
    {
        Cancel();
        PressedNow = true;
        collected = false;
        var target = Hit();
        bool rejected = IsIgnoring || doubleClick.Rejects(At, target, Stage.Current.DrawList);
        if (rejected) target = null;
        var pointer = Held = new Pointer
        {
            At = At,
            PressedAt = At,
            Target = target,
            ControlNode = ControlOf(target),
            ReleaseNode = HandlerNode<IReleaseHandler>(target),
            ClickNode = HandlerNode<IClickHandler>(target),
        };
        Stage.GuardAll(AnyPress, At);
        if (rejected) return;
        Stage.Current.Keyboard.PressedOn(target);
        if (IsCaught(pointer)) pointer.ReleaseNode = pointer.ClickNode = null;
        else Answer<IPressHandler>(HandlerNode<IPressHandler>(target), pointer, static (h, p) => h.Pressed(p));
    }

    static bool IsCaught(Pointer pointer)
    {
        for (var node = pointer.Target?.Node; node != null; node = node.Parent)
            foreach (var component in node.Components)
                if (component is IDragHandler drag && component.IsActive && drag.Catches(pointer)) return true;
        return false;
    }

    void Move()
    {
        if (Held is not { } pointer) return;
        pointer.Moved = At - pointer.At;
        pointer.At = At;
        pointer.WanderedOff |= Vector2.Distance(At, pointer.PressedAt) >= DragStart;
        if (pointer.WanderedOff && !pointer.Dragging) BeginDrag(pointer);
        Tell<IDragHandler>(pointer.DragNode, pointer, static (h, p) => h.Dragged(p));
        Hover(pointer);
    }

    /// <summary>A fast mouse reports many positions a frame; all are tested against one draw list.</summary>
    void Hover(Pointer pointer)
    {
        var target = Hit();
        collected = true;
        Tell<IOverHandler>(HandlerNode<IOverHandler>(target), pointer, static (h, p) => h.Over(p));
    }

    /// <summary>Dragging a button's ancestor releases the button.</summary>
    static void BeginDrag(Pointer pointer)
    {
        for (var node = pointer.Target?.Node; node != null && pointer.DragNode == null; node = node.Parent)
            foreach (var component in node.Components)
                if (component is IDragHandler drag && component.IsActive && drag.WantsDrag(pointer)) pointer.DragNode = node;
        if (pointer.DragNode == null || pointer.DragNode == pointer.ReleaseNode) return;
        var released = pointer.ReleaseNode;
        pointer.ReleaseNode = null;
        Tell<IReleaseHandler>(released, pointer, static (h, p) => h.Released(p));
    }

    void Release()
    {
        if (Held is not { } pointer) return;
        pointer.At = At;
        collected = false;
        bool click = !pointer.Dragging && pointer.ClickNode is { Alive: true };
        // A pressed button shrinks; its original area still counts while the pointer has not moved.
        if (click) click = HandlerNode<IClickHandler>(Hit(pointer.WanderedOff ? null : pointer.Target)) == pointer.ClickNode;
        Cancel();
        if (click) Answer<IClickHandler>(pointer.ClickNode, pointer, static (h, p) => h.Clicked(p));
    }

    /// <summary>Ends a press without a click, as when the window is left.</summary>
    public void Cancel()
    {
        if (Held is not { } pointer) return;
        Held = null;
        ReleasedNow = true;
        doubleClick.Released(pointer);
        Tell<IReleaseHandler>(pointer.ReleaseNode, pointer, static (h, p) => h.Released(p));
        Tell<IDragHandler>(pointer.DragNode, pointer, static (h, p) => h.DragEnded(p));
    }

    void Wheel(float steps)
    {
        collected = false;
        for (var node = Hit()?.Node; node != null; node = node.Parent)
            foreach (var component in node.Components)
            {
                if (component is not IWheelHandler wheel || !component.IsActive || !wheel.WantsWheel) continue;
                Stage.Guard(wheel, steps, static (w, s) => w.Wheeled(s));
                return;
            }
    }

    /// <summary>The nearest node that takes presses or clicks on that drawable; null if there is none.</summary>
    public static Node? ControlOf(Drawable? target)
    {
        var node = target?.Node;
        while (node != null && node.Get<IPressHandler>() == null && node.Get<IClickHandler>() == null) node = node.Parent;
        return node;
    }

    /// <summary>
    /// The nearest node with a handler. A disabled handler receives nothing, but still keeps the event from its ancestors.
    /// </summary>
    static Node? HandlerNode<T>(Drawable? target) where T : class
    {
        var node = target?.Node;
        while (node != null && node.Get<T>() == null) node = node.Parent;
        return node;
    }

    void Answer<T>(Node? node, Pointer pointer, Action<T, Pointer> notice) where T : class
    {
        IsAnswering = true;
        Tell(node, pointer, notice);
        IsAnswering = false;
    }

    static void Tell<T>(Node? node, Pointer pointer, Action<T, Pointer> notice) where T : class
    {
        for (int i = 0; i < node?.Components.Count; i++)
            if (node.Components[i] is T handler && node.Components[i].IsActive) Stage.Guard(handler, pointer, notice);
    }
}
