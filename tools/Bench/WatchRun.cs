using Lantern.Game.Tests;

namespace Lantern.Bench;

/// <summary>Plays a single level with what all earlier wins have brought, and saves pictures of it.</summary>
internal sealed class WatchRun : LevelRehearsal
{
    private string _folder = "";
    private float _between, _due;
    private int _pictures;

    /// <param name="folder">Where the pictures go.</param>
    /// <param name="level">Its id.</param>
    /// <param name="between">The seconds between two pictures.</param>
    /// <param name="line">Changes to the level's line in world/levels.lua that are only tried, as Lua: "minds = '1:Charger'".</param>
    public static bool Draw(string folder, int level, float between, string line)
    {
        Directory.CreateDirectory(folder);
        using var run = new WatchRun { _folder = folder, _between = between };
        run.NewRoleInTheWorld();
        run.ComeTo(level);
        new Quartermaster(run).Outfit();
        run.ReturnToTheWorld(_ => WalkInLevelTest.ChangeLine(level, line)); // logs in again to get rid of the windows of opened crates
        var won = run.Try(Drummer.Steady, level).Won;
        run.Errors.ForEach(Console.WriteLine);
        return won;
    }

    public override void Frame()
    {
        base.Frame();
        if (FightManager.Current is not { isFighting: true } fight || fight.elapsedTime < _due) return;
        _due += _between;
        SavePicture(Path.Combine(_folder, $"{++_pictures:000}.png"));
    }

    protected override void Tell(string line) => Console.WriteLine(line);
}
