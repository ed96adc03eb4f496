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

// A notice goes to the topmost thing that was hit, from there to its nearest ancestor with a handler, and no further.
public interface IPressHandler { void Pressed(Pointer pointer); }
public interface IReleaseHandler { void Released(Pointer pointer); }

/// <summary>Down and up on the same thing.</summary>
public interface IClickHandler { void Clicked(Pointer pointer); }
public interface IDragHandler { void Dragged(Pointer pointer); void DragEnded(Pointer pointer); }
public interface IWheelHandler { void Wheeled(float steps); }

/// <summary>Gets text and keys while it has the focus.</summary>
public interface IKeyHandler { void Typed(string text); void Pressed(Key key, KeyModifiers modifiers); void Composing(string text); void FocusLost(); }

[Flags]
public enum KeyModifiers { None = 0, Shift = 1, Control = 2, Alt = 4 }

public enum Key { Other, Left, Right, Up, Down, Home, End, Backspace, Delete, Enter, Escape, Tab, Space, A, C, V, X, F11 }
