namespace Lantern.Game.Tests;

/// <summary>Plays levels as a <see cref="Drummer"/> does who has nothing but what wins have brought, and tells how each went.</summary>
public abstract class LevelRehearsal : BattlePlayThrough
{
    private readonly Random _hand = new(1);

    protected abstract void Tell(string line);

    /// <summary>One fight from the city and back to it.</summary>
    protected Outcome Try(Drummer drummer, int levelId)
    {
        var peaches = RoleManager.Instance.GetPower();
        var least = FightOut(drummer, levelId, dice: levelId);
        var own = RoleProbe.Instance.ccLeader!;
        var won = Verdict!.Value;
        var seconds = Fight.elapsedTime;
        var army = Fight.mys.Count;
        UntilReported();
        var stars = won ? PVEManager.Instance.curFinishStarMap.Keys.ToList() : [];
        var outcome = new Outcome(levelId, won, seconds, stars.Count);
        Tell($"{levelId} {drummer.Name,-11} {(won ? "won " : "LOST")} after {outcome.Seconds,3:0} s, {outcome.Stars} stars ({string.Join(' ', stars)}), "
            + $"life {least,4:0%}; level {own.mEntity!.getLevel(),2}, army {army}, "
            + $"power {RoleManager.Instance.GetAttrValue("ROLE_FIGHT")}, {peaches} peaches");
        LeaveLevel();
        return outcome;
    }

    /// <summary>Answers the least share of life that the drummer had.</summary>
    protected float FightOut(Drummer drummer, int levelId, int dice, bool isReported = true)
    {
        var quartermaster = new Quartermaster(this);
        if (drummer != Drummer.Poor) quartermaster.Outfit();
        var limit = ConfigManager.Instance.getLevelByDBNode(levelId)!.m_limitTeam;
        quartermaster.LineUp(withCare: drummer == Drummer.Steady || drummer == Drummer.Silent, limit.isLimitPeople ? limit.LimitPeople : Quartermaster.Places);
        EnterLevel(levelId);
        if (!isReported) DispatchMethod.removeEvent(StageEvents.CS_GetReward, PVEManager.Instance.On_CS_GetReward);
        Chance.Seed(dice);
        var (own, least) = (RoleProbe.Instance.ccLeader!, 1f);
        while (Verdict == null)
        {
            drummer.PlayBar(this, _hand);
            least = Math.Clamp(Drummer.LifeShare(own), 0, least);
        }
        return least;
    }

    /// <summary>Gives a new role what the first wins of all levels before this one bring, and opens it.</summary>
    protected void ComeTo(int levelId)
    {
        var lands = ConfigManager.Instance.GetAllChapterDBNode().Select(land => land.id);
        new Quartermaster(this).SkipOver(lands.SelectMany(LevelSelectModelVo.LevelsOf).Where(id => id < levelId));
        ReturnToTheWorld();
        OpenLevel(levelId);
    }

    protected sealed record Outcome(int Level, bool Won, float Seconds, int Stars);
}
