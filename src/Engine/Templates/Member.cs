using System.Collections.Concurrent;
using System.Reflection;

namespace Lantern.Engine;

/// <summary>Marks a field that the template fills with one of its nodes, or a component on it: <c>bind="m_Label"</c>.</summary>
/// <remarks>A field that is neither nullable nor a list must be filled.</remarks>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class BoundAttribute : Attribute;

/// <summary>Marks a property of an engine component that reads what is in force, so that a copy must not be given it.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
internal sealed class NotCopiedAttribute : Attribute;

/// <summary>A field or property that templates can fill.</summary>
internal sealed class Member
{
    private static readonly ConcurrentDictionary<Type, Member[]> OfType = new();
    private static readonly ConcurrentDictionary<(Type, string), Member?> Found = new();

    private readonly MemberInfo _info;
    private bool? _nullable;

    private Member(MemberInfo info)
    {
        _info = info;
        Type = info is FieldInfo field ? field.FieldType : ((PropertyInfo)info).PropertyType;
        Bound = info.IsDefined(typeof(BoundAttribute));
        NotCopied = info.IsDefined(typeof(NotCopiedAttribute));
        Settable = info is FieldInfo { IsInitOnly: false } or PropertyInfo { SetMethod.IsPublic: true }
            || (Bound && info is PropertyInfo { CanWrite: true });
        Item = Values.ItemType(Type);
    }

    public string Name => _info.Name;
    public Type Type { get; }

    /// <summary>The type of the entries, if it is a list or an array.</summary>
    public Type? Item { get; }

    public bool Bound { get; }
    public bool NotCopied { get; }
    public bool Settable { get; }
    public bool IsField => _info is FieldInfo;
    public bool OfEngine => _info.DeclaringType!.Assembly == typeof(Member).Assembly;

    public bool Nullable => _nullable ??= new NullabilityInfoContext() is var context &&
        (_info is FieldInfo known ? context.Create(known) : context.Create((PropertyInfo)_info)).ReadState != NullabilityState.NotNull;

    /// <summary>The public and the bound members of a type, those of its base first.</summary>
    public static Member[] All(Type type) => OfType.GetOrAdd(type, Collect);

    /// <summary>By its exact name, or else with a capital first letter.</summary>
    public static Member? Find(Type type, string name) => Found.GetOrAdd((type, name), static wanted =>
    {
        var (all, name) = (All(wanted.Item1), wanted.Item2);
        var large = char.ToUpperInvariant(name[0]) + name[1..];
        return Array.FindLast(all, member => member.Name == name) ?? Array.FindLast(all, member => member.Name == large);
    });

    public object? Get(object owner) =>
        _info is FieldInfo field
            ? field.GetValue(owner)
            : ((PropertyInfo)_info).GetValue(owner, BindingFlags.DoNotWrapExceptions, null, null, null);

    /// <summary>A list that cannot be replaced is filled anew.</summary>
    public void Set(object owner, object? value)
    {
        if (!Settable && Get(owner) is System.Collections.IList list)
        {
            list.Clear();
            foreach (var item in (System.Collections.IEnumerable)value!) list.Add(item);
        }
        else if (_info is FieldInfo field) field.SetValue(owner, value);
        else ((PropertyInfo)_info).SetValue(owner, value, BindingFlags.DoNotWrapExceptions, null, null, null);
    }

    private static Member[] Collect(Type type)
    {
        const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        var own = type.GetMembers(Own).Where(info =>
            info is FieldInfo { IsPublic: true }
            || (info is PropertyInfo { GetMethod.IsPublic: true } property && property.GetIndexParameters().Length == 0)
            || info.IsDefined(typeof(BoundAttribute)));
        return [.. type.BaseType == null ? [] : All(type.BaseType), .. own.Select(info => new Member(info))];
    }
}
