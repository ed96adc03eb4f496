namespace Lobbyhop.Host.Input;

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
    /// <summary>Told of every press on it or in it. True takes it alone: a list that glides is stopped, and nothing in it pressed.</summary>
    bool Catches(Pointer pointer) => false;

    /// <summary>Asked when the pointer has moved far enough, and again until someone agrees. Who declines leaves the drag to those around it.</summary>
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

public enum Key { Other, Left, Right, Up, Down, Home, End, Backspace, Delete, Enter, Escape, Tab, Space, A, C, V, X }
