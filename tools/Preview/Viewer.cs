/*
 * Open builds a scene for both ways out: the TestScene that the first name gives, or an empty
 * scene that Exhibition fills. Write plays it, does the taps, saves the picture and reports what
 * was logged. Show runs a window that follows saved files.
 */
using Lantern.Engine;
using Lantern.Game.Tests;
using Lantern.Game.Ui;

namespace Lantern.Preview;

/// <summary>Sets a stage as the options ask, and writes its picture or shows it in a window.</summary>
internal static class Viewer
{
    private sealed class EmptyScene : GameTest;

    /// <summary>Answers the exit code: 1 if errors were logged. The picture is written all the same.</summary>
    public static int Write(Options options)
    {
        var scene = Open(options);
        scene.Play(options.At ?? 1);
        foreach (var name in options.Taps)
        {
            // Each node is looked up only when its turn comes, so a tap may name one that an
            // earlier tap brought up.
            scene.Stage.Tap(Node.Named(name) ?? throw new PreviewException($"No active node is called \"{name}\"."));
            scene.Play(0.5f);
        }
        SafeFile.Write(options.File, scene.Stage.Picture(options.Scale).Encode(Path.GetExtension(options.File)));
        foreach (var line in scene.Logged.Where(line => Log.LevelOf(line) != Log.Plain).Distinct())
        {
            Console.Error.WriteLine(string.Join('\n', line.Split('\n').Take(4)));
        }
        Console.WriteLine(options.File);
        return scene.Errors.Count == 0 ? 0 : 1;
    }

    public static int Show(Options options)
    {
        var scene = Open(options);
        if (scene is TestScene) UIManager.Instance.FollowSavedTemplates();
        else Content.Changed.Add(ArrangeAnew);
        Content.Watch();
        new Window(scene.Stage, $"{string.Join(' ', options.Names)} – preview").Run();
        scene.Stage.Dispose();
        return 0;

        void ArrangeAnew(string saved)
        {
            // The old sheet has to go first, or the new one would be built beside it.
            foreach (var top in scene.Stage.Root.Children) top.DestroyNow();
            Exhibition.Arrange(options);
        }
    }

    private static GameTest Open(Options options)
    {
        // Only the first name can choose a test scene; further names are then left unused.
        var type = typeof(TestScene).Assembly.GetTypes()
            .FirstOrDefault(type => type.Name == options.Names[0] && type.IsSubclassOf(typeof(TestScene)) && !type.IsAbstract);
        var scene = type == null ? new EmptyScene() : (GameTest)Activator.CreateInstance(type)!;
        scene.Stage.Strict = false;
        Content.English = options.English;
        if (scene is TestScene test) test.Begin();
        else Exhibition.Arrange(options);
        // Begin may have changed the language, so the option is applied again. It can only switch
        // English on: a scene that chose English itself keeps it without --en.
        Content.English |= options.English;
        return scene;
    }
}
