using Lobbyhop.Host.Input;

namespace Lobbyhop.Host.Interface;

/// <summary>
/// Something to click. Its two switches are independent: <see cref="Component.Enabled"/> and <see cref="Interactable"/>.
/// Either one off, it hears nothing and still keeps the touch from what lies under it.
/// </summary>
public class Button : Component, IPressHandler, IReleaseHandler, IClickHandler
{
    readonly List<Action> listeners = [];

    public bool Interactable { get; set; } = true;

    /// <summary>A method without parameters of a component at or above the button, like "UILanguage.Close". It stays when the listeners are cleared.</summary>
    public string Calls { get; set; } = "";

    /// <summary>Acts when the finger comes down, not when it is lifted.</summary>
    public bool OnPress { get; set; }

    /// <summary>The picture shown while <see cref="Interactable"/> is off, such as the grey button.</summary>
    public string OffPicture { get; set; } = "";

    /// <summary>The pressed look: how small, how fast, and how far over on the way back. A button that fills its parent keeps its size.</summary>
    public float PressedScale { get; set; } = .94f;
    public float PressSeconds { get; set; } = .06f;
    public float Overshoot { get; set; } = 1.04f;
    public float ReleaseSeconds { get; set; } = .15f;

    /// <summary>Listeners are called in the order they were added; one added twice is called twice.</summary>
    public void AddListener(Action action) => listeners.Add(action);
    public void RemoveListener(Action action) => listeners.Remove(action);
    public void ClearListeners() => listeners.Clear();

    /// <summary>Does what a click does, if the button takes clicks now.</summary>
    public void Click() { }

    void IPressHandler.Pressed(Pointer pointer) { }
    void IReleaseHandler.Released(Pointer pointer) { }
    void IClickHandler.Clicked(Pointer pointer) { }
}
