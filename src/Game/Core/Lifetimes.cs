using System.Collections;
using System.Reflection;

namespace Lantern.Game.Core;

/// <summary>The lifetimes, from the shortest to the longest. The end of a login also ends its fight.</summary>
public enum One { Fight, Login, Run }

/// <summary>
/// How long a value lasts that outlives screens and stages: one fight, one login or one run of the program. On a static field, on a field
/// of a <see cref="Singleton{T}"/> or a module, or on a class for all its fields but those that say otherwise.
/// </summary>
/// <param name="why">The reason, for a value that lasts the whole run although it changes after the first login page.</param>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Field)]
public sealed class LastsAttribute(One span, string why = "") : Attribute
{
    public One Span => span;
    public string Why => why;
}

/// <summary>Sets all that lasts one fight or one login back to how it began, when that ends. So no class clears its own.</summary>
public static class Lifetimes
{
    private const BindingFlags Own = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly Lazy<FieldInfo[]> Statics = new(() => [.. typeof(Lifetimes).Assembly.GetTypes()
        .Where(type => !type.ContainsGenericParameters).SelectMany(type => FieldsOf(type, BindingFlags.Static))]);

    [Lasts(One.Run, "this list itself")] private static readonly List<Holder> Holders = [];

    /// <summary>Notes the initial values of the static fields. Called once, before the first login page.</summary>
    public static void Begin() => Holders.Add(new Holder(Statics.Value));

    /// <summary>Notes the initial state of an object that lasts as long as the program.</summary>
    /// <param name="anew">Makes another one like it; without that, its marked collections must begin empty.</param>
    public static T Follow<T>(T owner, Func<T>? anew = null) where T : class
    {
        var fields = new List<FieldInfo>();
        for (var type = owner.GetType(); type?.Assembly == typeof(Lifetimes).Assembly; type = type.BaseType)
            fields.AddRange(FieldsOf(type, BindingFlags.Instance));
        if (fields.Count > 0 || owner is IRevert) Holders.Add(new Holder(fields, owner, anew));
        return owner;
    }

    public static void End(One span)
    {
        Sounds.Fight.Stop();
        Sounds.Story.Stop();
        foreach (var holder in Holders.ToArray())
        {
            if (span == One.Login && holder.Owner is IRevert store) store.Revert();
            else holder.End(span);
        }
    }

    /// <summary>Ends a span for one object alone.</summary>
    public static void Renew(object owner, One span) => Holders.Find(holder => holder.Owner == owner)?.End(span);

    /// <summary>The lifetime given on a field, or else on its class.</summary>
    public static LastsAttribute? SpanOf(FieldInfo field) =>
        field.GetCustomAttribute<LastsAttribute>() ?? field.DeclaringType!.GetCustomAttribute<LastsAttribute>(false);

    private static IEnumerable<FieldInfo> FieldsOf(Type type, BindingFlags kind) =>
        type.GetFields(Own | kind).Where(field => !field.IsLiteral && SpanOf(field) is { Span: < One.Run } && !IsTable(field));

    // A class's own table, which is filled from the start and never replaced, holds nothing of the player's.
    private static bool IsTable(FieldInfo field) =>
        field is { IsStatic: true, IsInitOnly: true } && !(field.GetValue(null) is IEnumerable list && !list.GetEnumerator().MoveNext());

    /// <summary>An object with fields that end before it does, or a class with such statics.</summary>
    private sealed class Holder(IEnumerable<FieldInfo> fields, object? owner = null, Func<object>? anew = null)
    {
        private readonly (One Span, FieldInfo Field, object? First)[] _fields =
            [.. fields.Select(field => (SpanOf(field)!.Span, field, anew == null ? field.GetValue(owner) : null))];

        public object? Owner => owner;

        public void End(One span)
        {
            object? other = null;
            foreach (var (lasts, field, first) in _fields)
            {
                if (lasts > span) continue;
                if (anew != null) field.SetValue(owner, field.GetValue(other ??= anew()));
                else Renew(field, first);
            }
        }

        private void Renew(FieldInfo field, object? first)
        {
            if (first is IEnumerable and not string) first.GetType().GetMethod("Clear", [])?.Invoke(first, null);
            if (owner == null && field.IsInitOnly) return;
            field.SetValue(owner, IsRecord(first) ? Activator.CreateInstance(first!.GetType()) : first);
        }

        // A plain object of the game's own classes, which a new one can replace.
        private static bool IsRecord(object? value) =>
            value is not (null or Component or Node or Delegate or IEnumerable or IRevert) && value.GetType() is { IsClass: true } type
            && type.Assembly == typeof(Lifetimes).Assembly && type.GetConstructor([]) != null;
    }
}
