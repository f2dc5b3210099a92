namespace Lantern.Game.Story;

/// <summary>Lets the figures of a mirror scene act out a step of a story. The battle makes one figure for each unit on the stage.</summary>
public static class StoryDoMirrorAnimation
{
    private const int OwnSide = 1, Foes = 2, EveryFoe = 10000, EveryFoeButBosses = 20000;

    [Lasts(One.Fight)] public static Puppet? playerControl, heroControl;

    /// <summary>The figures of the army, and those of the foes: all, and by the id of their row.</summary>
    [Lasts(One.Fight)] public static readonly List<Puppet> mercenaryList = [], monsterList = [];

    [Lasts(One.Fight)] public static readonly Dictionary<int, List<Puppet>> monsterMap = [];

    public static void Clear()
    {
        (playerControl, heroControl) = (null, null);
        mercenaryList.Clear();
        monsterList.Clear();
        monsterMap.Clear();
    }

    /// <summary>Notes which unit the figure belongs to.</summary>
    public static void Take(FoeControl unit, Puppet figure)
    {
        if (unit is not { role: { } role, myGearType: GearType.None }) return;
        if (!role.IsOwnSide)
        {
            var id = unit.foeData?.basic_FoeData?.Id ?? 0;
            monsterList.Add(figure);
            if (!monsterMap.TryAdd(id, [figure])) monsterMap[id].Add(figure);
            return;
        }
        mercenaryList.Add(figure);
        if (role.mEntity is PlayerEntity) playerControl = figure;
        else if (role.mEntity is HeroEntity) heroControl ??= figure;
    }

    public static void DoMirrorAnimation(StoryDBNode data)
    {
        var (figures, motion) = data.TeamType switch
        {
            OwnSide => (OwnFigures((HeroType)data.TargetId), MotionOf((RoleState)data.OurAnimation)),
            Foes => (FoesOf(data.TargetId), (RoleMotionType)data.EnemyAnimation),
            _ => ([], RoleMotionType.none),
        };
        foreach (var figure in figures.Where(figure => figure.Alive() && figure.Has($"{motion}"))) figure.Play($"{motion}", loop: false);
    }

    /// <summary>For the console: figures replace the battle's units and act, by night; the next call brings the units back.</summary>
    public static void Rehearse()
    {
        if (PVEManager.mInstance?.pveScreenModule is not { } stage) return;
        if (StoryVo.Instance.curCloneSpace.Alive())
        {
            stage.CloseCloneSpace();
            return;
        }
        stage.CloneSpace();
        stage.CloneBackGroud()?.Get<BackgroundController>()?.SetHour("-night");
        DoMirrorAnimation(new StoryDBNode { TeamType = OwnSide, TargetId = (int)HeroType.All, OurAnimation = (int)RoleState.Victory });
        DoMirrorAnimation(new StoryDBNode { TeamType = Foes, TargetId = EveryFoe, EnemyAnimation = (int)RoleMotionType.dizzy });
    }

    private static IEnumerable<Puppet> OwnFigures(HeroType who) => who switch
    {
        HeroType.Riziz => playerControl == null ? [] : [playerControl],
        HeroType.Hero => heroControl == null ? [] : [heroControl],
        HeroType.All => mercenaryList,
        HeroType.Mercenaries when mercenaryList.Count > 0 => [mercenaryList[Chance.Int(0, mercenaryList.Count)]],
        _ => [],
    };

    private static List<Puppet> FoesOf(int target) =>
        target is EveryFoe or EveryFoeButBosses ? monsterList : monsterMap.GetValueOrDefault(target, []);

    private static RoleMotionType MotionOf(RoleState act) => act switch
    {
        RoleState.Jump => RoleMotionType.jump,
        RoleState.Death => RoleMotionType.death,
        RoleState.Attack => RoleMotionType.attack,
        RoleState.Victory => RoleMotionType.victory,
        _ => RoleMotionType.none,
    };
}
