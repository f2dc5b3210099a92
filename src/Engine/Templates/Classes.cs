using System.Collections.Concurrent;
using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Runtime.Loader;

namespace Lantern.Engine;

/// <summary>Finds the classes that templates name: by the simple name, or with its folder before it ("Units.Attack").</summary>
internal static class Classes
{
    private static readonly ConcurrentDictionary<(string, Type), Type> Found = new();
    private static readonly ConcurrentDictionary<Assembly, Dictionary<string, List<int>>> Names = new();

    /// <summary>Our own assemblies that are loaded for this game; tests load a second game beside it.</summary>
    public static IEnumerable<Assembly> Assemblies =>
        AssemblyLoadContext.GetLoadContext(typeof(Classes).Assembly)!.Assemblies.Where(IsOurs);

    public static bool IsOurs(Assembly assembly) => assembly.FullName!.StartsWith("Lantern.", StringComparison.Ordinal);

    public static Type Find(string name, Type kind, Where where)
    {
        if (Found.TryGetValue((name, kind), out var known)) return known;
        bool Fits(Type type) => type.IsAssignableTo(kind) && (!type.IsAbstract || kind == typeof(object));
        var namesakes = Assemblies.SelectMany(assembly => Named(assembly, name[(name.LastIndexOf('.') + 1)..])).Where(Fits);
        return namesakes.Where(type => type.FullName!.Replace('+', '.').EndsWith($".{name}", StringComparison.Ordinal)).ToList() switch
        {
            [var only] => Found[(name, kind)] = only,
            [] => throw where.Unknown($"there is no {(kind == typeof(TreeTask) ? "task" : "class")}", name,
                Assemblies.SelectMany(assembly => assembly.GetExportedTypes()).Where(Fits).Select(type => type.Name)),
            var several => throw where.Error(
                $"\"{name}\" may be {string.Join(" or ", several.Select(type => type.FullName))}; put its folder before it"),
        };
    }

    private static IEnumerable<Type> Named(Assembly assembly, string name) =>
        Names.GetOrAdd(assembly, ReadNames).GetValueOrDefault(name, []).Select(assembly.ManifestModule.ResolveType)
            .Where(type => type.IsVisible);

    // Reads only the names: loading all classes would hold up the start.
    private static unsafe Dictionary<string, List<int>> ReadNames(Assembly assembly)
    {
        var names = new Dictionary<string, List<int>>();
        if (!assembly.TryGetRawMetadata(out var start, out var length)) return names;
        var reader = new MetadataReader(start, length);
        foreach (var handle in reader.TypeDefinitions)
        {
            var name = reader.GetString(reader.GetTypeDefinition(handle).Name);
            if (!names.TryGetValue(name, out var tokens)) names[name] = tokens = [];
            tokens.Add(MetadataTokens.GetToken(handle));
        }
        return names;
    }
}
