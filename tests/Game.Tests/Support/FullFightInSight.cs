namespace Lantern.Game.Tests;

/// <summary>A full fight, drummed with care, that <see cref="Sight"/> watches. Nobody falls, so it stays full.</summary>
public class FullFightInSight : LevelRehearsal
{
    /// <summary>A unit with less life left gets all of it back, so that the fight shows every state of its units.</summary>
    private const float Least = 0.25f;

    public SightWatch Sight { get; } = new();

    /// <param name="level">Its id.</param>
    /// <param name="speed">1 to 3.</param>
    /// <param name="seconds">Real ones.</param>
    public void Watch(int level, int speed, float seconds)
    {
        NewRoleInTheWorld();
        ComeTo(level);
        var quartermaster = new Quartermaster(this);
        var row = ConfigManager.Instance.getLevelByDBNode(level)!;
        quartermaster.GrowFor(row.chapterId);
        quartermaster.Outfit();
        ReturnToTheWorld();         // closes the windows of opened crates
        quartermaster.LineUp(withCare: true);
        EnterLevel(level);
        Chance.Seed(level);
        var (hand, end) = (new Random(1), Now.Real + seconds);
        while (Verdict == null && Now.Real < end)
        {
            Drummer.Steady.PlayBar(this, hand);
            if (Verdict == null && Now.Scale != speed) Fight.setFightScale(speed);
        }
    }

    public override void Frame()
    {
        base.Frame();
        if (FightManager.Current is not { isFighting: true } fight) return;
        foreach (var unit in fight.mys.Concat(fight.enemys))
        {
            if (unit.foeControl?.foeData?.attribute_FoeData is { foeAttribute: { } now } life
                && now.Hp > 0 && now.Hp < life.maxLife * Least) now.Hp = life.maxLife;
        }
        Sight.Look();
    }

    protected override void Tell(string line) { }
}
