/*
 * Turns the tree of elements from the reader into a flat LayoutPlan that can be built many times.
 * Count first numbers the things and finds their component types; then Plan makes a NodePlan of
 * each, in which every field gets a ValueMaker. Texts are parsed and types resolved here, while
 * the makers run at each build, when the nodes exist. Faults go to the problem list and the work
 * goes on, so a plan may only be used if that list is still empty.
 */
using System.Collections;
using Lobbyhop.Host.Storage;

namespace Lobbyhop.Host.Layouts;

/// <summary>Compiles the elements of a layout into a plan and reports all errors in them.</summary>
sealed class LayoutCompiler(List<ContentProblem> problems)
{
    /// <summary>
    /// Each thing stands at the position of its Index. Neither this list nor the names are cleared,
    /// so every Compile needs a new compiler.
    /// </summary>
    readonly List<LayoutElement> things = [];
    readonly List<NamedThing> names = [];
    NameLookup lookup = null!;

    public LayoutPlan Compile(LayoutElement root)
    {
        // Names are bound to places in the plan, so every place must be known first.
        Count(root);
        lookup = new NameLookup(things);
        var nodes = new List<NodePlan>(things.Count);
        foreach (var thing in things) nodes.Add(Plan(thing));
        // Plan leaves Parent at 0, since a thing knows its children but not what is above it. The
        // root keeps 0, which LayoutPlan.Build does not read for the first node.
        for (int i = 0; i < things.Count; i++)
            foreach (var child in things[i].Children.Where(c => c.IsThing)) nodes[child.Index] = nodes[child.Index] with { Parent = i };
        return new LayoutPlan(nodes, names);
    }

    /// <summary>
    /// Numbers the things depth first, so parents come before children and all below a thing lies
    /// between Index and End. If the root holds a and c, and a holds b, they get root 0, a 1, b 2,
    /// c 3, and a ends at 3. LayoutPlan.Build relies on this to build a subtree as one range.
    /// </summary>
    void Count(LayoutElement thing)
    {
        thing.Index = things.Count;
        things.Add(thing);
        // Has to come before the loop over the children, because it may add component elements
        // that the loop must pass to AddType.
        WriteOutShorthands(thing);
        if (thing.Name != "object") AddType(thing, thing);
        else if (thing.Attributes.Keys.FirstOrDefault(a => !Places.Has(a)) is { } unknown) Fail(thing, $"An object has no '{unknown}'.");
        else if (thing.Text != "") Fail(thing, "An object has no text.");
        foreach (var child in thing.Children)
            if (child.IsThing) Count(child);
            else AddType(thing, child);
        thing.End = things.Count;
    }

    /// <summary>
    /// Moves each shorthand attribute to the child component it stands for, and adds that component
    /// if there is none of its type. A value already written there for the field is overwritten.
    /// </summary>
    static void WriteOutShorthands(LayoutElement thing)
    {
        foreach (var (name, value) in thing.Attributes)
        {
            if (Places.Has(name) || ComponentTypes.FindShorthand(name) is not var (type, field)) continue;
            // A Dictionary allows Remove while it is enumerated; adding to it here would make the
            // loop throw.
            thing.Attributes.Remove(name);
            var component = thing.Children.Find(c => !c.IsThing && ComponentTypes.Find(c.Name) == type);
            if (component == null) thing.Children.Add(component = new LayoutElement(type.FullName!, thing.Scope, thing.Line));
            component.Attributes[field] = value;
        }
    }

    void AddType(LayoutElement thing, LayoutElement component)
    {
        if (ComponentTypes.Find(component.Name) is { } type) thing.Components.Add((type, component));
        else Fail(component, $"There is no component '{component.Name}', or there are two and it needs its namespace.");
    }

    NodePlan Plan(LayoutElement thing)
    {
        var components = thing.Components.ConvertAll(c => new ComponentPlan(c.Type, Fields(c.Type, c.Element, thing)));
        return new NodePlan(0, thing.End, Places.Model(thing, text => Fail(thing, text)), components);
    }

    /// <summary>
    /// A reference that was not written is looked up below the thing by the member's own name. If
    /// the lookup gives null, the field is left out without a problem.
    /// </summary>
    List<FieldPlan> Fields(Type type, LayoutElement element, LayoutElement thing)
    {
        var members = Members.Of(type);
        var fields = Written(members, type, element, thing);
        foreach (var member in members.All)
        {
            if (!NameLookup.IsReference(member.Type) || fields.Exists(f => f.Member.Name == member.Name)) continue;
            if (Bind(() => lookup.Below(thing, member.Name, member.Type), element, member) is { } target) fields.Add(new(member, target));
        }
        return fields;
    }

