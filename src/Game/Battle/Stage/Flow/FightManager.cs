namespace Lantern.Game.Battle.Stage;

/// <summary>Holds one <see cref="Fight"/> for each level id.</summary>
public class FightManager
{
    public readonly Dictionary<long, Fight> fights = [];

    [field: Lasts(One.Login)] public static FightManager getInstance => field ??= new FightManager();

    /// <summary>The fight of the campaign's current level, if there is one.</summary>
    public static Fight? Current => getInstance.getFight(LevelSelectModelVo.Instance.getCurrentLevelId());

    /// <summary>The fight of that level; one that exists already is not reset.</summary>
    public Fight createFight(long index) => getFight(index) ?? (fights[index] = new Fight { fightIdx = index });

    public Fight? getFight(long index) => fights.GetValueOrDefault(index);

    public bool destoryFight(long index) => fights.Remove(index);
}
