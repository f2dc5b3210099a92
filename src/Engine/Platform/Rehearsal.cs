using System.Reflection;

namespace Lantern.Engine;

/// <summary>
/// Marks a static method without arguments that takes something through its slow first use. It is called once, on another thread,
/// soon after the window shows its first screen, so it must touch neither the stage nor the game's state.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class RehearsedAttribute : Attribute;

/// <summary>
/// Once the first screen is complete, compiles what still lacks code and reads all templates, with their classes and pictures, on spare
/// cores. Otherwise all that would happen in the frame that first needs it, such as the one with the first blow of the first battle.
/// </summary>
internal static class Rehearsal
{
    private static Task? _work;

    private static bool HasSpareCores => Environment.ProcessorCount > 2;

    public static bool IsOver => !HasSpareCores || _work is { IsCompleted: true };

    private static IEnumerable<Type> Types =>
        Classes.Assemblies.SelectMany(assembly => assembly.GetTypes()).Where(type => !type.ContainsGenericParameters);

    public static void Start()
    {
        if (HasSpareCores) _work ??= Task.WhenAll(Beside(() => Classes.Assemblies.ToList().ForEach(Precompiler.Compile)), Beside(Practise));
    }

    private static Task Beside(Action work) => Task.Factory.StartNew(work, TaskCreationOptions.LongRunning);

    private static void Practise()
    {
        const BindingFlags Static = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;
        ReadTemplates();
        foreach (var method in Types.SelectMany(type => type.GetMethods(Static)))
        {
            if (method.IsDefined(typeof(RehearsedAttribute))) method.Invoke(null, null);
        }
    }

    private static void ReadTemplates()
    {
        foreach (var type in Types.Where(type => type.IsAssignableTo(typeof(Component))))
        {
            Component.StepsOf(type);
            Operation.Names(type);
            Builder.Required(type);
        }
        var stage = Stage.ForTrials(Content.Shelf);
        foreach (var id in Content.TemplateIds)
        {
            try
            {
                var root = TemplateFile.Of(id);
                LookUp(root);
                if (root.Name == "panel") Builder.Try(root, stage);         // a page, which has the most to read at once
            }
            catch (Exception error) when (error is TemplateException or IOException)
            {
                // The fault is reported when the game makes the template.
            }
        }

        // Otherwise what the trials leave behind would be collected during a fight, with a long pause.
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
    }

    private static void LookUp(Tag tag)
    {
        if (tag["art"]?.Value.Split('/', 2) is [var pack, { Length: > 0 } name]) Content.FindImage(pack, name);
        if (tag.IsClass) Classes.Find(tag.Name, typeof(Component), tag.Where);
        else tag.Children.ForEach(LookUp);
    }
}
