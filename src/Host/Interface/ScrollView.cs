using Lobbyhop.Host.Input;

namespace Lobbyhop.Host.Interface;

/// <summary>
/// A window on a larger content, moved by dragging and by the wheel, with momentum and soft ends. It masks what leaves
/// the node. The content is authored as the first child.
/// </summary>
public class ScrollView : Component, IPressHandler, IDragHandler, IWheelHandler
{
    public Node Content { get; set; } = null!;
    public bool Horizontal { get; set; }
    public bool Vertical { get; set; } = true;

    /// <summary>1 at the top, 0 at the bottom. Beyond that the soft ends bring it back.</summary>
    public float VerticalPosition { get; set; } = 1;

    /// <summary>0 at the left, 1 at the right.</summary>
    public float HorizontalPosition { get; set; }

    /// <summary>Whether the content is larger than the view.</summary>
    public bool Overflows => false;
    public bool Dragging { get; private set; }

    /// <summary>Told whenever the content stands elsewhere.</summary>
    public event Action? Moved;
    public event Action? DragBegan;
    public event Action? Dragged;
    public event Action? DragEnded;

    /// <summary>Moves, at once or in that time, until the child of the content is at the start of the view, or as near as the ends allow.</summary>
    public void ScrollTo(Node child, float seconds = 0) { Moved?.Invoke(); }

    /// <summary>Ends momentum and every other movement of its own.</summary>
    public void Stop() { }

    void IPressHandler.Pressed(Pointer pointer) => DragBegan?.Invoke();
    void IDragHandler.Dragged(Pointer pointer) => Dragged?.Invoke();
    void IDragHandler.DragEnded(Pointer pointer) => DragEnded?.Invoke();
    void IWheelHandler.Wheeled(float steps) { }
}
