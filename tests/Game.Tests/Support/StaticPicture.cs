/*
 * Turns the static state of the client into sorted lines of path and text, so that two moments can
 * be compared. The constructor makes the missing singletons, then hands each static field to Note,
 * which writes a simple value down or passes it to Enter; Enter goes through items or fields and
 * calls Note again. _seen ends cycles, so a shared object is written only under the first path
 * that reaches it. The fixed order of types helps to keep that path the same from one picture to
 * the next.
 */
using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Lantern.Game.Tests;

/// <summary>
/// Every value reachable from the client's static fields, with its path, except for what is marked as lasting the whole run.
/// </summary>
public sealed class StaticPicture
{
    private const BindingFlags Own = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly Assembly[] Ours = [typeof(Lifetimes).Assembly];

    private readonly SortedDictionary<string, string> _values = new(StringComparer.Ordinal);
    /// <summary>
    /// Compared by reference, so two equal but separate objects are both entered.
    /// </summary>
    private readonly HashSet<object> _seen = new(ReferenceEqualityComparer.Instance);

    private StaticPicture()
    {
        // The bases bring in closed generic types, each of which has statics of its own. Open
        // generic types are left out because their fields have no values to read.
        var types = Ours.SelectMany(assembly => assembly.GetTypes()).SelectMany(WithBases).Distinct()
            .Where(type => Ours.Contains(type.Assembly) && !type.ContainsGenericParameters && !type.FullName!.Contains('<'))
            .OrderBy(type => type.FullName, StringComparer.Ordinal).ToList();
        foreach (var type in types)
        {
            // A singleton that does not exist yet equals a new one, so it is made here.
            var stores = type.GetProperties(BindingFlags.Static | BindingFlags.Public | BindingFlags.FlattenHierarchy)
                .Where(store => store.PropertyType == type && store.Name is "Instance" or "getInstance");
            // All singletons are made before the first field is read, so whatever making one
            // changes elsewhere is already in the picture. Components are not made here.
            if (!typeof(Component).IsAssignableFrom(type)) foreach (var store in stores) store.GetValue(null);
        }
        foreach (var type in types)
        {
            // Static initialisers run first, so a type that nothing has used yet shows its
            // starting values.
            RuntimeHelpers.RunClassConstructor(type.TypeHandle);
            foreach (var field in type.GetFields(Own | BindingFlags.Static).Where(field => !field.IsLiteral && !Lasts(field)))
                Note($"{NameOf(type)}.{NameOf(field)}", field.GetValue(null));
        }
    }

    public static StaticPicture Take() => new();

    /// <summary>Each value that has changed in a later picture.</summary>
    public IEnumerable<string> DifferencesFrom(StaticPicture later) =>
        from way in _values.Keys.Union(later._values.Keys).Order(StringComparer.Ordinal)
        let before = _values.GetValueOrDefault(way, "-")
        let after = later._values.GetValueOrDefault(way, "-")
        where before != after
        select $"{way}: {before} -> {after}";

    private static bool Lasts(FieldInfo field) => Lifetimes.SpanOf(field)?.Span == One.Run;

    private void Note(string way, object? value)
    {
        switch (value)
        {
            // Null leaves no entry, so a field that goes from null to 3 is reported as "- -> 3".
            case null:
                return;
            case Delegate calls:
                // Sorted by name, so the order of subscription makes no difference. The targets of
                // the calls are not entered.
                _values[way] = string.Join(' ', calls.GetInvocationList().Select(call => call.Method.Name).Order());
                return;
            case Node node:
                if (node.Alive()) _values[way] = "node " + node.Name;
                return;
            // A view, or a part whose node goes with its scene, is noted by its type alone. Other
            // parts fall through the switch and have their fields read.
            case Component part when part is UIBaseView || !Survives(part):
                if (part.Alive()) _values[way] = "part " + part.GetType().Name;
                return;
        }
        var type = value.GetType();
        // Value types bypass _seen, since each boxed copy is a new object and would never be found
        // there.
        if (type.IsPrimitive || type.IsEnum || value is string or DateTime or TimeSpan or Type) _values[way] = $"{value}".Split('\n')[0];
        else if (type.IsValueType || _seen.Add(value)) Enter(way, value, type);
    }

    private void Enter(string way, object value, Type type)
    {
        // The last type argument is the value type of a dictionary or the item type of a list;
        // IsRow looks further inward, so a dictionary of lists of rows is skipped too.
        if (value is IEnumerable && type.IsGenericType && IsRow(type.GetGenericArguments()[^1])) return;

        if (value is IDictionary table)
        {
            foreach (DictionaryEntry entry in table) Note($"{way}[{entry.Key}]", entry.Value);
        }
        else if (value is IEnumerable list)
        {
            var place = 0;
            // Only items that are kept are counted: if the second of three handlers is gone, the
            // others stand at [0] and [1]. A null item is written as "null" so that it still holds
            // its place.
            foreach (var item in list)
                if (!IsGone(item)) Note($"{way}[{place++}]", item is (Delegate handler, _) ? handler : item ?? "null");
        }
        else if (Ours.Contains(type.Assembly) || type.IsValueType)
        {
            // Covers inherited private fields too, which reflection doesn't list on the derived
            // type. What Component itself declares is left out.
            foreach (var field in WithBases(type).Where(level => level != typeof(Component))
                .SelectMany(level => level.GetFields(Own | BindingFlags.Instance)))
                if (!Lasts(field)) Note($"{way}.{NameOf(field)}", field.GetValue(value));
        }
    }

    // Rows of tables are the same for everybody.
    private static bool IsRow(Type type) =>
        type.IsGenericType ? IsRow(type.GetGenericArguments()[^1])
            : type.Namespace?.StartsWith("Lantern.Game.Config", StringComparison.Ordinal) == true;

    // The event bus forgets the handlers of a screen that is gone when it next looks at them. Those of a test are no concern of the game.
    private static bool IsGone(object? value) =>
        value is (Delegate handler, var owner)
            && (owner is Component { Finished: true } || !Ours.Contains(handler.Method.DeclaringType!.Assembly));

    /// <summary>
    /// One surviving node anywhere above is enough. A part that is no longer alive counts as not
    /// surviving.
    /// </summary>
    private static bool Survives(Component part)
    {
        for (var node = part.Alive() ? part.Node : null; node != null; node = node.Parent)
            if (node.Survives) return true;
        return false;
    }

    private static string NameOf(Type type) => type.IsGenericType
        ? $"{type.Name}<{string.Join(',', type.GetGenericArguments().Select(NameOf))}>" : type.DeclaringType == null ? type.Name
        : NameOf(type.DeclaringType) + "+" + type.Name;

    /// <summary>
    /// The field behind an automatic property Count is named "&lt;Count&gt;k__BackingField"; the
    /// path shows just "Count".
    /// </summary>
    private static string NameOf(FieldInfo field) => field.Name.StartsWith('<') ? field.Name[1..field.Name.IndexOf('>')] : field.Name;

    private static IEnumerable<Type> WithBases(Type type) => type.BaseType == null ? [type] : WithBases(type.BaseType).Prepend(type);
}
