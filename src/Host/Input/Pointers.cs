using System.Numerics;
using Lobbyhop.Host.Drawing;

namespace Lobbyhop.Host.Input;

/// <summary>Collects what the window reports and delivers it in the input step of the next frame.</summary>
public sealed class Pointers
{
    /// <summary>View units a press may wander and still be a click on something that can be dragged.</summary>
    const float DragStart = 10;

    enum Kind { Down, Move, Up, Wheel }

    readonly Queue<(Kind Kind, Vector2 At, float Steps)> reports = new();
    Pointer? held;

    /// <summary>Every press, taken or not; for idle hints and the like.</summary>
    public event Action<Vector2>? AnyPress;

    /// <summary>Where the mouse was last seen.</summary>
    public Vector2 At { get; private set; }
    public bool IsDown => held != null;

    public void Down(Vector2 view) => reports.Enqueue((Kind.Down, view, 0));
    public void Move(Vector2 view) => reports.Enqueue((Kind.Move, view, 0));
    public void Up(Vector2 view) => reports.Enqueue((Kind.Up, view, 0));
    public void Wheel(Vector2 view, float steps) => reports.Enqueue((Kind.Wheel, view, steps));

    internal void Deliver()
    {
        // The player touched what the last frame showed, but what has died since takes nothing.
        while (reports.TryDequeue(out var report))
        {
            At = report.At;
            switch (report.Kind)
            {
                case Kind.Down: Press(report.At); break;
                case Kind.Move: Drag(report.At); break;
                case Kind.Up: Release(report.At); break;
                case Kind.Wheel: Tell<IWheelHandler>(Hit(report.At), h => h.Wheeled(report.Steps)); break;
            }
        }
    }

    static Drawable? Hit(Vector2 at)
    {
        var stage = Stage.Current;
        stage.DrawList.Collect(stage.Root);
        return stage.DrawList.HitAt(at);
    }

    void Press(Vector2 at)
    {
        if (held != null) Release(at);
        held = new Pointer { At = at, PressedAt = at, Target = Hit(at) };
        if (AnyPress != null) Stage.Guard(AnyPress, at, static (press, at) => press(at));
        var pointer = held;
        Stage.Current.Keyboard.PressedOn(pointer.Target);
        Tell<IPressHandler>(pointer.Target, h => h.Pressed(pointer));
    }

    void Drag(Vector2 at)
    {
        if (held == null) return;
        held.Moved = at - held.At;
        held.At = at;
        if (!held.Dragging && Vector2.Distance(at, held.PressedAt) < DragStart) return;
        held.Dragging = true;
        var pointer = held;
        Tell<IDragHandler>(pointer.Target, h => h.Dragged(pointer));
    }

    void Release(Vector2 at)
    {
        if (held is not { } pointer) return;
        held = null;
        pointer.At = at;
        Tell<IReleaseHandler>(pointer.Target, h => h.Released(pointer));
        bool dragged = pointer.Dragging && Handler<IDragHandler>(pointer.Target) != null;
        if (dragged) Tell<IDragHandler>(pointer.Target, h => h.DragEnded(pointer));
        if (dragged || pointer.Target is not { Alive: true }) return;
        if (Handler<IClickHandler>(pointer.Target) is { } click && Handler<IClickHandler>(Hit(at)) == click)
            Tell<IClickHandler>(pointer.Target, h => h.Clicked(pointer));
    }

    static T? Handler<T>(Drawable? target) where T : class
    {
        for (var node = target is { Alive: true } ? target.Node : null; node != null; node = node.Parent)
            foreach (var component in node.Components)
                if (component is T handler && component.IsActive) return handler;
        return null;
    }

    static void Tell<T>(Drawable? target, Action<T> notice) where T : class
    {
        if (Handler<T>(target) is { } handler) Stage.Guard(handler, notice);
    }
}
