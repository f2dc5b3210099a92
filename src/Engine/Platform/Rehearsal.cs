using System.Reflection;
using System.Runtime.CompilerServices;

namespace Lantern.Engine;

/// <summary>
/// While the first screens show, compiles all of the game's code and reads all templates, with their classes and pictures,
/// on a spare core. All that would else happen inside the frame that first needs them: the first blow of the first battle.
/// </summary>
internal static class Rehearsal
{
    private const BindingFlags Own =
        BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    public static void Start()
    {
        if (Environment.ProcessorCount > 2) new Thread(Run) { IsBackground = true, Name = "Rehearsal" }.Start();
    }

    private static void Run()
    {
        var types = Classes.Assemblies.SelectMany(assembly => assembly.GetTypes()).Where(type => !type.ContainsGenericParameters);
        foreach (var type in types)
        {
            foreach (var method in type.GetMethods(Own).Concat<MethodBase>(type.GetConstructors(Own & ~BindingFlags.Static)))
                if (!method.ContainsGenericParameters && method.GetMethodBody() != null) RuntimeHelpers.PrepareMethod(method.MethodHandle);
        }
        foreach (var member in types.Where(type => type.IsAssignableTo(typeof(Component))).SelectMany(Member.All))
        {
            if (member.Bound) _ = member.Nullable;
        }
        foreach (var id in Content.TemplateIds)
        {
            try
            {
                FindPictures(TemplateFile.Of(id));
            }
            catch (Exception error) when (error is TemplateException or IOException)
            {
                // Whoever makes the template will hear of its fault.
            }
        }
    }

    private static void FindPictures(Tag tag)
    {
        if (tag["art"]?.Value.Split('/', 2) is [var pack, { Length: > 0 } name]) Content.FindImage(pack, name);
        tag.Children.ForEach(FindPictures);
    }
}
