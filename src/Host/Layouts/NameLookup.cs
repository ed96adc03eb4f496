namespace Lobbyhop.Host.Layouts;

/// <summary>
/// Finds the node or component that a field names: below the component first, then in its whole file, then in the files
/// that use it. What is written in the same file comes before what a used layout brings. Two of one name are a fault.
/// </summary>
sealed class NameLookup(List<LayoutElement> things)
{
    public static bool IsReference(Type type) =>
        type == typeof(Node) || type.IsSubclassOf(typeof(Component)) || type.IsInterface && !type.IsGenericType;

    /// <summary>Binds a field that the layout did not set to a descendant of the same name, or returns null.</summary>
    public ValueMaker? Below(LayoutElement thing, string name, Type type) =>
        Find(thing, thing, name, type) is { } found ? To(found, type) : null;

    /// <param name="path">A name, or several like "panel/title", each looked for below the one before.</param>
    public ValueMaker Anywhere(LayoutElement thing, string path, Type type)
    {
        var steps = path.Split('/');
        var found = thing;
        for (int i = 0; i < steps.Length; i++)
        {
            var wanted = i == steps.Length - 1 ? type : typeof(Node);
            found = (i == 0 ? FindOutwards(thing, steps[i], wanted) : Find(found, found, steps[i], wanted))
                ?? throw new FormatException($"there is no '{path}'{(wanted == typeof(Node) ? "" : $" with a {type.Name}")}.");
        }
        return To(found, type);
    }

    /// <summary>All that hang directly below the thing of that name and are of that type.</summary>
    public IEnumerable<ValueMaker> Children(LayoutElement thing, string name, Type type)
    {
        var found = FindOutwards(thing, name, typeof(Node)) ?? throw new FormatException($"there is no '{name}'.");
        return found.Children.Where(c => c.IsThing && Fits(c, type)).Select(c => To(c, type));
    }

    LayoutElement? FindOutwards(LayoutElement thing, string name, Type type)
    {
        var found = Find(thing, thing, name, type);
        for (var scope = thing.Scope; scope?.Root != null && found == null; scope = scope.User) found = Find(scope.Root, thing, name, type);
        return found;
    }

    LayoutElement? Find(LayoutElement top, LayoutElement asking, string name, Type type)
    {
        var found = new List<LayoutElement>();
        for (int i = top.Index; i < top.End; i++)
            if (NameOf(things[i]).Equals(name, StringComparison.OrdinalIgnoreCase) && Fits(things[i], type)) found.Add(things[i]);
        if (found.Count > 1) Keep(found, f => NameOf(f) == name);
        if (found.Count > 1) Keep(found, f => f.IsIn(asking.Scope));
        if (found.Count > 1) throw new FormatException($"there are {found.Count} things named '{name}', in lines {string.Join(", ", found.Select(f => f.Line))}.");
        return found.FirstOrDefault();
    }

    static void Keep(List<LayoutElement> found, Predicate<LayoutElement> better)
    {
        if (found.Exists(better)) found.RemoveAll(f => !better(f));
    }

    static string NameOf(LayoutElement thing) => thing.Attributes.GetValueOrDefault("name", "");

    static bool Fits(LayoutElement thing, Type type) => type == typeof(Node) || thing.Components.Exists(c => type.IsAssignableFrom(c.Type));

    static ValueMaker To(LayoutElement thing, Type type)
    {
        int index = thing.Index;
        if (type == typeof(Node)) return made => made.Node(index);
        return made =>
        {
            foreach (var component in made.Node(index).Components)
                if (type.IsInstanceOfType(component)) return component;
            return null;
        };
    }
}
