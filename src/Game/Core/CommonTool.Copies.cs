/*
 * Copies data objects at two depths and fills them from decoded tables, all by reflection. Clone
 * runs the constructor and copies public properties, so both objects share their lists;
 * cloneOfObject goes through DeepCopy, which copies fields without running a constructor.
 * setPropertyByDic writes into an existing object.
 */
using System.Collections;
using System.Globalization;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Lantern.Game.Core;

// Copying and filling plain data objects.
public static partial class CommonTool
{
    /// <summary>
    /// DeclaredOnly suits DeepCopy's walk up the base types: each level yields its own fields,
    /// including private ones that a derived type would not list.
    /// </summary>
    private const BindingFlags OwnFields = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    public static bool hasAttribute(Type type, string name) => type.GetProperty(name) != null;

    /// <summary>
    /// Comparing names copes with overloads, where GetMethod(name) could throw for an ambiguous
    /// match.
    /// </summary>
    public static bool hasMethod(Type type, string name) => Array.Exists(type.GetMethods(), method => method.Name == name);

    /// <summary>A new object of the sample's own type with the same public properties; a shallow copy.</summary>
    public static T Clone<T>(T sampleObject) where T : class
    {
        var type = sampleObject.GetType();
        // Throws if the runtime type has no public parameterless constructor.
        var copy = (T)Activator.CreateInstance(type)!;
        foreach (var property in type.GetProperties())
            if (property is { CanRead: true, CanWrite: true }) property.SetValue(copy, property.GetValue(sampleObject));
        return copy;
    }

    /// <summary>
    /// The list is new but its elements are shared; null gives an empty list.
    /// </summary>
    public static List<object> CloneParamValue(List<object>? oldObjs) => [.. oldObjs ?? []];

    /// <summary>A deep copy of plain data.</summary>
    [return: System.Diagnostics.CodeAnalysis.NotNullIfNotNull(nameof(obj))]
    public static object? cloneOfObject(object? obj) => DeepCopy(obj, new Dictionary<object, object>(ReferenceEqualityComparer.Instance));

    [return: System.Diagnostics.CodeAnalysis.NotNullIfNotNull(nameof(obj))]
    public static T? cloneOfComponent<T>(object? obj) where T : class => (T?)cloneOfObject(obj);

    public static T cloneOfMono<T>(ICloneable obj) => (T)obj.Clone();

    /// <summary>Fills the properties named by a decoded server table; the keys of nested tables land on the same object.</summary>
    public static void setPropertyByDic(IDictionary Dic, object node)
    {
        foreach (DictionaryEntry entry in Dic)
        {
            if (entry.Value is IDictionary inner)
            {
                setPropertyByDic(inner, node);
            }
            else if (node.GetType().GetProperty($"{entry.Key}") is { CanWrite: true } property)
            {
                var type = property.PropertyType;
                var converts = type == typeof(int) || type == typeof(float) || type == typeof(bool);
                // Empty text would make the conversion to int throw, so it counts as 0; empty text
                // for a float or bool still throws.
                var value = entry.Value is "" && type == typeof(int) ? 0 : entry.Value;
                // Unlike CommonFunction.ReSolveValue, a failed conversion throws here. Other
                // property types receive the value unconverted, so it must already fit.
                property.SetValue(node, converts ? Convert.ChangeType(value, type, CultureInfo.InvariantCulture) : value);
            }
        }
    }

    private static object? DeepCopy(object? source, Dictionary<object, object> copies)
    {
        // These are returned as they are, so a copy still points to the same nodes, components and
        // delegates.
        if (source is null or string or Enum or Delegate or Type or Node or Component || source.GetType().IsPrimitive) return source;
        // Copies are found by reference, so an object reached twice is copied once and cycles end.
        if (copies.TryGetValue(source, out var known)) return known;
        if (source is Array array)
        {
            // The clone is registered before its elements are visited, so an array that contains
            // itself resolves. Arrays of several dimensions keep their original elements.
            var elements = (Array)(copies[source] = array.Clone());
            for (var i = 0; array.Rank == 1 && i < array.Length; i++) elements.SetValue(DeepCopy(array.GetValue(i), copies), i);
            return elements;
        }
        // Registered while still blank, so fields that lead back to the source find this copy.
        var copy = copies[source] = RuntimeHelpers.GetUninitializedObject(source.GetType());
        for (var type = source.GetType(); type != null; type = type.BaseType)
            foreach (var field in type.GetFields(OwnFields)) field.SetValue(copy, DeepCopy(field.GetValue(source), copies));
        return copy;
    }
}
