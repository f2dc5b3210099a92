using System.Reflection;
using System.Runtime.CompilerServices;

namespace Lantern.Game.Tests;

/// <summary>
/// The game keeps much in static fields. This remembers all of it, and all that it leads to, as it is before the first test,
/// and writes it back before each further one; so no class needs code that only tests call.
/// </summary>
public static class StaticState
{
    private const BindingFlags Own = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly Assembly GameAssembly = typeof(DispatchMethod).Assembly;
    private static readonly List<(FieldInfo Field, object? Owner, object? Value)> Fields = [];
    private static readonly List<(Array Array, Array Content)> Arrays = [];
    private static readonly HashSet<object> Seen = new(ReferenceEqualityComparer.Instance);

    public static void Reset()
    {
        if (Fields.Count == 0) RememberAll();
        foreach (var (field, owner, value) in Fields) field.SetValue(owner, value);
        foreach (var (array, content) in Arrays) Array.Copy(content, array, content.Length);
    }

    private static void RememberAll()
    {
        // Each Singleton<T> has statics of its own; it is found as the base of its T.
        var types = GameAssembly.GetTypes().SelectMany(WithBases).Distinct()
            .Where(type => type.Assembly == GameAssembly && !type.ContainsGenericParameters && !type.FullName!.Contains('<')).ToList();
        foreach (var type in types) RuntimeHelpers.RunClassConstructor(type.TypeHandle);
        foreach (var field in types.SelectMany(type => type.GetFields(Own | BindingFlags.Static)).Where(field => !field.IsLiteral))
            Remember(field, null);
    }

    private static void Remember(FieldInfo field, object? owner)
    {
        var value = field.GetValue(owner);
        if (!(field.IsStatic && field.IsInitOnly)) Fields.Add((field, owner, value));
        Enter(value);
    }

    private static void Enter(object? value)
    {
        if (value == null || !IsState(value.GetType()) || !Seen.Add(value)) return;
        if (value is Array array)
        {
            Arrays.Add((array, (Array)array.Clone()));
            if (array.GetType().GetElementType()!.IsPrimitive) return;
            foreach (var item in array) Enter(item);
            return;
        }
        foreach (var field in WithBases(value.GetType()).SelectMany(type => type.GetFields(Own | BindingFlags.Instance)))
            Remember(field, value);
    }

    // Our own objects and the collections that hold them; not locks, patterns or reflection.
    private static bool IsState(Type type) =>
        type.IsArray
        || type.Namespace is "System.Collections.Generic" or "System.Collections" or "System.Collections.Concurrent"
        || (type.Assembly == GameAssembly && !type.IsEnum && !type.FullName!.Contains("RegexGenerator")
            && !typeof(Delegate).IsAssignableFrom(type))
        || (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(Calls<>));

    private static IEnumerable<Type> WithBases(Type type) => type.BaseType == null ? [type] : WithBases(type.BaseType).Prepend(type);
}
