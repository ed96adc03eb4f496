using System.Numerics;
using Lobbyhop.Host.Input;

namespace Lobbyhop.Host.Interface;

/// <summary>A number set by pulling a knob along a bar, or by pressing the bar.</summary>
public sealed class Slider : Component, IPressHandler, IDragHandler
{
    float value;

    public float Min { get; set; }
    public float Max { get; set; } = 1;

    /// <summary>Only whole numbers.</summary>
    public bool Whole { get; set; }

    public float Value
    {
        get => Math.Clamp(value, Min, Max);
        set
        {
            float before = Value;
            this.value = Whole ? MathF.Round(value) : value;
            if (Value == before) return;
            Place();
            Changed?.Invoke(Value);
        }
    }

    /// <summary>Moves from the left to the right end of the node.</summary>
    public Node? Knob { get; set; }

    /// <summary>Reaches from the left end to the knob.</summary>
    public Node? Bar { get; set; }

    /// <summary>Raised on every change, by the player or by code.</summary>
    public event Action<float>? Changed;

    protected internal override void OnEnable() => Place();
    protected internal override void OnResize() => Place();

    void IPressHandler.Pressed(Pointer pointer) => Pull(pointer);
    void IDragHandler.Dragged(Pointer pointer) => Pull(pointer);
    void IDragHandler.DragEnded(Pointer pointer) { }

    void Pull(Pointer pointer)
    {
        var box = Node.Box;
        Value = Min + (Max - Min) * (pointer.In(Node).X - box.X) / box.Width;
    }

    void Place()
    {
        if (Node == null) return;
        var box = Node.Box;
        float length = box.Width * (Value - Min) / (Max - Min);
        if (Knob != null) Knob.Position = new Vector2(box.X + length, Knob.Position.Y);
        if (Bar == null) return;
        Bar.Width = Math.Max(Bar.Height, length);
        Bar.Position = new Vector2(box.X + Bar.Width * Bar.Pivot.X, Bar.Position.Y);
    }
}
