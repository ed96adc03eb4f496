namespace Lobbyhop.Host.Interface;

/// <summary>
/// Places its node's children. Hidden ones take no room; those that span the parent, such as a background, and those
/// that ask for it are left where they are.
/// </summary>
public abstract class Group : Component, ILayoutGroup
{
    Edges padding;
    bool grow = true;

    /// <summary>Between the node's edges and the children.</summary>
    public Edges Padding { get => padding; set => Set(ref padding, value); }

    /// <summary>The node becomes as large as its content needs.</summary>
    public bool Grow { get => grow; set => Set(ref grow, value); }

    public abstract void Arrange();

    protected internal override void OnEnable() => Node.LayoutChanged();

    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Node?.LayoutChanged();
    }
}
