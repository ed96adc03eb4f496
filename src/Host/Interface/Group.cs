using System.Numerics;
using Lobbyhop.Host.Drawing;

namespace Lobbyhop.Host.Interface;

/// <summary>
/// Places its node's children. The node gets a width or height that it was authored without from its content; so do
/// labels in it. Hidden children take no room. Left where they are: backgrounds that span the node, and those that ask
/// for it with <see cref="Node.IgnoreLayout"/>.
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
