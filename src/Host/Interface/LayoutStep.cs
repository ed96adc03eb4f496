namespace Lobbyhop.Host.Interface;

/// <summary>The frame's layout step: groups whose content changed, inner ones first, then the size notices.</summary>
public sealed class LayoutStep
{
    /// <summary>Wrapped text in a growing group takes three rounds to settle; many more mean a cycle.</summary>
    const int MostRounds = 10;

    readonly HashSet<Node> changed = [], resized = [];
    readonly List<Node> batch = [];

    internal void Changed(Node node)
    {
        if (node.Get<ILayoutGroup>() != null) changed.Add(node);
    }

    internal void Resized(Node node)
    {
        resized.Add(node);
        Changed(node);
    }

    internal void Run()
    {
        Now();
        if (resized.Count == 0) return;
        var sized = resized.ToArray();
        resized.Clear();
        foreach (var node in sized)
            for (int i = 0; i < node.Components.Count; i++)
                if (node.Components[i] is { IsActive: true } component && Steps.Of(component).HasResize)
                    Stage.Guard(component, static c => c.OnResize());
        Now();
    }

    /// <summary>Arranges this node's subtree and all other pending groups now, for callers that need sizes at once.</summary>
    public void Now(Node node)
    {
        Mark(node);
        Now();
    }

    void Mark(Node node)
    {
        Changed(node);
        for (int i = 0; i < node.Children.Count; i++) Mark(node.Children[i]);
    }

    void Now()
    {
        for (int round = 0; changed.Count > 0 && round < MostRounds; round++)
        {
            var now = batch.Count == 0 ? batch : [];
            now.AddRange(changed);
            changed.Clear();
            now.Sort(static (a, b) => Depth(b).CompareTo(Depth(a)));
            foreach (var node in now) Arrange(node);
            now.Clear();
        }
        changed.Clear();
    }

    static void Arrange(Node node)
    {
        if (!node.ActiveInTree) return;
        for (int i = 0; i < node.Components.Count; i++)
            if (node.Components[i] is ILayoutGroup group && node.Components[i].IsActive) Stage.Guard(group, static g => g.Arrange());
    }

    static int Depth(Node node)
    {
        int depth = 0;
        for (var up = node.Parent; up != null; up = up.Parent) depth++;
        return depth;
    }
}
