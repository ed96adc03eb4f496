using System.Numerics;

namespace Lobbyhop.Host.Input;

/// <summary>A finger or mouse button on the screen, in view units: 1280 x 720, origin in the middle, y up.</summary>
public sealed class Pointer
{
    public Vector2 At { get; internal set; }
    public Vector2 PressedAt { get; internal set; }
    public Vector2 Moved { get; internal set; }

    /// <summary>What it was pressed on.</summary>
    public Drawing.Drawable? Target { get; internal set; }

    /// <summary>Moved too far to be a click on something that can be dragged.</summary>
    public bool Dragging { get; internal set; }
}

// A notice goes to the topmost thing that was hit, from there to the nearest ancestor with a handler, and no further.
// All handlers of that one node hear it, in the order they were added.
public interface IPressHandler { void Pressed(Pointer pointer); }

/// <summary>The end of a press that began here, wherever the pointer is by then; also when the press became a drag of something around it.</summary>
public interface IReleaseHandler { void Released(Pointer pointer); }

/// <summary>Down and up on the same thing.</summary>
public interface IClickHandler { void Clicked(Pointer pointer); }

/// <summary>Every frame while a held pointer is over it, wherever it was pressed.</summary>
public interface IOverHandler { void Over(Pointer pointer); }

public interface IDragHandler
{
    /// <summary>Asked once, when the pointer has moved far enough. Who declines leaves the drag to those around it.</summary>
    bool WantsDrag(Pointer pointer) => true;
    void Dragged(Pointer pointer);
    void DragEnded(Pointer pointer);
}

public interface IWheelHandler
{
    /// <summary>Who declines leaves the wheel to those around it.</summary>
    bool WantsWheel => true;

    /// <summary>Upwards is positive.</summary>
    void Wheeled(float steps);
}

/// <summary>Gets text and keys while it has the focus.</summary>
public interface IKeyHandler { void Typed(string text); void Pressed(Key key, KeyModifiers modifiers); void Composing(string text); void FocusLost(); }

[Flags]
public enum KeyModifiers { None = 0, Shift = 1, Control = 2, Alt = 4 }

public enum Key { Other, Left, Right, Up, Down, Home, End, Backspace, Delete, Enter, Escape, Tab, Space, A, C, V, X, F11 }
