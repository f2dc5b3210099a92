using Lantern.Game.Tests;

namespace Lantern.Bench;

/// <summary>Plays single levels with what all earlier wins have brought: saves pictures of one, or prints how several went.</summary>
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
        return run.Play(Drummer.Steady, level, line);
    }

    /// <param name="drummer">"steady", "average", "poor" or "silent".</param>
    /// <param name="levels">Their ids.</param>
    public static bool Tell(string drummer, IEnumerable<string> levels)
    {
        var player = drummer switch
        {
            "average" => Drummer.Average,
            "poor" => Drummer.Poor,
            "silent" => Drummer.Silent,
            _ => Drummer.Steady,
        };
        return levels.Count(level =>
        {
            using var run = new WatchRun();
            return !run.Play(player, int.Parse(level));
        }) == 0;
    }

    public override void Frame()
    {
        base.Frame();
        if (_between == 0 || FightManager.Current is not { isFighting: true } fight || fight.elapsedTime < _due) return;
        _due += _between;
        SavePicture(Path.Combine(_folder, $"{++_pictures:000}.png"));
    }

    protected override void Tell(string line) => Console.WriteLine(line);

    private bool Play(Drummer drummer, int level, string line = "")
    {
        NewRoleInTheWorld();
        ComeTo(level);
        new Quartermaster(this).Outfit();
        ReturnToTheWorld(_ => WalkInLevelTest.ChangeLine(level, line)); // logs in again to get rid of the windows of opened crates
        var won = Try(drummer, level).Won;
        Errors.ForEach(Console.WriteLine);
        return won;
    }
}
