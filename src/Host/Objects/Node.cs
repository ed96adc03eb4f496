namespace Lobbyhop.Host;

/// <summary>
/// An object of the game: a name, a place (see Node.Place.cs), components and children. It lives while it hangs,
/// directly or not, under one of the stage's scenes; a node without a parent is a part on the workbench.
/// </summary>
public sealed partial class Node
{
    readonly List<Node> children = [];
    readonly List<Component> components = [];
    Node? parent;
    bool active = true;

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
        (scale, rotation, opacity, active) = (model.scale, model.rotation, model.opacity, model.active);
        (Layer, Order, IgnoreLayout) = (model.Layer, model.Order, model.IgnoreLayout);
    }

    public string Name { get; set; }
    public bool Alive { get; private set; } = true;
    public IReadOnlyList<Node> Children => children;
    public IReadOnlyList<Component> Components => components;

    /// <summary>Set on the roots that the stage itself holds.</summary>
    internal bool IsRoot { get; init; }

    /// <summary>What the layout loader made this node from; <see cref="Copy"/> makes another of it.</summary>
    internal Layouts.LayoutOrigin? Origin { get; set; }

    /// <summary>The node's own switch.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value) return;
            active = value;
            RefreshTree();
        }
    }

    /// <summary>Shown together with everything above it, up to the stage.</summary>
    public bool ActiveInTree { get; private set; }

    public Node? Parent
    {
        get => parent;
        set => SetParent(value, keepWorldPlace: false);
    }

    public void SetParent(Node? value, bool keepWorldPlace)
    {
        if (parent == value) return;
        for (var up = value; up != null; up = up.parent)
            if (up == this) throw new InvalidOperationException($"{Name} cannot hang below itself.");
        var place = keepWorldPlace ? WorldPosition : default;
        parent?.children.Remove(this);
        parent = value;
        value?.children.Add(this);
        Moved();
        if (keepWorldPlace) WorldPosition = place;
        RefreshTree();
    }

    /// <summary>The place among the siblings; later ones are drawn over earlier ones.</summary>
    public int SiblingIndex
    {
        get => parent?.children.IndexOf(this) ?? 0;
        set
        {
            if (parent == null) return;
            parent.children.Remove(this);
            parent.children.Insert(Math.Clamp(value, 0, parent.children.Count), this);
            parent.LayoutChanged();
        }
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

    /// <summary>The first component of that type (a base class or interface will do), or none.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var c in components)
            if (c.Alive && c is T found) return found;
        return null;
    }

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    public IEnumerable<T> GetAll<T>() where T : class => components.Where(c => c.Alive).OfType<T>();

    /// <summary>Of this node and everything below it, parents first.</summary>
    public IEnumerable<T> GetAllBelow<T>(bool hiddenToo = true) where T : class
    {
        if (!Alive || !hiddenToo && !active) yield break;
        foreach (var found in GetAll<T>()) yield return found;
        foreach (var child in children.ToArray())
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
            if (child.Alive && child.Name == name) return slash < 0 ? child : child.Child(path[(slash + 1)..]);
        return null;
    }

    /// <summary>The first node of that name anywhere below, parents first.</summary>
    public Node? Find(string name)
    {
        foreach (var child in children)
        {
            if (!child.Alive) continue;
            if (child.Name == name) return child;
        }
        foreach (var child in children)
            if (child.Alive && child.Find(name) is { } found) return found;
        return null;
    }

    /// <summary>Makes this node anew from the layout it came from: authored values, not what play has changed.</summary>
    public Node Copy(Node? parent = null)
    {
        var copy = (Origin ?? throw new InvalidOperationException($"{Path} was not made from a layout.")).Build();
        copy.Parent = parent ?? this.parent;
        return copy;
    }

    /// <summary>Dead at once for every question, for drawing and touch; the last steps come at the end of the frame.</summary>
    public void Destroy()
    {
        if (!Alive) return;
        MarkDead();
        Stage.Current.Bury(this);
    }

    public void DestroyChildren()
    {
        foreach (var child in children.ToArray()) child.Destroy();
    }

    void MarkDead()
    {
        Alive = false;
        foreach (var c in components) c.Alive = false;
        foreach (var child in children) child.MarkDead();
        parent?.LayoutChanged();
    }

    /// <summary>The end of the frame has come for a dead node.</summary>
    internal void Remove()
    {
        foreach (var child in children.ToArray()) child.Remove();
        foreach (var c in components.ToArray()) Remove(c);
        components.Clear();
        ActiveInTree = false;
        parent?.children.Remove(this);
        parent = null;
    }

    internal void Remove(Component component)
    {
        if (!components.Contains(component)) return;
        component.Alive = false;
        Stage.Current.Sleep(component);
        if (component.Created) Stage.Guard(component, static c => c.OnDestroy());
        component.Created = false;
        components.Remove(component);
    }

    /// <summary>Runs what a change of the tree or a switch owes: all creations first, then the enable steps, parents first.</summary>
    void RefreshTree()
    {
        bool above = IsRoot || parent is { ActiveInTree: true };
        bool now = above && active && Alive;
        if (now == ActiveInTree) return;
        if (!now)
        {
            HideTree();
            return;
        }
        ShowTree();
        CreateTree();
        EnableTree();
    }

    internal void Attach() => RefreshTree();

    void ShowTree()
    {
        ActiveInTree = true;
        foreach (var child in children)
            if (child.active && child.Alive) child.ShowTree();
    }

    void CreateTree()
    {
        for (int i = 0; i < components.Count; i++) Create(components[i]);
        for (int i = 0; i < children.Count; i++)
            if (children[i].ActiveInTree) children[i].CreateTree();
    }

    void EnableTree()
    {
        for (int i = 0; i < components.Count; i++) Wake(components[i]);
        for (int i = 0; i < children.Count; i++)
            if (children[i].ActiveInTree) children[i].EnableTree();
    }

    void HideTree()
    {
        if (!ActiveInTree) return;
        ActiveInTree = false;
        for (int i = 0; i < components.Count; i++)
        {
            Stage.Current.Sleep(components[i]);
            Stage.Current.Routines.EndAll(components[i]);
        }
        for (int i = 0; i < children.Count; i++) children[i].HideTree();
    }

    internal void Refresh(Component component)
    {
        if (!ActiveInTree || !component.Alive) return;
        Create(component);
        if (component.Enabled) Wake(component);
        else Stage.Current.Sleep(component);
    }

    void Create(Component component)
    {
        if (component.Created || !component.Alive || !ActiveInTree) return;
        component.Created = true;
        Stage.Guard(component, static c => c.OnCreate());
    }

    void Wake(Component component)
    {
        if (component.Created && component.IsActive) Stage.Current.Wake(component);
    }

    public override string ToString() => Path;
}
