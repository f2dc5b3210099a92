using Lantern.Game.Tests;

namespace Lantern.Bench;

/// <summary>Draws a level while a steady drummer plays it.</summary>
/// <param name="between">The seconds between two pictures.</param>
internal sealed class WatchRun(string folder, float between) : WalkInLevelTest
{
    private float _due;
    private int _pictures;

    /// <param name="folder">Where the pictures go.</param>
    /// <param name="level">Its id, or that and what is to stand on its road: "2001:RoadRing@01".</param>
    /// <param name="between">The seconds between two pictures.</param>
    /// <param name="line">Keys of its line in world/levels.lua that are only tried, as Lua: "minds = '1:Charger'".</param>
    public static bool Draw(string folder, string level, float between, string line)
    {
        Directory.CreateDirectory(folder);
        using var run = new WatchRun(folder, between);
        run.Watch(level.Split(':'), line);
        return true;
    }

    public override void Frame()
    {
        base.Frame();
        if (FightManager.Current is not { isFighting: true } fight || fight.elapsedTime < _due) return;
        _due += between;
        SavePicture(Path.Combine(folder, $"{++_pictures:000}.png"));
    }

    private void Watch(string[] level, string line)
    {
        var id = int.Parse(level[0]);
        var playerLevel = LevelOfPlayer(id / 1000 % 10, id % 1000);
        if (level is [_, var road]) EnterRoad($"""<include template="{road}"/>""", line, id, playerLevel);
        else
        {
            ChangeLine(id, line);
            Enter(id, playerLevel);
        }
        for (var hand = new Random(1); Verdict == null;) Drummer.Steady.PlayBar(this, hand);
        Play(1);
        SavePicture(Path.Combine(folder, "end.png"));
        Console.WriteLine($"{(Verdict == true ? "won" : "lost")} after {Fight.elapsedTime:F0} s");
        Errors.ForEach(Console.WriteLine);
    }

    // A little ahead of the level's foes, as players are.
    private static int LevelOfPlayer(int chapter, int n) => 4 + (int)(1.15f * (8 * (chapter - 1) + n - 1));
}
