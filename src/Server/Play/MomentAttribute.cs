using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace Lantern.Server;

/// <summary>
/// Marks saved Unix seconds, past or planned: a number, or a dictionary of them. If the machine's clock was ahead when they were saved,
/// they are moved back once it is right, so nobody waits for a date that was never real. Numbers of days and weeks need no mark: only test
/// them for equality.
/// </summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class MomentAttribute : Attribute;

/// <summary>Moves back the moments of a state that was saved while the clock was ahead.</summary>
internal static class FalseClock
{
    private static readonly ConcurrentDictionary<Type, Field[]> Known = new();

    public static void Correct(object state, long savedAt, long now)
    {
        foreach (var (property, isMoment) in FieldsOf(state.GetType()))
        {
            var value = property.GetValue(state);
            if (value == null) continue;
            if (!isMoment) Enter(value, savedAt, now);
            else if (value is IDictionary table)
                foreach (var key in table.Keys.Cast<object>().ToList()) table[key] = Back((long)table[key]!, savedAt, now);
            else property.SetValue(state, Back((long)value, savedAt, now));
        }
    }

    private static long Back(long moment, long savedAt, long now) => moment > now ? Math.Max(moment - (savedAt - now), 0) : moment;

    private static void Enter(object value, long savedAt, long now)
    {
        if (value is IDictionary table) value = table.Values;
        if (value is not IEnumerable list) Correct(value, savedAt, now);
        else
            foreach (var item in list)
                if (item != null) Correct(item, savedAt, now);
    }

    // Only the properties that are moments, or that hold something with moments.
    private static Field[] FieldsOf(Type type) => Known.GetOrAdd(type, _ =>
    [
        .. type.GetProperties(BindingFlags.Public | BindingFlags.Instance)
            .Where(property => property.CanWrite && property.GetIndexParameters().Length == 0)
            .Select(property => new Field(property, property.IsDefined(typeof(MomentAttribute))))
            .Where(field => field.IsMoment
                || HeldTypes(field.Property.PropertyType).Any(held => held != type && FieldsOf(held).Length > 0)),
    ]);

    private static IEnumerable<Type> HeldTypes(Type type) =>
        type.IsGenericType ? type.GetGenericArguments().SelectMany(HeldTypes)
        : type.IsArray ? HeldTypes(type.GetElementType()!)
        : type is { IsClass: true } && type.Assembly == typeof(FalseClock).Assembly ? [type]
        : [];

    private sealed record Field(PropertyInfo Property, bool IsMoment);
}
