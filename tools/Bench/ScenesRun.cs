using System.IO.Enumeration;
using Lantern.Game.Tests;

namespace Lantern.Bench;

/// <summary>
/// Opens test scenes in a real window. That is harder than in the game: each has a new stage without a picture, letter or table row,
/// and the making of its sample data counts as part of its frame.
/// </summary>
internal static class ScenesRun
{
    public static bool Measure(string[] patterns)
    {
        GameTest.InWindow = true;
        var watch = new ScreenWatch();
        var types = typeof(TestScene).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(TestScene)) && !type.IsAbstract)
            .Where(type => patterns.Length == 0 || patterns.Any(pattern => FileSystemName.MatchesSimpleExpression(pattern, type.Name)));
        foreach (var type in types.OrderBy(type => type.Name)) watch.Attempt(type.Name, () => Measure(type, watch));
        return watch.Report();
    }

    private static void Measure(Type type, ScreenWatch watch)
    {
        var scene = (TestScene)Activator.CreateInstance(type)!;
        using var stage = scene.Stage;
        watch.Show(stage, () =>
        {
            ScriptSystem.GetInstance();
            GC.Collect();                           // removes the scene before, with all its pictures
            watch.Until(() => Rehearsal.IsOver, rest: 0.2f);
            watch.Watch(type.Name, scene.Begin);
        });
    }
}
