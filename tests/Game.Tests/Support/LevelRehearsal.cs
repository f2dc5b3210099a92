namespace Lantern.Game.Tests;

/// <summary>Plays levels as a <see cref="Drummer"/> whose army has only what wins have brought, and reports how each fight went.</summary>
public abstract class LevelRehearsal : BattlePlayThrough
{
    private const int FirstHandicap = 990001;

    // Players in land N of the story have already won the elite road up to land N - 3.
    private const int Story = 0, Elite = 1, LandsBetween = 3;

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
        Tell($"{levelId} {drummer.Name,-11} {(won ? "won " : "LOST")} after {outcome.Seconds,3:0} s, "
            + $"{outcome.Stars} stars ({string.Join(' ', stars)}), life {least,4:0%}; level {own.mEntity!.getLevel(),2}, army {army}, "
            + $"power {RoleManager.Instance.GetAttrValue("ROLE_FIGHT")}, {peaches} peaches");
        LeaveLevel();
        return outcome;
    }

    /// <summary>Returns the lowest share of life that the drummer had.</summary>
    protected float FightOut(Drummer drummer, int levelId, int dice, bool isReported = true, Action? eachBar = null)
    {
        var quartermaster = new Quartermaster(this);
        quartermaster.GrowFor(ConfigManager.Instance.getLevelByDBNode(levelId)!.chapterId);
        quartermaster.Outfit();
        var limit = ConfigManager.Instance.getLevelByDBNode(levelId)!.m_limitTeam;
        quartermaster.LineUp(withCare: drummer is { Lapses: 0 } or { Lapses: 1 },
            limit.isLimitPeople ? limit.LimitPeople : Quartermaster.Places);
        PianoInputVo.ChooseLayout(!drummer.OnTwoDrums);
        // The fights that are not reported count for the day as well.
        if (!isReported) OnServer(player => player.State<Lantern.Server.CampaignState>().Levels.GetValueOrDefault(levelId)?.Fights = 0);
        EnterLevel(levelId);
        if (!isReported)
        {
            DispatchMethod.removeEvent(StageEvents.CS_GetReward, PVEManager.Instance.On_CS_GetReward);
            DispatchMethod.registerEvent(StageEvents.CS_GetReward, CountStars);
        }
        Chance.Seed(dice);
        var (own, least) = (RoleProbe.Instance.ccLeader!, 1f);
        while (Verdict == null)
        {
            drummer.PlayBar(this, _hand);
            least = Math.Clamp(Drummer.LifeShare(own), 0, least);
            eachBar?.Invoke();
        }
        return least;

        // A frame later, the stage has forgotten what the stars ask for.
        static void CountStars(object? won)
        {
            if (won is true) PVEManager.Instance.GetFinishConditions();
        }
    }

    /// <summary>
    /// Opens a level, and gives a new role the rewards of all levels that a player would have won by then: the earlier ones on the same
    /// road, those with weaker foes on easier roads and, in the story, the elite levels up to three lands behind.
    /// </summary>
    /// <param name="levelId">The level to open.</param>
    /// <param name="given">The levels whose rewards the role already has.</param>
    protected void ComeTo(int levelId, HashSet<int>? given = null)
    {
        var level = ConfigManager.Instance.getLevelByDBNode(levelId)!;
        var road = RoadOf(level);
        var before = ConfigManager.Instance.GetAllChapterDBNode().SelectMany(land => LevelSelectModelVo.LevelsOf(land.id))
            .Select(id => ConfigManager.Instance.getLevelByDBNode(id)!).Where(IsBehind);
        new Quartermaster(this).SkipOver(before.Select(other => other.id).Where((given ?? []).Add).ToList());
        ReturnToTheWorld();
        OpenLevel(levelId);

        // A floor of the trial needs a handicap: here 15 % more life for the foes.
        if (ConfigManager.Instance.GetAllTrialChapterDBNode()!.Exists(floor => floor.id == level.chapterId))
            OnServer(player => player.State<Lantern.Server.TrialState>().Of(levelId).Picked.Add(FirstHandicap));

        bool IsBehind(LevelDBNode other) => RoadOf(other) is var its && its == road ? other.id < levelId
            : its == Story || its > Story && its < road ? other.level < level.level
            : road == Story && its == Elite && other.AreaID <= level.AreaID - LandsBetween;

        // The encore of the first land is a road of its own.
        static int RoadOf(LevelDBNode level) => level.chapterId is > 100 and < 1000 ? -1 : level.chapterId / 1000;
    }

    protected sealed record Outcome(int Level, bool Won, float Seconds, int Stars);
}
