using System.Reflection;

namespace Lobbyhop.Host;

/// <summary>Which optional steps a component type has, so that nobody is called for nothing.</summary>
sealed record Steps(bool HasFrame)
{
    static readonly Dictionary<Type, Steps> known = [];

    public static Steps Of(Component component)
    {
        var type = component.GetType();
        if (known.TryGetValue(type, out var steps)) return steps;
        var frame = type.GetMethod(nameof(Component.OnFrame), BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, [typeof(float)]);
        return known[type] = new Steps(frame!.DeclaringType != typeof(Component));
    }
}
