using System.Numerics;
using Lobbyhop.Host.Drawing;

namespace Lobbyhop.Host.Input;

/// <summary>A finger or mouse button on the screen, in view units: 1280 x 720, origin in the middle, y up.</summary>
public sealed class Pointer
{
    public Vector2 At { get; internal set; }
    public Vector2 PressedAt { get; internal init; }

    /// <summary>Since the notice before.</summary>
    public Vector2 Moved { get; internal set; }

    /// <summary>What it was pressed on.</summary>
    public Drawable? Target { get; internal init; }

    /// <summary>It pulls at something; it clicks nothing any more.</summary>
    public bool Dragging => DragNode != null;

    /// <summary>Where it is in that node's own space.</summary>
    public Vector2 In(Node node) => node.ToLocal(Stage.Current.DrawList.CameraOf(node).ToWorld(At));

    // Who hears of the rest of this press is settled when it begins: handlers may move or hide things meanwhile.
    internal Node? ReleaseNode, ClickNode, DragNode;
    internal bool WanderedOff;
}