    /// <summary>The fields that are given: as attributes, as child elements, or "Text" as the text of the element.</summary>
    List<FieldPlan> Written(Members members, Type type, LayoutElement element, LayoutElement thing)
    {
        // LayoutPlan sets the fields in this order, so for a member given twice a child element
        // wins over the text, and the text over an attribute.
        var fields = new List<FieldPlan>();
        // A thing that is its own component also carries the place attributes of its node, which
        // are not fields.
        foreach (var (name, text) in element.Attributes)
            if (element != thing || !Places.Has(name))
                Add(name, member => FromText(text, member.Type, element, thing, member.Names));
        if (element.Text != "") Add("Text", member => FromText(element.Text, member.Type, element, thing, member.Names));
        // The children of a thing are nodes and components; only those of a component element are
        // fields.
        if (element != thing)
            foreach (var child in element.Children) Add(child.Name, member => FromElement(child, member.Type, thing, member.Names));
        return fields;

        void Add(string name, Func<Member, ValueMaker?> make)
        {
            if (members.Find(name) is not { } member)
                Fail(element, $"{type.Name} has no '{name}'. It has {string.Join(", ", members.All.Select(m => m.Name).Order())}.");
            else if (Bind(() => make(member), element, member) is { } value)
                fields.Add(new(member, value));
        }
    }

    /// <summary>
    /// Turns a FormatException into a problem at the element, so that the remaining fields are
    /// still checked. Null means that no field is added.
    /// </summary>
    ValueMaker? Bind(Func<ValueMaker?> make, LayoutElement element, Member member)
    {
        try
        {
            return make();
        }
        catch (FormatException e)
        {
            Fail(element, $"{member.Name}: {e.Message}");
            return null;
        }
    }

    ValueMaker FromText(string text, Type type, LayoutElement element, LayoutElement thing, string? kind)
    {
        if (NameLookup.IsReference(type)) return lookup.Anywhere(thing, text, type);
        if (ItemType(type) is { } item)
        {
            if (NameLookup.IsReference(item) && text.EndsWith("/*")) return List(type, item, lookup.Children(thing, text[..^2], item));
            // Vectors and colours have commas of their own.
            var separator = text.Contains(';') || item is { IsValueType: true, IsPrimitive: false, IsEnum: false } ? ';' : ',';
            // Empty parts are dropped: "1, 2,,3" gives three numbers, and an empty text gives an
            // empty list.
            var parts = text.Split(separator, StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
            return List(type, item, parts.Select(t => FromText(t, item, element, thing, kind)));
        }
        if (!Values.IsText(type)) throw new FormatException($"a {type.Name} is written as an element of its own.");
        if (kind != null && text != "")
        {
            // The name may have come in through a parameter, so it is listed with the file and
            // line that gave it.
            var (file, line) = element.Scope.OriginOf(text, element.Line);
            names.Add(new(kind, text, file, line));
        }
        // Parsed once, so a bad text is found while compiling, and every build gets this same
        // value.
        var value = Values.Parse(text, type);
        return _ => value;
    }

    ValueMaker FromElement(LayoutElement element, Type type, LayoutElement thing, string? kind)
    {
        // Each child is one item, whatever its element is called.
        if (ItemType(type) is { } item && element.Children.Count > 0)
            return List(type, item, element.Children.Select(c => FromElement(c, item, thing, kind)).ToList());
        if (NameLookup.IsReference(type) || Values.IsText(type) || ItemType(type) != null)
            return FromText(element.Text, type, element, thing, kind);
        // The fields are compiled once, but the maker creates a new object at each call, so built
        // nodes do not share it.
        var fields = Written(Members.Of(type), type, element, thing);
        return made =>
        {
            var record = Activator.CreateInstance(type)!;
            foreach (var field in fields) field.Member.Set(record, field.Value(made));
            return record;
        };
    }

    /// <summary>
    /// An IReadOnlyList of int gives int; a Dictionary from string to int gives null, because a
    /// List of string cannot be assigned to it.
    /// </summary>
    static Type? ItemType(Type type)
    {
        if (type.IsArray) return type.GetElementType();
        return type.IsGenericType && type.IsAssignableFrom(typeof(List<>).MakeGenericType(type.GetGenericArguments()[0]))
            ? type.GetGenericArguments()[0]
            : null;
    }

    static ValueMaker List(Type type, Type item, IEnumerable<ValueMaker> makers)
    {
        // FromText passes a lazy sequence. It has to run here, inside Bind, or a bad item would
        // only throw during a build.
        var all = makers.ToArray();
        return made =>
        {
            var array = Array.CreateInstance(item, all.Length);
            for (int i = 0; i < all.Length; i++) array.SetValue(all[i](made), i);
            return type.IsArray ? array : Activator.CreateInstance(typeof(List<>).MakeGenericType(item), (IEnumerable)array);
        };
    }

    void Fail(LayoutElement element, string text) => problems.Add(new(element.Scope.File, element.Line, text + element.Scope.UsedBy));
}
