namespace Lantern.Game.Features.Army;

// The line-up, and the copy of it that the formation screen edits.
public partial class BattleQueueVo
{
    public const int GRID_NUM = 5, NoDrummerText = 30029, NotOnCallText = 30026;

    private const string RecommendKey = "是否推荐上阵";
    private const int BaseVirtue = 10, LineUpSetText = 30023;

    /// <summary>The line-up as the server knows it, and the copy that the formation screen edits.</summary>
    public readonly List<BattleQueueBaseVO> FightListDate = [], FightEphemeralData = [];

    /// <summary>What the server knows of <see cref="IsRecommend"/>; a new device takes it from there.</summary>
    public bool m_Recommend = true;

    public List<BattleQueueBaseVO> DefaultSortFightListDate => [.. FightListDate.OrderBy(unit => unit.fightIdx)];

    /// <summary>Those in front whose trade belongs there, the strongest first.</summary>
    public List<BattleQueueBaseVO> RecommendSortFightListDate =>
        [.. FightEphemeralData.OrderBy(unit => (unit.monsterDBNode?.station, -unit.power))];

    public QueueLimit GetQueueLimit() => new(RoleManager.Instance.GetLevel());

    /// <summary>Whether the formation screen arranges the units by itself.</summary>
    public bool IsRecommend
    {
        get => Prefs.Int(RecommendKey + RoleManager.Instance.getEntityID(), m_Recommend ? 1 : 0) == 1;
        set => Prefs.Set(RecommendKey + RoleManager.Instance.getEntityID(), (m_Recommend = value) ? 1 : 0);
    }

    /// <summary>Those of one half who may fight: every soldier, or the player and the linked partners.</summary>
    public List<BattleQueueBaseVO> GetBattleQueueListVO(BattleQueueListType type) =>
    [
        .. m_AllDateMap.Values.Where(unit => unit.isHero == (type == BattleQueueListType.Hero))
            .Where(unit => !unit.isHero || unit.IsOwnFigure || SoulMasterVo.Instance.IsPartnerLinked(unit.UUID))
            .OrderByDescending(unit => (unit.fightIdx, unit.level, unit.quality, unit.power)),
    ];

    /// <summary>Justice, hope and courage of the edit copy.</summary>
    public int[] GetTeamAttributesValue()
    {
        var soldiers = FightEphemeralData.OfType<BattleQueueNPCVO>().ToList();
        return [Total(soldier => soldier.justice), Total(soldier => soldier.hope), Total(soldier => soldier.brave)];

        int Total(Func<BattleQueueNPCVO, int> virtue) => BaseVirtue + soldiers.Sum(virtue);
    }

    public bool IsInFightVo(int ID) => FightEphemeralData.Exists(unit => unit.ID == ID);

    /// <summary>Nobody of the edit copy stands in this place; the first is 1.</summary>
    public bool IsHaveVacancy(int place) => UnitAt(place) == null;

    /// <summary>Who of the edit copy stands in this place; the first is 1.</summary>
    public BattleQueueBaseVO? UnitAt(int place) => FightEphemeralData.Find(unit => unit.ephemeralFightIdx == place);

    /// <summary>Puts a unit in the first free place of the edit copy.</summary>
    public void AddToFightListVo(BattleQueueBaseVO unit)
    {
        unit.ephemeralFightIdx = Enumerable.Range(1, GRID_NUM).First(IsHaveVacancy);
        FightEphemeralData.Add(unit);
    }

    public void RemoveToFightListVo(BattleQueueBaseVO unit)
    {
        unit.ephemeralFightIdx = 0;
        FightEphemeralData.Remove(unit);
    }

    /// <summary>Makes the edit copy the line-up.</summary>
    public void UpdateFightData()
    {
        foreach (var unit in m_AllDateMap.Values) unit.fightIdx = unit.ephemeralFightIdx;
        Refill(FightListDate, FightEphemeralData);
    }

    /// <summary>Throws the edit copy away.</summary>
    public void UndoFightEphemeralData()
    {
        foreach (var unit in m_AllDateMap.Values) unit.ephemeralFightIdx = unit.fightIdx;
        Refill(FightEphemeralData, FightListDate);
    }

    /// <summary>Closes the gaps, and gives each the place that suits its trade.</summary>
    public void ArrangeAsRecommended()
    {
        foreach (var (place, unit) in RecommendSortFightListDate.Index()) unit.ephemeralFightIdx = place + 1;
    }

    public void CS_UpdateArenaPos() => RoleManager.Request(ArmyEvents.CS_UpdateArenaPos,
    [
        m_Recommend ? 1 : 0,
        .. FightEphemeralData.OrderByDescending(unit => unit.IsOwnFigure).SelectMany(unit => new object[] { unit.ID, unit.ephemeralFightIdx }),
    ]);

    public void CS_SetBigSkill(int skillId) => RoleManager.Request(ArmyEvents.CS_SetBigSkill, skillId);

    public void SC_UpdateArenaPosRet(Reply reply)
    {
        if (reply.Text(0).StartsWith('1'))
        {
            if (!isFriendPK) this.CreateTipsText(LineUpSetText);
            UpdateFightData();
        }
        else
        {
            int? tip = reply.Int(1) switch
            {
                -1 => 30024,
                -2 => 30025,
                -3 => NotOnCallText,
                -15 => 30027,
                _ => null,
            };
            if (tip != null) this.CreateTipsText(tip.Value);
            UndoFightEphemeralData();
        }
        DispatchMethod.dispatchEvent(ArmyEvents.UpdateQueuePosEnd);
    }

    public void OnSC_SetBigSkillRet(Reply reply)
    {
        if (reply.Count < 2) return;
        m_BigSkillID = reply.Int(1);
        if (reply.Int(0) == 1) DispatchMethod.dispatchEvent(ArmyEvents.Update_BigSkillData);
    }

    private static void Refill(List<BattleQueueBaseVO> list, List<BattleQueueBaseVO> from)
    {
        list.Clear();
        list.AddRange(from);
    }
}
