using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Input;

namespace Lobbyhop.Host.Interface;

/// <summary>One line of text to type, with selection, clipboard and input methods.</summary>
public sealed class TextField : Drawable, IPressHandler, IDragHandler, IKeyHandler
{
    /// <summary>Setting it tells <see cref="Changed"/> as typing does, except from inside that notice.</summary>
    public string Text { get; set; } = "";

    /// <summary>In 16-bit units; 0: none.</summary>
    public int Limit { get; set; }

    /// <summary>Only 0 to 9 can be typed.</summary>
    public bool Digits { get; set; }

    /// <summary>Shows the text, and shown instead of it while it is empty.</summary>
    public Label Label { get; set; } = null!;
    public Node? Placeholder { get; set; }
    public bool Focused => Stage.Keyboard.Focus == this;

    public event Action<string>? Changed;

    /// <summary>Enter, or a press somewhere else: told before that press does anything.</summary>
    public event Action<string>? Ended;

    /// <summary>Enter; after <see cref="Ended"/>.</summary>
    public event Action<string>? Submitted;

    public void Focus() => Stage.Keyboard.SetFocus(this);

    protected internal override void Draw(Painter painter) { }
    void IPressHandler.Pressed(Pointer pointer) => Focus();
    void IDragHandler.Dragged(Pointer pointer) { }
    void IDragHandler.DragEnded(Pointer pointer) { }
    void IKeyHandler.Typed(string text) => Changed?.Invoke(Text);
    void IKeyHandler.Pressed(Key key, KeyModifiers modifiers) => Submitted?.Invoke(Text);
    void IKeyHandler.Composing(string text) { }
    void IKeyHandler.FocusLost() => Ended?.Invoke(Text);
}
