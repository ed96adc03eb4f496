/*
 * Finds out by reflection, once for each component type, whether it overrides the per-frame and
 * resize steps, so that Stage puts only types with a frame step on its per-frame list.
 */
using System.Reflection;

namespace Lobbyhop.Host;

/// <summary>Which optional steps a component type overrides, so that the others are not called.</summary>
sealed record Steps(bool HasFrame, bool HasResize)
{
    static readonly Dictionary<Type, Steps> known = [];

    public static Steps Of(Component component)
    {
        var type = component.GetType();
        if (known.TryGetValue(type, out var steps)) return steps;
        return known[type] = new Steps(Overrides(type, nameof(Component.OnFrame), typeof(float)),
            Overrides(type, nameof(Component.OnResize)));
    }

    /// <summary>
    /// The lookup yields the most derived version, so an override in a class between the type and
    /// Component counts too.
    /// </summary>
    static bool Overrides(Type type, string step, params Type[] arguments) =>
        type.GetMethod(step, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic,
            arguments)!.DeclaringType != typeof(Component);
}
