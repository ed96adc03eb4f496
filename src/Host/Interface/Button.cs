using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Input;
using Lobbyhop.Host.Layouts;

namespace Lobbyhop.Host.Interface;

/// <summary>
/// A clickable node. <see cref="Component.Enabled"/> and <see cref="Interactable"/> are independent; with either one off, it ignores
/// touches but still blocks them.
/// </summary>
public class Button : Component, IPressHandler, IReleaseHandler, IClickHandler
{
    readonly List<Action> listeners = [];
    readonly PressedLook look = new();
    bool interactable = true;
    string onPicture = "", onStyle = "";

    public bool Interactable
    {
        get => interactable;
        set
        {
            interactable = value;
            if (Node != null) ShowInteractable();
        }
    }

    /// <summary>The picture, and the style of the text on it, while <see cref="Interactable"/> is off.</summary>
    [Names("picture")]
    public string OffPicture { get; set; } = "";
    public string OffStyle { get; set; } = "";

    /// <summary>
    /// A method without parameters of a component at or above the button, like "UILanguage.Close". It stays when the listeners are
    /// cleared.
    /// </summary>
    public string Calls { get; set; } = "";

    /// <summary>Acts when the finger comes down, not when it is lifted.</summary>
    public bool OnPress { get; set; }

    /// <summary>
    /// How small it gets under the finger. A button that spans its parent, such as the shade around a popup, never changes.
    /// </summary>
    public float PressedScale { get => look.Scale; set => look.Scale = value; }

    /// <summary>Its click makes no sound.</summary>
    public bool Silent { get; set; }

    /// <summary>Called in the order they were added; one added twice is called twice.</summary>
    public void AddListener(Action action) => listeners.Add(action);
    public void ClearListeners() => listeners.Clear();

    /// <summary>Does what a click does, if the button takes clicks now.</summary>
    public void Click()
    {
        if (!IsActive || !interactable) return;
        Act();
        if (Calls != "") CallAuthored();
        foreach (var listener in listeners.ToArray()) Stage.Guard(listener, static l => l());
        if (PressedScale != 1 && !Silent) Stage.TellClicked();
    }

    /// <summary>A subclass's own reaction, before the listeners are called.</summary>
    protected virtual void Act() { }

    protected internal override void OnEnable() => ShowInteractable();
    protected internal override void OnDisable() => look.Release(Node);

    void IPressHandler.Pressed(Pointer pointer)
    {
        if (!interactable) return;
        look.Press(Node);
        if (OnPress) Click();
    }

    void IReleaseHandler.Released(Pointer pointer) => look.Release(Node);

    void IClickHandler.Clicked(Pointer pointer)
    {
        if (!OnPress) Click();
    }

    void ShowInteractable()
    {
        if (OffPicture != "" && Get<Image>() is { } image) image.Picture = Swap(image.Picture, OffPicture, ref onPicture);
        if (OffStyle != "" && Node.GetBelow<Label>() is { } label) label.Style = Swap(label.Style, OffStyle, ref onStyle);
    }

    string Swap(string now, string off, ref string on)
    {
        if (!interactable && now != off) on = now;
        return !interactable ? off : now == off && on != "" ? on : now;
    }

    void CallAuthored()
    {
        int dot = Calls.LastIndexOf('.');
        for (var node = Node; node != null; node = node.Parent)
            foreach (var component in node.Components)
                if (dot > 0 && component.GetType().Name == Calls[..dot]
                    && component.GetType().GetMethod(Calls[(dot + 1)..], []) is { } method)
                {
                    Stage.Guard(component, method, static (c, m) => m.Invoke(c, null));
                    return;
                }
        Log.Error($"{Node.Path}: nothing above it has {Calls}().");
    }
}
