using Lantern.Game.Tests;

namespace Lantern.Bench;

/// <summary>
/// Writes down the sound of levels that a steady player wins: once all but the warning of great blows, and once more that alone.
/// </summary>
internal sealed class WarningRun : LevelRehearsal
{
    private static readonly (string Name, Func<Clip, bool> Hears)[] Parts =
        [("warning", clip => clip.Name == "warning"), ("rest", clip => clip.Name != "warning")];

    private WarningRun() { }

    public static bool Record(string folder, IEnumerable<string> levels)
    {
        Directory.CreateDirectory(folder);
        foreach (var level in levels.Select(int.Parse))
        {
            foreach (var (name, hears) in Parts)
            {
                using var run = new WarningRun();
                run.NewRoleInTheWorld();
                run.ComeTo(level);
                using var sound = File.Create(Path.Combine(folder, $"{level}-{name}.raw"));
                Recording? recording = null;
                run.FightOut(Drummer.Steady, level, level, eachBar: () => recording ??= new Recording(sound) { Hears = hears });
                Console.WriteLine($"{recording!.Length:F0} s of {level}, {name}");
                recording.Dispose();
            }
        }
        return true;
    }

    protected override void Tell(string line) => Console.WriteLine(line);
}
