namespace Lobbyhop.Host.Interface;

/// <summary>Places its node's children: a row, a column, a grid.</summary>
public interface ILayoutGroup
{
    /// <summary>Sets places and, where it grows with its content, the node's own size.</summary>
    void Arrange();
}

/// <summary>The frame's layout step: groups whose content changed, inner ones first, then the size notices.</summary>
public sealed class LayoutStep
{
    readonly HashSet<Node> changed = [], resized = [];

    internal void Changed(Node node) => changed.Add(node);
    internal void Resized(Node node) => resized.Add(node);

    internal void Run()
    {
        // A group that grows changes the group around it, hence the rounds.
        for (int round = 0; changed.Count > 0 && round < 8; round++)
        {
            var now = changed.Where(n => n.Alive).OrderByDescending(Depth).ToArray();
            changed.Clear();
            foreach (var node in now) Arrange(node);
        }
        changed.Clear();
        if (resized.Count == 0) return;
        var sized = resized.ToArray();
        resized.Clear();
        foreach (var node in sized)
            foreach (var component in node.Components.ToArray())
                if (component.IsActive) Stage.Guard(component, static c => c.OnResize());
    }

    /// <summary>Arranges this node and everything below it now, for whoever needs the sizes in the same call.</summary>
    public void Now(Node node)
    {
        foreach (var child in node.Children.ToArray()) Now(child);
        Arrange(node);
        changed.Remove(node);
    }

    static void Arrange(Node node)
    {
        if (node.ActiveInTree && node.Get<ILayoutGroup>() is { } group) Stage.Guard(group, static g => g.Arrange());
    }

    static int Depth(Node node)
    {
        int depth = 0;
        for (var up = node.Parent; up != null; up = up.Parent) depth++;
        return depth;
    }
}
