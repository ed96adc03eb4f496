using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Input;

namespace Lobbyhop.Host.Interface;

/// <summary>One line of text to type, with selection, clipboard and input methods.</summary>
public sealed class TextField : Component, IPressHandler, IDragHandler, IKeyHandler
{
    const float DoubleClickSeconds = .35f;

    readonly LineEditor editor = new();
    TextCaret? caret;
    string composing = "";
    bool telling;
    double pressedAt = -1;

    /// <summary>Setting it raises <see cref="Changed"/> as typing does, except from inside that event.</summary>
    public string Text
    {
        get => editor.Text;
        set
        {
            if (editor.Text == value) return;
            editor.Replace(value);
            TellChanged();
        }
    }

    /// <summary>The most that can be typed, in 16-bit units; 0: no limit.</summary>
    public int Limit { get => editor.Limit; set => editor.Limit = value; }

    /// <summary>Only 0 to 9 can be typed.</summary>
    public bool Digits { get => editor.Digits; set => editor.Digits = value; }

    /// <summary>Shows the text. Its node is where the text may be seen.</summary>
    public Label? Label { get; set; }

    /// <summary>Shown while there is no text.</summary>
    public Node? Placeholder { get; set; }
    public bool Focused => Stage.Keyboard.Focus == this;

    /// <summary>Raised after every change, by the player or by code.</summary>
    public event Action<string>? Changed;

    /// <summary>The player is done: Enter, or a press somewhere else, before that press does anything.</summary>
    public event Action<string>? Ended;

    /// <summary>Enter; after <see cref="Ended"/>.</summary>
    public event Action<string>? Submitted;

    /// <summary>Typing goes here from now on, at the end of the text.</summary>
    public void Focus()
    {
        editor.MoveTo(Text.Length);
        TakeFocus();
    }

    void TakeFocus()
    {
        Stage.Keyboard.SetFocus(this);
        Show();
    }

    protected internal override void OnCreate()
    {
        if (Label != null) caret = TextCaret.Around(Label);
    }

    protected internal override void OnEnable() => Show();
    protected internal override void OnResize() => Show();

    protected internal override void OnDisable()
    {
        if (Focused) Stage.Keyboard.SetFocus(null);
    }

    void IPressHandler.Pressed(Pointer pointer)
    {
        int index = IndexAt(pointer);
        bool twice = Focused && index == editor.Caret && Stage.Clock.RealSeconds - pressedAt < DoubleClickSeconds;
        pressedAt = Stage.Clock.RealSeconds;
        if (twice) editor.SelectWordAt(index);
        else editor.MoveTo(index);
        TakeFocus();
    }

    void IDragHandler.Dragged(Pointer pointer)
    {
        editor.MoveTo(IndexAt(pointer), select: true);
        Show();
    }

    void IDragHandler.DragEnded(Pointer pointer) { }

    void IKeyHandler.Typed(string text)
    {
        composing = "";
        Edit(e => e.Type(text));
    }

    void IKeyHandler.Composing(string text)
    {
        composing = text;
        Show();
    }

    void IKeyHandler.Pressed(Key key, KeyModifiers modifiers)
    {
        // An input method keeps its keys to itself until its text is typed.
        if (composing != "") return;
        if (key is Key.Enter or Key.Escape) Finish(key);
        else if (key == Key.Tab) LeaveFor(modifiers.HasFlag(KeyModifiers.Shift) ? -1 : 1);
        else if (IsShortcut(key, modifiers)) UseClipboard(key);
        else Edit(e => e.Press(key, modifiers));
    }

    /// <summary>With Alt as well it is AltGr, which some keyboards need for letters.</summary>
    static bool IsShortcut(Key key, KeyModifiers modifiers) =>
        key is Key.A or Key.C or Key.V or Key.X && (modifiers & (KeyModifiers.Control | KeyModifiers.Alt)) == KeyModifiers.Control;

    void IKeyHandler.FocusLost()
    {
        composing = "";
        editor.MoveTo(editor.Caret);
        Show();
        Ended?.Invoke(Text);
    }

    void Finish(Key key)
    {
        Stage.Keyboard.SetFocus(null);
        if (key == Key.Enter) Submitted?.Invoke(Text);
    }

    /// <summary>Goes to the next or previous field of the form: of the nearest node that is as wide as the screen.</summary>
    void LeaveFor(int way)
    {
        var form = Node;
        while (form is { Width: < View.Width, Parent: { } around }) form = around;
        var fields = form.GetAllBelow<TextField>(hiddenToo: false).ToList();
        var next = fields[(fields.IndexOf(this) + way + fields.Count) % fields.Count];
        next.editor.SelectAll();
        next.TakeFocus();
    }

    void UseClipboard(Key key)
    {
        if (key == Key.A) editor.SelectAll();
        else if (key == Key.V) Edit(e => e.Type(Stage.Device.Clipboard));
        else if (editor.Selected != "") Stage.Device.Clipboard = editor.Selected;
        if (key == Key.X) Edit(e => e.Type(""));
        Show();
    }

    void Edit(Action<LineEditor> change)
    {
        string before = Text;
        change(editor);
        if (Text != before) TellChanged();
        else Show();
    }

    void TellChanged()
    {
        // A listener that corrects the text is not called again for its correction.
        if (!telling)
        {
            telling = true;
            try { Changed?.Invoke(Text); }
            finally { telling = false; }
        }
        Show();
    }

    int IndexAt(Pointer pointer) => Label == null ? 0 : Label.IndexAt(pointer.In(Label.Node).X);

    void Show()
    {
        if (Label == null) return;
        Label.Text = Text.Insert(editor.Caret, composing);
        if (Placeholder != null) Placeholder.Active = Label.Text == "";
        if (composing == "") caret?.Show(Focused, editor.Caret, editor.Start, editor.End);
        else caret?.Show(Focused, editor.Caret + composing.Length, editor.Caret, editor.Caret + composing.Length, underlined: true);
    }
}
