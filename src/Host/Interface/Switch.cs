using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Layouts;

namespace Lobbyhop.Host.Interface;

/// <summary>A button that is on or off and shows which. In a <see cref="ToggleGroup"/> only one is on.</summary>
public sealed class Switch : Button
{
    bool on;

    public bool On
    {
        get => on;
        set
        {
            if (value && Node?.GetAbove<ToggleGroup>() is { } group) group.Select(this);
            else Change(value);
        }
    }

    /// <summary>The picture on the same node for each state, if it has two.</summary>
    [Names("picture")]
    public string OnPicture { get; set; } = "";
    [Names("picture")]
    public string NotOnPicture { get; set; } = "";

    /// <summary>Things shown in one state only.</summary>
    public Node? OnLook { get; set; }
    public Node? NotOnLook { get; set; }

    /// <summary>Raised on every change, by the player or by code.</summary>
    public event Action<bool>? Changed;

    /// <summary>Sets the state without raising <see cref="Changed"/>.</summary>
    public void Show(bool value)
    {
        on = value;
        if (Node == null) return;
        if (OnPicture != "" && Get<Image>() is { } image) image.Picture = on ? OnPicture : NotOnPicture;
        if (OnLook != null) OnLook.Active = on;
        if (NotOnLook != null) NotOnLook.Active = !on;
    }

    internal void Change(bool value)
    {
        if (on == value) return;
        Show(value);
        Changed?.Invoke(value);
    }

    protected internal override void OnEnable()
    {
        Show(on);
        base.OnEnable();
    }

    protected override void Act()
    {
        if (Node.GetAbove<ToggleGroup>() is { } group) group.Clicked(this);
        else On = !On;
    }
}
