using Lobbyhop.Host.Input;

namespace Lobbyhop.Host.Interface;

/// <summary>A number set by pulling a knob along a bar.</summary>
public sealed class Slider : Component, IPressHandler, IDragHandler
{
    public float Min { get; set; }
    public float Max { get; set; } = 1;
    public float Value { get; set; }

    /// <summary>Only whole numbers.</summary>
    public bool Whole { get; set; }

    /// <summary>Moves from the left to the right end of the bar.</summary>
    public Node? Knob { get; set; }

    /// <summary>Reaches from the left end to the knob.</summary>
    public Node? Bar { get; set; }

    /// <summary>Told about every change, by the player or by code.</summary>
    public event Action<float>? Changed;

    void IPressHandler.Pressed(Pointer pointer) => Changed?.Invoke(Value);
    void IDragHandler.Dragged(Pointer pointer) { }
    void IDragHandler.DragEnded(Pointer pointer) { }
}
