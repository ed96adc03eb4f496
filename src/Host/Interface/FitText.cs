using Lobbyhop.Host.Drawing;

namespace Lobbyhop.Host.Interface;

/// <summary>
/// Sizes its node to its label in each direction the layout left open, so that bubbles, tips and rows grow with their text. Labels in
/// rows and columns get it automatically.
/// </summary>
public sealed class FitText : Component, ILayoutGroup
{
    bool wide, high;

    /// <summary>Where a label without a width begins to wrap.</summary>
    public float MaxWidth { get; set; } = 600;

    protected internal override void OnCreate() => (wide, high) = Missing(Node);

    protected internal override void OnEnable() => Node.LayoutChanged();

    public void Arrange()
    {
        if (Node.Get<Label>() is not { } label) return;
        if (wide) label.Wrap = label.Measure(0).X > MaxWidth;
        if (wide) Node.Width = MathF.Ceiling(label.Measure(label.Wrap ? MaxWidth : 0).X);
        if (high) Node.Height = MathF.Ceiling(label.Measure(label.Wrap ? Node.Width : 0).Y);
    }

    /// <summary>Which dimensions of a node the layout left open.</summary>
    internal static (bool Width, bool Height) Missing(Node node) =>
        (node.SizeDelta.X == 0 && node.AnchorMin.X == node.AnchorMax.X, node.SizeDelta.Y == 0 && node.AnchorMin.Y == node.AnchorMax.Y);
}
