using System.Numerics;
using Lobbyhop.Host.Drawing;

namespace Lobbyhop.Host.Interface;

/// <summary>
/// Arranges its node's children. A width or height that the layout left open comes from the content, also for labels inside. Hidden
/// children take no room. Backgrounds that fill the node and children with <see cref="Node.IgnoreLayout"/> are not moved.
/// </summary>
public abstract class Group : Component, ILayoutGroup
{
    readonly List<Node> items = [];
    Edges padding;
    bool growsWide, growsHigh;

    /// <summary>Between the node's edges and the children.</summary>
    public Edges Padding { get => padding; set => Set(ref padding, value); }

    protected Vector2 PaddingSize => new(padding.Left + padding.Right, padding.Top + padding.Bottom);

    protected internal override void OnCreate() => (growsWide, growsHigh) = FitText.Missing(Node);

    protected internal override void OnEnable() => Node.LayoutChanged();

    public void Arrange()
    {
        items.Clear();
        for (int i = 0; i < Node.Children.Count; i++)
            if (Node.Children[i] is { Alive: true, Active: true, IgnoreLayout: false } child && !IsBackground(child)) items.Add(child);
        foreach (var item in items)
            if (FitText.Missing(item) != default && item.Get<Label>() != null && item.Get<FitText>() == null) item.Add<FitText>().Arrange();
        Arrange(items);
    }

    protected abstract void Arrange(List<Node> items);

    protected abstract bool IsBackground(Node child);

    protected void GrowTo(Vector2 size) => Node.Size = new(growsWide ? size.X : Node.Width, growsHigh ? size.Y : Node.Height);

    /// <summary>Puts the child's left and upper edges there, measured from the inner edges of the padding.</summary>
    protected void Put(Node child, Vector2 place)
    {
        var (box, own) = (Node.Box, child.Box);
        var position = new Vector2(box.X + padding.Left + place.X - own.X, box.Top - padding.Top - place.Y - own.Top);
        if (child.AnchorMin.X != child.AnchorMax.X) position.X = child.Position.X;
        if (child.AnchorMin.Y != child.AnchorMax.Y) position.Y = child.Position.Y;
        child.Position = position;
    }

    protected static float Shift(Place place, float room) => place switch { Place.Start => 0, Place.Middle => room / 2, _ => room };

    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Node?.LayoutChanged();
    }
}
