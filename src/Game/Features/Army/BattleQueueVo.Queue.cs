namespace Lantern.Game.Features.Army;

// The line-up, and the copy of it that the formation screen edits.
public partial class BattleQueueVo
{
    public const int GRID_NUM = 5, NoDrummerText = 30029, NotOnCallText = 30026;

    private const string RecommendKey = "是否推荐上阵";
    private const int BaseVirtue = 10, LineUpSetText = 30023;

    /// <summary>The edit copy by place, the front first; none for a free place.</summary>
    public readonly BattleQueueBaseVO?[] m_FightEphemeralData = new BattleQueueBaseVO?[GRID_NUM];

    public List<BattleQueueBaseVO> DefaultSortFightListDate =>
        [.. m_AllDateMap.Values.Where(unit => unit.fightIdx > 0).OrderBy(unit => unit.fightIdx)];

    public List<BattleQueueBaseVO> FightEphemeralData => [.. m_FightEphemeralData.OfType<BattleQueueBaseVO>()];

    public QueueLimit GetQueueLimit() => new(RoleManager.Instance.GetLevel());

    /// <summary>Whether the formation screen arranges the units by itself.</summary>
    public bool IsRecommend
    {
        get => Prefs.Int(RecommendKey + RoleManager.Instance.getEntityID(), 1) == 1;
        set => Prefs.Set(RecommendKey + RoleManager.Instance.getEntityID(), value ? 1 : 0);
    }

    /// <summary>Those of one half who may fight: every soldier, or the player and the linked partners.</summary>
    public List<BattleQueueBaseVO> GetBattleQueueListVO(bool heroes) =>
    [
        .. m_AllDateMap.Values.Where(unit => unit.isHero == heroes)
            .Where(unit => !heroes || unit.IsOwnFigure || SoulMasterVo.Instance.IsPartnerLinked(unit.UUID))
            .OrderByDescending(unit => (unit.fightIdx, unit.level, unit.quality, unit.power)),
    ];

    /// <summary>Justice, hope and courage of the edit copy.</summary>
    public int[] GetTeamAttributesValue()
    {
        var soldiers = m_FightEphemeralData.OfType<BattleQueueNPCVO>().ToList();
        return [Total(soldier => soldier.justice), Total(soldier => soldier.hope), Total(soldier => soldier.brave)];

        int Total(Func<BattleQueueNPCVO, int> virtue) => BaseVirtue + soldiers.Sum(virtue);
    }

    public void UndoFightEphemeralData()
    {
        Array.Clear(m_FightEphemeralData);
        foreach (var unit in DefaultSortFightListDate.Where(unit => unit.fightIdx <= GRID_NUM))
            m_FightEphemeralData[unit.fightIdx - 1] = unit;
    }

    /// <summary>Closes the gaps and puts those in front whose trade belongs there, the strongest first.</summary>
    public void ArrangeAsRecommended()
    {
        var units = FightEphemeralData.OrderBy(unit => (unit.monsterDBNode?.station, -unit.power)).ToList();
        for (var place = 0; place < GRID_NUM; place++) m_FightEphemeralData[place] = units.ElementAtOrDefault(place);
    }

    public void CS_UpdateArenaPos() => RoleManager.Request(ArmyEvents.CS_UpdateArenaPos,
    [
        IsRecommend ? 1 : 0,
        .. FightEphemeralData.OrderByDescending(unit => unit.IsOwnFigure)
            .SelectMany(unit => new object[] { unit.ID, Array.IndexOf(m_FightEphemeralData, unit) + 1 }),
    ]);

    public void CS_SetBigSkill(int skillId) => RoleManager.Request(ArmyEvents.CS_SetBigSkill, skillId);

    /// <summary>The accepted line-up has come just before, with the whole list.</summary>
    public void SC_UpdateArenaPosRet(Reply reply)
    {
        int? tip = reply.Text(0).StartsWith('1') ? isFriendPK ? null : LineUpSetText : reply.Int(1) switch
        {
            -1 => 30024,
            -2 => 30025,
            -3 => NotOnCallText,
            -15 => 30027,
            _ => null,
        };
        if (tip != null) this.CreateTipsText(tip.Value);
        UndoFightEphemeralData();
        DispatchMethod.dispatchEvent(ArmyEvents.UpdateQueuePosEnd);
    }

    public void OnSC_SetBigSkillRet(Reply reply)
    {
        if (reply.Count < 2) return;
        m_BigSkillID = reply.Int(1);
        if (reply.Int(0) == 1) DispatchMethod.dispatchEvent(ArmyEvents.Update_BigSkillData);
    }
}
