/*
 * Turns the text of an attribute into a value of a wanted type. Parse picks the way by type and
 * calls itself for nullables and list entries; what it does not know goes to the type's own static
 * Parse method. Text that does not fit ends in a FormatException.
 */
using System.Collections;
using System.Globalization;
using System.Reflection;

namespace Lantern.Engine;

/// <summary>Reads the plain values of templates. Blanks separate the numbers of a vector, "|" the entries of a list.</summary>
internal static class Values
{
    /// <exception cref="FormatException">The text is no value of the type.</exception>
    public static object? Parse(Type type, string text)
    {
        if (type == typeof(string) || type == typeof(object)) return text;
        if (Nullable.GetUnderlyingType(type) is { } inner) return text == "" ? null : Parse(inner, text);
        // Must come before the cases for single values, as each entry is parsed by itself. An
        // empty text gives an empty list.
        if (ItemType(type) is { } item) return MakeList(type, Entries(text).Select(entry => Parse(item, entry)));
        if (type.IsEnum)
        {
            // The exact spelling goes first, so names that differ only in case stay apart.
            // Enum.TryParse also takes numbers, even those without a name.
            return Enum.TryParse(type, text, out var value) || Enum.TryParse(type, text, ignoreCase: true, out value)
                ? value
                : throw new FormatException($"\"{text}\" is none of {string.Join(", ", Enum.GetNames(type))}");
        }
        if (type == typeof(float)) return Number(text);
        if (type == typeof(Vector2))
            return Numbers(text) is { Length: 1 or 2 } numbers ? new Vector2(numbers[0], numbers[^1]) : throw Unfit(text, type);
        if (type == typeof(Vector3)) return Vector(text, 0);
        if (type == typeof(Vector4)) return Numbers(text) is { Length: 4 } four ? new Vector4(four) : throw Unfit(text, type);

        var parse = type.GetMethod("Parse", BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic, [typeof(string)])
            ?? throw new FormatException($"a {type.Name} cannot be written as text");
        try
        {
            // Without DoNotWrapExceptions, reflection would wrap every error and the filter below
            // would not match. A FormatException from a type that is not primitive passes through
            // with its own message.
            return parse.Invoke(null, BindingFlags.DoNotWrapExceptions, null, [text], null);
        }
        catch (Exception error) when (error is OverflowException or ArgumentException or IndexOutOfRangeException
            || (error is FormatException && type.IsPrimitive))
        {
            throw Unfit(text, type);
        }
    }

    /// <summary>One number stands for all three; two leave z at the given value.</summary>
    public static Vector3 Vector(string text, float z) => Numbers(text) switch
    {
        [var all] => new Vector3(all),
        [var x, var y] => new Vector3(x, y, z),
        [var x, var y, var own] => new Vector3(x, y, own),
        _ => throw Unfit(text, typeof(Vector3)),
    };

    /// <summary>
    /// Blanks and commas both separate, and empty pieces are dropped, so "1, 2" gives two numbers
    /// and "" none.
    /// </summary>
    public static float[] Numbers(string text) => [.. text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries).Select(Number)];

    /// <summary>
    /// The invariant culture keeps the point as decimal sign on every machine. NaN, infinity and
    /// numbers too large for a float are refused.
    /// </summary>
    public static float Number(string text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) && float.IsFinite(number)
            ? number
            : throw new FormatException($"\"{text}\" is no number");

    /// <summary>
    /// Empty entries between bars are kept: "a||b" gives three.
    /// </summary>
    public static string[] Entries(string text) => text == "" ? [] : text.Split('|', StringSplitOptions.TrimEntries);

    /// <summary>The type of the entries of a list or array; null for any other type.</summary>
    public static Type? ItemType(Type type) =>
        type.IsSZArray
            ? type.GetElementType()
            : type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GenericTypeArguments[0] : null;

    public static IList MakeList(Type type, IEnumerable<object?> items)
    {
        if (type.IsArray)
        {
            var all = items.ToArray();
            var array = Array.CreateInstanceFromArrayType(type, all.Length);
            // Array.Copy unboxes each item into the array's own type, which a plain cast of
            // object[] cannot do.
            Array.Copy(all, array, all.Length);
            return array;
        }
        var list = (IList)Activator.CreateInstance(type)!;
        foreach (var item in items) list.Add(item);
        return list;
    }

    private static FormatException Unfit(string text, Type type) => new($"\"{text}\" is no {type.Name}");
}
