using System.Collections.Concurrent;
using System.Reflection;

namespace Lobbyhop.Host.Layouts;

/// <summary>A public field or property that a layout can set.</summary>
sealed record Member(string Name, Type Type, Action<object, object?> Set, string? Names);

/// <summary>The members of a type by name. A name is looked up as it stands first, then in any letter case.</summary>
sealed class Members
{
    static readonly ConcurrentDictionary<Type, Members> known = new();
    readonly Dictionary<string, Member> exact = [], anyCase = new(StringComparer.OrdinalIgnoreCase);

    Members(Type type)
    {
        foreach (var field in type.GetFields().Where(f => f is { IsStatic: false, IsInitOnly: false }))
            Add(new(field.Name, field.FieldType, field.SetValue, field.GetCustomAttribute<NamesAttribute>()?.Kind));
        foreach (var property in type.GetProperties())
            if (property.GetSetMethod() is { IsStatic: false } set && property.GetIndexParameters().Length == 0)
            {
                var setter = MethodInvoker.Create(set);
                Add(new(property.Name, property.PropertyType, (target, value) => setter.Invoke(target, value),
                    property.GetCustomAttribute<NamesAttribute>()?.Kind));
            }
    }

    public IEnumerable<Member> All => exact.Values;

    public static Members Of(Type type) => known.GetOrAdd(type, static t => new Members(t));

    public Member? Find(string name) => exact.GetValueOrDefault(name) ?? anyCase.GetValueOrDefault(name);

    void Add(Member member)
    {
        exact.TryAdd(member.Name, member);
        anyCase.TryAdd(member.Name, member);
    }
}
