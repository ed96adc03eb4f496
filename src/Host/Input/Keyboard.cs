using Lobbyhop.Host.Drawing;

namespace Lobbyhop.Host.Input;

/// <summary>Sends typed text and keys to the one thing that has the focus.</summary>
public sealed class Keyboard
{
    readonly Queue<Action<IKeyHandler>> reports = new();

    public IKeyHandler? Focus { get; private set; }

    /// <summary>The window shows or hides its input method when this changes.</summary>
    public event Action<bool>? TextWanted;

    public void SetFocus(IKeyHandler? handler)
    {
        if (Focus == handler) return;
        var old = Focus;
        Focus = handler;
        if (old != null) Stage.Guard(old, static h => h.FocusLost());
        TextWanted?.Invoke(handler != null);
    }

    public void Typed(string text) => reports.Enqueue(h => h.Typed(text));
    public void Composing(string text) => reports.Enqueue(h => h.Composing(text));
    public void Pressed(Key key, KeyModifiers modifiers) => reports.Enqueue(h => h.Pressed(key, modifiers));

    internal void Deliver()
    {
        while (reports.TryDequeue(out var report))
            if (Focus is { } focus) Stage.Guard(focus, report);
    }

    /// <summary>A press anywhere else takes the focus away.</summary>
    internal void PressedOn(Drawable? target)
    {
        if (Focus != null && target?.Node.GetAbove<IKeyHandler>() != Focus) SetFocus(null);
    }
}
