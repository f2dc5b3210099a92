namespace Lantern.Game.Features.Army;

/// <summary>The two halves of the army; the numbers are the factions of the unit rows.</summary>
public enum IllustratedHandbookType { Hero = 1, NPC = 2 }

/// <summary>The two lists of the formation screen.</summary>
public enum BattleQueueListType { NPC = 1, Hero = 2 }

/// <summary>Every unit of the army, as the server last described it.</summary>
public partial class BattleQueueVo : Singleton<BattleQueueVo>
{
    public const int MAX_LEVEL = 80;

    private const int FirstFigure = 1001, LastFigure = 1004;

    public readonly OrderedDictionary<int, BattleQueueBaseVO> m_AllDateMap = [];

    /// <summary>The items that the last compound gave.</summary>
    public Dictionary<int, int> newGoodsDic = [];

    public int m_BigSkillID;

    private readonly Dictionary<int, BattleQueueBaseVO> m_NoHasBattleQueueBaseVO = [];

    /// <summary>The player's own figure and the partners.</summary>
    public List<BattleQueueHeroVO> HeroDateList => [.. m_AllDateMap.Values.OfType<BattleQueueHeroVO>()];

    public List<BattleQueueNPCVO> NPCDateList => [.. m_AllDateMap.Values.OfType<BattleQueueNPCVO>()];

    public override void Revert()
    {
        m_AllDateMap.Clear();
        FightListDate.Clear();
        FightEphemeralData.Clear();
        DiscoveryListDate.Clear();
        DiscoveryListDateTemp.Clear();
        m_NoHasBattleQueueBaseVO.Clear();
        (newGoodsDic, m_BigSkillID) = ([], 0);
    }

    public BattleQueueBaseVO? GetBattleQueueBaseVO(int ID) => m_AllDateMap.GetValueOrDefault(ID);

    public BattleQueueBaseVO? Find(string UUID) => m_AllDateMap.Values.FirstOrDefault(unit => unit.UUID == UUID);

    /// <summary>The soldiers of the line-up first, then the strongest.</summary>
    public List<BattleQueueNPCVO> GetMercenaryListVO() =>
        [.. NPCDateList.OrderByDescending(unit => (unit.fightIdx, unit.power, unit.quality))];

    /// <summary>The soldiers that neither fight nor lend a passive skill, the weakest first.</summary>
    public List<BattleQueueNPCVO> GetCompoundNPCListSortVO() => GetQualityOrPowerSortVO(
        NPCDateList.Where(unit => unit.fightIdx < 1 && !SoulMasterVo.Instance.passiveSkills.Exists(slot => slot.UUID == unit.UUID)));

    public List<T> GetQualityOrPowerSortVO<T>(IEnumerable<T> units) where T : BattleQueueBaseVO =>
        [.. units.OrderBy(unit => (unit.quality, unit.power))];

    /// <summary>The strongest unit of each kind that is owned, the best first.</summary>
    public List<BattleQueueBaseVO> GetHasOrMaxPowerVOList(IllustratedHandbookType type) =>
    [
        .. m_AllDateMap.Values.Where(unit => unit.isHero == (type == IllustratedHandbookType.Hero))
            .OrderByDescending(unit => (unit.quality, unit.power)).DistinctBy(unit => unit.sID),
    ];

    /// <summary>A record of level 1 for each kind that can still be won.</summary>
    public List<BattleQueueBaseVO> GetNoHasVOList(IllustratedHandbookType type)
    {
        var owned = m_AllDateMap.Values.Select(unit => unit.sID).ToHashSet();
        return GetQualityOrPowerSortVO((ConfigManager.Instance.GetAllMonsterDBNode() ?? [])
            .Where(row => row.faction == (int)type && row.id is < FirstFigure or > LastFigure && !owned.Contains(row.id))
            .Select(Placeholder));
    }

    private static BattleQueueBaseVO NewRecord(bool isHero) => isHero ? new BattleQueueHeroVO() : new BattleQueueNPCVO();

    private BattleQueueBaseVO Placeholder(MonsterDBNode row)
    {
        if (m_NoHasBattleQueueBaseVO.TryGetValue(row.id, out var unit)) return unit;
        m_NoHasBattleQueueBaseVO[row.id] = unit = NewRecord(row.isHero);
        unit.InitCfg(row.id);
        return unit;
    }
}
