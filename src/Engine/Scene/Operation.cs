using System.Collections.Concurrent;
using System.Reflection;

namespace Lantern.Engine;

/// <summary>Marks a method, with no or one argument, that templates, motions, trees and <see cref="Node.Send"/> reach by name.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class OpAttribute : Attribute;

/// <summary>One method marked <see cref="OpAttribute"/>.</summary>
internal sealed class Operation(MethodInfo method)
{
    private static readonly ConcurrentDictionary<Type, ILookup<string, Operation>> OfType = new();

    public string Name => method.Name;

    /// <summary>The type of its argument; null if it takes none.</summary>
    public Type? Takes { get; } = method.GetParameters().FirstOrDefault()?.ParameterType;

    /// <summary>The operation of a name. Of two, <paramref name="withValue"/> chooses the one with an argument.</summary>
    public static Operation? Of(Type type, string name, bool withValue)
    {
        var all = OfType.GetOrAdd(type, Collect);
        if (!all.Contains(name)) return null;
        return all[name].FirstOrDefault(op => op.Takes != null == withValue) ?? all[name].First();
    }

    public static IEnumerable<string> Names(Type type) => OfType.GetOrAdd(type, Collect).Select(group => group.Key);

    /// <summary>Without a fitting value, an operation that takes a node gets <paramref name="node"/>.</summary>
    public void Call(Component target, object? value, Node node)
    {
        object?[] arguments = Takes switch
        {
            null => [],
            _ when Takes.IsInstanceOfType(value) => [value],
            _ when Takes == typeof(Node) => [node],
            _ when value is string text => [Values.Parse(Takes, text)],
            _ when value is IConvertible && Takes.IsPrimitive => [Convert.ChangeType(value, Takes)],
            _ => [Takes == typeof(string) ? value?.ToString() ?? "" : null],
        };
        method.Invoke(target, BindingFlags.DoNotWrapExceptions, null, arguments, null);
    }

    private static ILookup<string, Operation> Collect(Type type)
    {
        const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        var found = new List<Operation>();
        for (var level = type; level != null; level = level.BaseType)
            found.AddRange(level.GetMethods(Own).Where(m => m.IsDefined(typeof(OpAttribute), true)).Select(m => new Operation(m)));
        return found.ToLookup(op => op.Name);
    }
}
