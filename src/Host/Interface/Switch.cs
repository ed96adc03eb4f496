namespace Lobbyhop.Host.Interface;

/// <summary>A button that is on or off and shows which. In a <see cref="ToggleGroup"/> only one is on.</summary>
public sealed class Switch : Component
{
    public bool On { get; set; }

    /// <summary>The picture on the same node for each state, if it has two.</summary>
    public string OnPicture { get; set; } = "";
    public string OffPicture { get; set; } = "";

    /// <summary>Things shown in one state only.</summary>
    public Node? OnLook { get; set; }
    public Node? OffLook { get; set; }

    /// <summary>Told about every change, by the player or by code.</summary>
    public event Action<bool>? Changed;

    /// <summary>Changes the look without a notice, for the moment a screen opens.</summary>
    public void Show(bool on) { On = on; Changed?.Invoke(on); }
}
