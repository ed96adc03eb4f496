namespace Lobbyhop.Host.Input;

// An event goes to the topmost drawable that was hit, then up to the nearest ancestor with a handler, and stops there. All handlers of
// that node receive it, in the order they were added.
public interface IPressHandler { void Pressed(Pointer pointer); }

/// <summary>
/// The end of a press that began here, wherever the pointer is by then; also when the press became a drag of something around it.
/// </summary>
public interface IReleaseHandler { void Released(Pointer pointer); }

/// <summary>Down and up on the same thing.</summary>
public interface IClickHandler { void Clicked(Pointer pointer); }

/// <summary>Every frame while a held pointer is over it, wherever it was pressed.</summary>
public interface IOverHandler { void Over(Pointer pointer); }

public interface IDragHandler
{
    /// <summary>
    /// Called for every press on or inside the node. True consumes the press: a gliding list stops, and no row is pressed.
    /// </summary>
    bool Catches(Pointer pointer) => false;

    /// <summary>Asked once the pointer has moved far enough, until a handler accepts. False passes the drag to the ancestors.</summary>
    bool WantsDrag(Pointer pointer) => true;
    void Dragged(Pointer pointer);
    void DragEnded(Pointer pointer);
}

public interface IWheelHandler
{
    /// <summary>False passes the wheel to the ancestors.</summary>
    bool WantsWheel => true;

    /// <summary>Upwards is positive.</summary>
    void Wheeled(float steps);
}

/// <summary>Gets text and keys while it has the focus.</summary>
public interface IKeyHandler
{
    void Typed(string text);
    void Pressed(Key key, KeyModifiers modifiers);
    void Composing(string text);
    void FocusLost();
}

[Flags]
public enum KeyModifiers { None = 0, Shift = 1, Control = 2, Alt = 4 }

public enum Key { Other, Left, Right, Up, Down, Home, End, Backspace, Delete, Enter, Escape, Tab, Space, A, C, V, X }
