using System.Numerics;
using Lobbyhop.Host.Drawing;

namespace Lobbyhop.Host.Input;

/// <summary>A finger or mouse button on the screen, in view units: 1280 x 720, origin in the middle, y up.</summary>
public sealed class Pointer
{
    public Vector2 At { get; internal set; }
    public Vector2 PressedAt { get; internal init; }

    /// <summary>The movement since the previous event.</summary>
    public Vector2 Moved { get; internal set; }

    /// <summary>What it was pressed on.</summary>
    public Drawable? Target { get; internal init; }

    /// <summary>A dragging pointer no longer clicks.</summary>
    public bool Dragging => DragNode != null;

    /// <summary>Where it is in that node's own space.</summary>
    public Vector2 In(Node node) => node.ToLocal(Stage.Current.DrawList.CameraOf(node).ToWorld(At));

    // The receivers are chosen when the press begins, because handlers may move or hide nodes meanwhile.
    internal Node? ControlNode, ReleaseNode, ClickNode, DragNode;
    internal bool WanderedOff;
}
