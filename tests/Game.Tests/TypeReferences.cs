/*
 * Finds what a type depends on, through reflection and by reading the instructions of its methods.
 * Of takes the type with its nested types, lets Named list what they mention, splits compound
 * types with Parts and folds nested ones into their outermost type. MembersUsedBy stops earlier
 * and returns the members as the code names them, repeats included. Both rest on InCode, which
 * steps through the bytes of a method and resolves each token.
 */
using System.Reflection;
using System.Reflection.Emit;

namespace Lantern.Game.Tests;

/// <summary>Which types a type names: in its signatures and attributes, and in the code of its methods. Constants leave no trace.</summary>
internal static class TypeReferences
{
    /// <summary>
    /// DeclaredOnly keeps inherited members out; they count for the base type that declares them.
    /// </summary>
    private const BindingFlags Own =
        BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static | BindingFlags.DeclaredOnly;

    /// <summary>
    /// Value is a signed 16-bit number and negative for two-byte codes; the mask turns it into the
    /// key that InCode builds, such as 0xFE01 for ceq.
    /// </summary>
    private static readonly Dictionary<int, OpCode> Codes = typeof(OpCodes).GetFields()
        .Select(field => (OpCode)field.GetValue(null)!).ToDictionary(code => code.Value & 0xFFFF);

    /// <summary>The outermost types that this one and those within it name, each once.</summary>
    public static IEnumerable<Type> Of(Type type) => Within(type).SelectMany(Named).SelectMany(Parts).Select(Outermost).Distinct();

    /// <summary>The methods, fields and types that the code of this type, and of those within it, uses.</summary>
    public static IEnumerable<MemberInfo> MembersUsedBy(Type type) => Within(type).SelectMany(Methods).SelectMany(InCode);

    public static Type Outermost(Type type) => type.DeclaringType == null ? type : Outermost(type.DeclaringType);

    /// <summary>
    /// Nested types matter because C# keeps capturing lambdas and the bodies of iterators and async
    /// methods in them.
    /// </summary>
    private static IEnumerable<Type> Within(Type type) => type.GetNestedTypes(Own).SelectMany(Within).Prepend(type);

    /// <summary>
    /// May hold nulls, such as the base of an interface, and repeats; Parts drops the nulls and Of
    /// the repeats. Only attributes on the type itself are read, not those on its members.
    /// </summary>
    private static IEnumerable<Type?> Named(Type type)
    {
        var methods = Methods(type).ToList();
        return [type.BaseType, .. type.GetInterfaces(), .. type.GetFields(Own).Select(field => field.FieldType),
            .. type.CustomAttributes.Select(mark => mark.AttributeType),
            .. methods.SelectMany(method => method.GetParameters()).Select(parameter => parameter.ParameterType),
            .. methods.OfType<MethodInfo>().Select(method => method.ReturnType),
            .. methods.SelectMany(method => method.GetMethodBody()?.LocalVariables ?? []).Select(local => local.LocalType),
            .. methods.SelectMany(InCode).SelectMany(TypesOf)];
    }

    private static IEnumerable<MethodBase> Methods(Type type) => type.GetMethods(Own).Concat<MethodBase>(type.GetConstructors(Own));

    /// <summary>
    /// A call of Get&lt;Role&gt;() names Role as well as the type that declares Get. A token for a
    /// type stands for that type, any other member for its declaring type.
    /// </summary>
    private static IEnumerable<Type?> TypesOf(MemberInfo member) =>
        member is MethodInfo { IsGenericMethod: true } generic
            ? generic.GetGenericArguments().Prepend(generic.DeclaringType) : [member as Type ?? member.DeclaringType];

    private static IEnumerable<MemberInfo> InCode(MethodBase method)
    {
        // Abstract and extern methods have no body to read.
        if (method.GetMethodBody()?.GetILAsByteArray() is not { } code) yield break;
        for (var at = 0; at < code.Length;)
        {
            // 0xFE announces a code of two bytes; Size then moves past one byte or both.
            var operation = code[at] == 0xFE ? Codes[0xFE00 | code[at + 1]] : Codes[code[at]];
            at += operation.Size;
            if (operation.OperandType is OperandType.InlineMethod or OperandType.InlineField or OperandType.InlineType
                or OperandType.InlineTok)
            {
                // The token alone can't be resolved where the code mentions type parameters, so
                // those of the type and of the method go along. A constructor has none of its own.
                yield return method.Module.ResolveMember(BitConverter.ToInt32(code, at),
                    method.DeclaringType!.GetGenericArguments(), method.IsGenericMethod ? method.GetGenericArguments() : null)!;
            }
            // The length of each operand must be exact, or the next byte read as a code would be
            // part of an operand. A switch holds a count and then one target for each case: 3
            // cases take 4 + 12 = 16 bytes.
            at += operation.OperandType switch
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
                OperandType.InlineVar => 2,
                OperandType.InlineI8 or OperandType.InlineR => 8,
                OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(code, at),
                _ => 4,
            };
        }
    }

    // Of List<Role[]>: the list and the role.
    private static IEnumerable<Type> Parts(Type? type) =>
        type == null || type.IsGenericParameter ? []
        : type.HasElementType ? Parts(type.GetElementType())
        : type.IsConstructedGenericType ? type.GetGenericArguments().SelectMany(Parts).Prepend(type.GetGenericTypeDefinition())
        : [type];
}
