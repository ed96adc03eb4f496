using System.Reflection;

namespace Lobbyhop.Host.Layouts;

/// <summary>Component types by name, from the engine and every loaded assembly that stands on it.</summary>
static class ComponentTypes
{
    static readonly Dictionary<string, Type?> types = new(StringComparer.OrdinalIgnoreCase);
    static readonly HashSet<Assembly> searched = [];

    /// <summary>The engine's things that have a plainer name in layouts.</summary>
    static readonly Dictionary<string, string> plainNames = new() { ["text"] = "Label" };

    /// <summary>The type for an element like "Button" or "image"; null where there is none. Two of one name need their namespace.</summary>
    public static Type? Find(string name)
    {
        name = plainNames.GetValueOrDefault(name, name);
        lock (types)
        {
            if (types.GetValueOrDefault(name) is { } known) return known;
            foreach (var assembly in AppDomain.CurrentDomain.GetAssemblies())
                if (IsOurs(assembly) && searched.Add(assembly)) AddAll(assembly);
            return types.GetValueOrDefault(name);
        }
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
            types[type.FullName!.Replace('+', '.')] = type;
            if (type.IsNested || type.Namespace == null) continue;
            if (!types.TryAdd(type.Name, type) && types[type.Name]?.Namespace != null) types[type.Name] = null;
        }
    }
}
