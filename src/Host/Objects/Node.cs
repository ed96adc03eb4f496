namespace Lobbyhop.Host;

/// <summary>
/// A game object: a name, a transform (see Node.Place.cs), components and children. It runs while it is below one of the stage's
/// scenes; a node without a parent is detached and inactive.
/// </summary>
public sealed partial class Node
{
    readonly List<Component> components = [];
    List<Node> children = [];
    Node? parent;
    bool childrenLent;

    public Node(string name, Node? parent = null)
    {
        Name = name;
        if (parent != null) Parent = parent;
    }

    /// <summary>A new node with that one's name and place.</summary>
    internal Node(Node model)
    {
        Name = model.Name;
        (at, sizeDelta, pivot, anchorMin, anchorMax) = (model.at, model.sizeDelta, model.pivot, model.anchorMin, model.anchorMax);
        (scale, rotation, active) = (model.scale, model.rotation, model.active);
        (Opacity, Layer, Order, IgnoreLayout) = (model.Opacity, model.Layer, model.Order, model.IgnoreLayout);
    }

    public string Name { get; set; }

    /// <summary>A snapshot: callers may add and destroy children while they iterate.</summary>
    public IReadOnlyList<Node> Children
    {
        get
        {
            childrenLent = true;
            return children;
        }
    }

    public IReadOnlyList<Component> Components => components;

    /// <summary>Set on the roots that the stage itself holds.</summary>
    internal bool IsRoot { get; init; }

    /// <summary>What the layout loader made this node from; <see cref="Copy"/> makes another of it.</summary>
    internal Layouts.LayoutOrigin? Origin { get; set; }

    public Node? Parent
    {
        get => parent;
        set => SetParent(value, keepWorldPlace: false);
    }

    /// <param name="keepWorldPlace">Keeps the world position, scale and rotation.</param>
    public void SetParent(Node? value, bool keepWorldPlace)
    {
        if (parent == value || !Alive) return;
        for (var up = value; up != null; up = up.parent)
            if (up == this) throw new InvalidOperationException($"{Name} cannot hang below itself.");
        var seen = keepWorldPlace ? World : default;
        Leave();
        parent = value;
        value?.OwnChildren().Add(this);
        value?.LayoutChanged();
        if (anchorMin == anchorMax) Moved();
        else Resized();
        if (keepWorldPlace) PlaceInWorld(seen);
        RefreshTree();
    }

    /// <summary>The place among the siblings; later ones are drawn over earlier ones.</summary>
    public int SiblingIndex
    {
        get => parent?.children.IndexOf(this) ?? 0;
        set
        {
            if (parent == null || !Alive) return;
            var siblings = parent.OwnChildren();
            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            parent.LayoutChanged();
        }
    }

    /// <summary>The list to modify; it is copied first if a caller may be iterating over it.</summary>
    List<Node> OwnChildren()
    {
        if (childrenLent) children = [.. children];
        childrenLent = false;
        return children;
    }

    void Leave()
    {
        parent?.OwnChildren().Remove(this);
        parent?.LayoutChanged();
    }

    public string Path => parent == null || parent.IsRoot ? Name : parent.Path + "/" + Name;

    public T Add<T>() where T : Component, new() => (T)Add(new T());

    public Component Add(Component component)
    {
        component.Node = this;
        components.Add(component);
        Refresh(component);
        return component;
    }

    /// <summary>The first component of that type, base class or interface; null if there is none.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var c in components)
            if (c is T found && Has(c)) return found;
        return null;
    }

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    public IEnumerable<T> GetAll<T>() where T : class => components.Where(Has).OfType<T>();

    /// <summary>A destroyed node still finds its components, which its last steps and its listeners need.</summary>
    bool Has(Component component) => component.Alive || !Alive;

    /// <summary>Of this node and everything below it, parents first.</summary>
    public IEnumerable<T> GetAllBelow<T>(bool hiddenToo = true) where T : class
    {
        if (!hiddenToo && !active) yield break;
        foreach (var found in GetAll<T>()) yield return found;
        foreach (var child in Children)
            foreach (var found in child.GetAllBelow<T>(hiddenToo)) yield return found;
    }

    public T? GetBelow<T>(bool hiddenToo = true) where T : class => GetAllBelow<T>(hiddenToo).FirstOrDefault();

    /// <summary>Of this node or the nearest above it.</summary>
    public T? GetAbove<T>() where T : class
    {
        for (var node = this; node != null; node = node.parent)
            if (node.Get<T>() is { } found) return found;
        return null;
    }

    /// <summary>A child by name, or by a path like "root/title".</summary>
    public Node? Child(string path)
    {
        int slash = path.IndexOf('/');
        string name = slash < 0 ? path : path[..slash];
        foreach (var child in children)
            if (child.Name == name) return slash < 0 ? child : child.Child(path[(slash + 1)..]);
        return null;
    }

    /// <summary>The first node of that name anywhere below, parents first.</summary>
    public Node? Find(string name)
    {
        foreach (var child in children)
            if (child.Name == name) return child;
        foreach (var child in children)
            if (child.Find(name) is { } found) return found;
        return null;
    }

    /// <summary>Makes this node anew from the layout it came from: authored values, not what play has changed.</summary>
    public Node Copy(Node? parent = null)
    {
        var copy = (Origin ?? throw new InvalidOperationException($"{Path} was not made from a layout.")).Build();
        copy.Parent = parent ?? this.parent;
        return copy;
    }

    public override string ToString() => Path;
}
