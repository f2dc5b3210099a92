namespace Lantern.Game.Items;

/// <summary>The two halves of the army; the numbers are the factions of the unit rows.</summary>
public enum IllustratedHandbookType { Hero = 1, NPC = 2 }

/// <summary>The two lists of the formation screen.</summary>
public enum BattleQueueListType { NPC = 1, Hero = 2 }

/// <summary>Every unit of the army, as the server last described it.</summary>
[Lasts(One.Login)]
public partial class BattleQueueVo : Singleton<BattleQueueVo>
{
    public const int MAX_LEVEL = 80;

    private const int FirstFigure = 1001, LastFigure = 1004;

    /// <summary>The items that the last compound gave.</summary>
    public Dictionary<int, int> newGoodsDic = [];

    /// <summary>The soldier that joined last; after a merge, the new one.</summary>
    public int newCompoundID;

    public int m_BigSkillID;

    // Each unit is in the first map and in that of its half.
    private readonly OrderedDictionary<int, BattleQueueBaseVO> m_AllDateMap = [];
    private readonly OrderedDictionary<int, BattleQueueHeroVO> m_HeroListDate = [];
    private readonly OrderedDictionary<int, BattleQueueNPCVO> m_NPCListDate = [];

    private readonly Dictionary<int, BattleQueueBaseVO> m_NoHasBattleQueueBaseVO = [];

    public List<BattleQueueBaseVO> AllDateList => [.. m_AllDateMap.Values];

    /// <summary>The player's own figure and the partners.</summary>
    public List<BattleQueueHeroVO> HeroDateList => [.. m_HeroListDate.Values];

    public List<BattleQueueNPCVO> NPCDateList => [.. m_NPCListDate.Values];

    /// <summary>What the lamps and stones of the dressing room add to the heroes.</summary>
    public Dictionary<AttrType, float> UpdateHeroPower => HeroSelectVo.Instance.GetMirrorAttrs();

    public BattleQueueBaseVO? GetBattleQueueBaseVO(int ID) => m_AllDateMap.GetValueOrDefault(ID);

    public BattleQueueBaseVO? Find(string UUID) => m_AllDateMap.Values.FirstOrDefault(unit => unit.UUID == UUID);

    /// <summary>How many units of a kind the player has.</summary>
    public int GetNumByIDs(int kind) => m_AllDateMap.Values.Count(unit => unit.sID == kind);

    /// <summary>The soldiers of the line-up first, then the strongest.</summary>
    public List<BattleQueueNPCVO> GetMercenaryListVO() =>
        [.. m_NPCListDate.Values.OrderByDescending(unit => (unit.fightIdx, unit.power, unit.quality))];

    /// <summary>The soldiers that neither fight nor lend a passive skill, now or in another preset; the weakest first.</summary>
    public List<BattleQueueNPCVO> GetCompoundNPCListSortVO()
    {
        // Among equals, duplicates come first, so that the last unit of a kind isn't merged by accident.
        var last = m_NPCListDate.Values.GroupBy(unit => unit.sID)
            .Select(kind => kind.MaxBy(unit => (unit.fightIdx > 0, unit.power))).ToHashSet();
        return GetQualityOrPowerSortVO(m_NPCListDate.Values.OrderBy(last.Contains)
            .Where(unit => unit.fightIdx < 1 && !SoulMasterVo.Instance.passiveSkills.Exists(slot => slot.UUID == unit.UUID)
                && !IsInAnotherPreset(unit)));

        static bool IsInAnotherPreset(BattleQueueNPCVO unit) =>
            BuildConfigVo.Instance.GetConfigInfo(unit.UUID)
                ?.Exists(preset => preset.configID != BuildConfigVo.Instance.activedConfigID) == true;
    }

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

    private BattleQueueBaseVO Enrol(int ID, bool isHero)
    {
        var unit = m_AllDateMap[ID] = NewRecord(isHero);
        if (unit is BattleQueueHeroVO hero) m_HeroListDate[ID] = hero;
        if (unit is BattleQueueNPCVO soldier) (m_NPCListDate[ID], newCompoundID) = (soldier, ID);
        return unit;
    }

    private void Forget(int ID)
    {
        m_AllDateMap.Remove(ID);
        m_HeroListDate.Remove(ID);
        m_NPCListDate.Remove(ID);
    }

    private BattleQueueBaseVO Placeholder(MonsterDBNode row)
    {
        if (m_NoHasBattleQueueBaseVO.TryGetValue(row.id, out var unit)) return unit;
        m_NoHasBattleQueueBaseVO[row.id] = unit = NewRecord(row.isHero);
        unit.InitCfg(row.id);
        return unit;
    }
}
