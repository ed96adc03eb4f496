using System.Reflection;

namespace Lobbyhop.Host.Layouts;

/// <summary>Component types by name, from the engine and every loaded assembly that references it.</summary>
static class ComponentTypes
{
    static readonly Dictionary<string, Type?> types = new(StringComparer.OrdinalIgnoreCase);
    static readonly Dictionary<string, (Type Type, string Field)> shorthands = new(StringComparer.OrdinalIgnoreCase);
    static readonly HashSet<Assembly> searched = [];
    static volatile bool upToDate;

    /// <summary>The engine's things that have a plainer name in layouts.</summary>
    static readonly Dictionary<string, string> plainNames = new()
    {
        ["text"] = "Label",
        ["scroll"] = "ScrollView",
        ["list"] = "ListView",
        ["input"] = "TextField",
    };

    /// <summary>The type for an element like "Button" or "image"; null where there is none. Two of one name need their namespace.</summary>
    public static Type? Find(string name)
    {
        name = plainNames.GetValueOrDefault(name, name);
        lock (types)
        {
            if (!types.ContainsKey(name)) Search();
            return types.GetValueOrDefault(name);
        }
    }

    /// <summary>The component and field that an attribute of a thing stands for, see <see cref="ShorthandAttribute"/>.</summary>
    public static (Type Type, string Field)? FindShorthand(string attribute)
    {
        lock (types)
        {
            if (!shorthands.ContainsKey(attribute)) Search();
            return shorthands.TryGetValue(attribute, out var found) ? found : null;
        }
    }

    static ComponentTypes() => AppDomain.CurrentDomain.AssemblyLoad += (_, _) => upToDate = false;

    static void Search()
    {
        if (upToDate) return;
        upToDate = true;
        foreach (var assembly in AppDomain.CurrentDomain.GetAssemblies())
            if (!assembly.IsDynamic && searched.Add(assembly) && IsOurs(assembly)) AddAll(assembly);
    }

    static bool IsOurs(Assembly assembly)
    {
        var engine = typeof(Component).Assembly;
        return assembly == engine || assembly.GetReferencedAssemblies().Any(r => r.Name == engine.GetName().Name);
    }

    static void AddAll(Assembly assembly)
    {
        foreach (var type in assembly.GetTypes())
        {
            if (type.IsAbstract || !type.IsSubclassOf(typeof(Component)) || type.GetConstructor(Type.EmptyTypes) == null) continue;
            foreach (var shorthand in type.GetCustomAttributes<ShorthandAttribute>()) shorthands[shorthand.Name] = (type, shorthand.Field);
            types[type.FullName!.Replace('+', '.')] = type;
            if (!type.IsNested && type.Namespace != null)
                types[type.Name] = types.TryGetValue(type.Name, out var other) ? Choose(other, type) : type;
        }
    }

    /// <summary>
    /// Resolves a name clash: the game's type wins over the engine's, and one without a namespace over others. Otherwise null.
    /// </summary>
    static Type? Choose(Type? a, Type b)
    {
        if (a == null || a.Namespace == null) return a;
        bool first = a.Assembly == typeof(Component).Assembly, second = b.Assembly == typeof(Component).Assembly;
        return first == second ? null : first ? b : a;
    }
}
