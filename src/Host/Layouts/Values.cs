/*
 * Reads layout text by the type that is wanted: built-in forms for strings, vectors, enums and
 * primitives, and otherwise the type's own public static Parse method, found by reflection. IsText
 * tells whether Parse can handle a type. Numbers are read in the invariant culture, so "1.5" means
 * the same on every machine.
 */
using System.Globalization;
using System.Numerics;
using System.Reflection;

namespace Lobbyhop.Host.Layouts;

/// <summary>Turns the texts of layouts into values. What cannot be read is a <see cref="FormatException"/>.</summary>
static class Values
{
    const BindingFlags Statics = BindingFlags.Static | BindingFlags.Public;

    /// <summary>Whether a value of that type is written as one text.</summary>
    public static bool IsText(Type type)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        return type == typeof(string) || type.IsPrimitive || type.IsEnum || type == typeof(Vector2) || type == typeof(Vector3)
            || Parser(type) != null;
    }

    /// <summary>
    /// Call it only with a type that IsText accepts, as any other has no parser to invoke. A
    /// nullable type is read as its underlying type.
    /// </summary>
    public static object Parse(string text, Type type)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type == typeof(string)) return text;
        if (type == typeof(Vector2)) return Vector(text);
        if (type == typeof(Vector3)) return Numbers(text) is [var x, var y, var z]
            ? new Vector3(x, y, z)
            : throw new FormatException($"'{text}' is not three numbers.");
        if (type.IsEnum) return ParseEnum(text, type);
        try
        {
            return type.IsPrimitive
                ? Convert.ChangeType(text, type, CultureInfo.InvariantCulture)
                : Parser(type)!.Invoke(null, [text])!;
        }
        catch (TargetInvocationException e) when (e.InnerException is FormatException inner)
        {
            // Reflection wraps what a parser throws; unwrapping it keeps the parser's own message
            // for callers that catch FormatException.
            throw inner;
        }
        catch (Exception e) when (e is FormatException or OverflowException)
        {
            // Overflow counts as unreadable too: "300" for a byte is reported as no number.
            throw new FormatException($"'{text}' is no {(type.IsPrimitive && type != typeof(bool) ? "number" : type.Name)}.");
        }
    }

    static object ParseEnum(string text, Type type) =>
        Enum.TryParse(type, text, ignoreCase: true, out var value)
            ? value
            : throw new FormatException($"'{text}' is not one of {string.Join(", ", Enum.GetNames(type))}.");

    public static float Number(string text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float number)
            ? number
            : throw new FormatException($"'{text}' is no number.");

    /// <summary>
    /// Spaces around a number are allowed, so "1, 2" works. An empty text still yields one empty
    /// piece, which Number refuses, so the array is never empty.
    /// </summary>
    public static float[] Numbers(string text) => Array.ConvertAll(text.Split(','), Number);

    /// <summary>Two numbers, or one for both.</summary>
    public static Vector2 Vector(string text) => Numbers(text) switch
    {
        [var both] => new(both),
        [var x, var y] => new(x, y),
        _ => throw new FormatException($"'{text}' is not one or two numbers."),
    };

    /// <summary>
    /// Without FlattenHierarchy in the flags, a static Parse inherited from a base class is not
    /// found; the type must declare it itself.
    /// </summary>
    static MethodInfo? Parser(Type type) => type.GetMethod("Parse", Statics, [typeof(string)]);
}
