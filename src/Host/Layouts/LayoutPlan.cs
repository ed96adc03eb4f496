namespace Lobbyhop.Host.Layouts;

/// <summary>Makes a value for a field of something that is being made.</summary>
delegate object? ValueMaker(LayoutInstance made);

sealed record FieldPlan(Member Member, ValueMaker Value);

sealed record ComponentPlan(Type Type, List<FieldPlan> Fields);

/// <summary>One node of a layout, ready to be made as often as needed.</summary>
/// <param name="Parent">The index of the node above it.</param>
/// <param name="End">The index after the last node below it.</param>
/// <param name="Model">Name and place.</param>
sealed record NodePlan(int Parent, int End, Node Model, List<ComponentPlan> Components);

/// <summary>A layout that has been read and checked: its nodes, parents first.</summary>
sealed class LayoutPlan(List<NodePlan> nodes, List<NamedThing> names)
{
    public IReadOnlyList<NamedThing> Names => names;

    public Node Build() => Build(0, null);

    /// <summary>Builds that node's subtree. References to nodes outside it are taken from <paramref name="around"/>.</summary>
    public Node Build(int first, LayoutInstance? around)
    {
        int end = nodes[first].End;
        var made = new LayoutInstance(this, first, new Node[end - first], around);
        for (int i = first; i < end; i++)
        {
            var plan = nodes[i];
            var node = made.Nodes[i - first] = new Node(plan.Model) { Origin = new LayoutOrigin(made, i) };
            foreach (var component in plan.Components) node.Add((Component)Activator.CreateInstance(component.Type)!);
            if (i > first) node.Parent = made.Nodes[plan.Parent - first];
        }
        for (int i = first; i < end; i++) Fill(nodes[i], made.Nodes[i - first], made);
        return made.Nodes[0];
    }

    static void Fill(NodePlan plan, Node node, LayoutInstance made)
    {
        for (int c = 0; c < plan.Components.Count; c++)
            foreach (var field in plan.Components[c].Fields)
                field.Member.Set(node.Components[c], field.Value(made));
    }
}

/// <summary>The nodes of one instantiation.</summary>
sealed record LayoutInstance(LayoutPlan Plan, int First, Node[] Nodes, LayoutInstance? Around)
{
    public Node Node(int index) =>
        index >= First && index < First + Nodes.Length ? Nodes[index - First] : Around!.Node(index);
}

/// <summary>Where a node came from, to make another of it.</summary>
sealed record LayoutOrigin(LayoutInstance Made, int Index)
{
    public Node Build() => Made.Plan.Build(Index, Made);
}
