using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Runtime.CompilerServices;

namespace Lantern.Engine;

/// <summary>
/// The published game comes compiled, except for some generic code of the runtime's library: lists, dictionaries and queries of numbers,
/// pairs or records. This compiles what the game uses of it, which would otherwise be done in the frame that first needs it.
/// </summary>
internal static class Precompiler
{
    public static unsafe void Compile(Assembly assembly)
    {
        if (!assembly.TryGetRawMetadata(out var start, out var length)) return;
        var names = new MetadataReader(start, length);
        for (var row = 1; row <= names.GetTableRowCount(TableIndex.MethodSpec); row++)
            Compile(assembly.ManifestModule, MetadataTokens.MethodSpecificationHandle(row));
        foreach (var handle in names.MemberReferences)
        {
            var member = names.GetMemberReference(handle);
            if (member.Parent.Kind == HandleKind.TypeSpecification && member.GetKind() == MemberReferenceKind.Method)
                Compile(assembly.ManifestModule, handle);
        }
    }

    private static void Compile(Module module, EntityHandle handle)
    {
        try
        {
            if (module.ResolveMethod(MetadataTokens.GetToken(handle)) is not { ContainsGenericParameters: false } method) return;
            Type[] arguments =
                [.. method.DeclaringType!.GenericTypeArguments, .. method.IsGenericMethod ? method.GetGenericArguments() : []];
            if (method.IsAbstract || !arguments.Any(argument => argument.IsValueType)) return;
            if (method.IsVirtual) method.MethodHandle.GetFunctionPointer();     // otherwise PrepareMethod skips it
            RuntimeHelpers.PrepareMethod(method.MethodHandle, [.. arguments.Select(argument => argument.TypeHandle)]);
        }
        catch (Exception error) when (error is ArgumentException or BadImageFormatException or TypeLoadException or NotSupportedException)
        {
            // The method belongs to generic code of our own, or cannot be prepared: it is compiled at its first call.
        }
    }
}
