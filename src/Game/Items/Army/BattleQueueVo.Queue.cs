namespace Lantern.Game.Items;

// The line-up, and the copy of it that the formation screen edits.
public partial class BattleQueueVo
{
    public const int GRID_NUM = 5, NoDrummerText = 30029, NotOnCallText = 30026;

    private const string RecommendKey = "是否推荐上阵";
    private const int BaseVirtue = 10, LineUpSetText = 30023;

    private readonly List<BattleQueueBaseVO> m_FightListDate = [], m_FightEphemeralData = [];

    /// <summary>The server's copy of <see cref="IsRecommend"/>, with which a new device starts.</summary>
    public bool m_Recommend = true;

    /// <summary>The line-up as the server knows it.</summary>
    public IReadOnlyList<BattleQueueBaseVO> FightListDate => m_FightListDate;

    /// <summary>The copy that the formation screen edits.</summary>
    public IReadOnlyList<BattleQueueBaseVO> FightEphemeralData => m_FightEphemeralData;

    public int FightListDateCount => m_FightListDate.Count;

    public int FightEphemeralDataCount => m_FightEphemeralData.Count;

    /// <summary>The player's own figure is in the edit copy, and nobody may take its place.</summary>
    public bool IsHeroToMaxLimit => m_FightEphemeralData.Exists(unit => unit.IsOwnFigure);

    /// <summary>Soldiers fill all open places except the player's own.</summary>
    public bool IsMercenaryToMaxLimit => 1 + m_FightEphemeralData.Count(unit => !unit.isHero) == GetQueueLimit().Quantity;

    public List<BattleQueueBaseVO> DefaultSortFightListDate => [.. m_FightListDate.OrderBy(unit => unit.fightIdx)];

    /// <summary>The units of the edit copy by the place that suits their class, and within it the strongest first.</summary>
    public List<BattleQueueBaseVO> RecommendSortFightListDate =>
        [.. m_FightEphemeralData.OrderBy(unit => (unit.monsterDBNode?.station, -unit.power))];

    public QueueLimit GetQueueLimit() => new(RoleManager.Instance.GetLevel());

    /// <summary>Whether the formation screen arranges the units by itself.</summary>
    public bool IsRecommend => Prefs.Int(RecommendKey + RoleManager.Instance.getEntityID(), m_Recommend ? 1 : 0) == 1;

    public void SetLocalRecommend(bool isOn) => Prefs.Set(RecommendKey + RoleManager.Instance.getEntityID(), (m_Recommend = isOn) ? 1 : 0);

    /// <summary>The units of one half that may fight: every soldier, or the player and the linked partners.</summary>
    public List<BattleQueueBaseVO> GetBattleQueueListVO(BattleQueueListType type) =>
    [
        .. m_AllDateMap.Values.Where(unit => unit.isHero == (type == BattleQueueListType.Hero))
            .Where(unit => !unit.isHero || unit.IsOwnFigure || SoulMasterVo.Instance.IsPartnerLinked(unit.UUID))
            .OrderByDescending(unit => (unit.fightIdx, unit.level, unit.quality, unit.power)),
    ];

    /// <summary>Justice, hope and courage of the edit copy.</summary>
    public int[] GetTeamAttributesValue()
    {
        var soldiers = m_FightEphemeralData.OfType<BattleQueueNPCVO>().ToList();
        return [Total(soldier => soldier.justice), Total(soldier => soldier.hope), Total(soldier => soldier.brave)];

        int Total(Func<BattleQueueNPCVO, int> virtue) => BaseVirtue + soldiers.Sum(virtue);
    }

    public bool IsInFightVo(int ID) => m_FightEphemeralData.Exists(unit => unit.ID == ID);

    /// <summary>Whether a place is free in the edit copy; the first place is 1.</summary>
    public bool IsHaveVacancy(int place) => !m_FightEphemeralData.Exists(unit => unit.ephemeralFightIdx == place);

    public void ClearFightEphemeralData() => m_FightEphemeralData.Clear();

    public void ClearFightListDateCount() => m_FightListDate.Clear();

    /// <summary>Puts a unit in the first free place of the edit copy.</summary>
    public void AddToFightListVo(BattleQueueBaseVO unit)
    {
        unit.ephemeralFightIdx = Enumerable.Range(1, GRID_NUM).First(IsHaveVacancy);
        m_FightEphemeralData.Add(unit);
    }

    public void RemoveToFightListVo(BattleQueueBaseVO unit)
    {
        unit.ephemeralFightIdx = 0;
        m_FightEphemeralData.Remove(unit);
    }

    /// <summary>Makes the edit copy the line-up.</summary>
    public void UpdateFightData()
    {
        foreach (var unit in m_AllDateMap.Values) unit.UpdatePos();
        Refill(m_FightListDate, m_FightEphemeralData);
    }

    /// <summary>Throws the edit copy away.</summary>
    public void UndoFightEphemeralData()
    {
        foreach (var unit in m_AllDateMap.Values) unit.UndoPos();
        Refill(m_FightEphemeralData, m_FightListDate);
    }

    /// <summary>The edit copy differs from the line-up.</summary>
    private bool IsRearranged => m_FightEphemeralData.Count != m_FightListDate.Count
        || m_FightEphemeralData.Exists(unit => unit.ephemeralFightIdx != unit.fightIdx);

    private void PlaceAgain(List<(BattleQueueBaseVO Unit, int Place)> placed)
    {
        foreach (var unit in m_FightEphemeralData) unit.ephemeralFightIdx = 0;
        placed.RemoveAll(one => m_AllDateMap.GetValueOrDefault(one.Unit.ID) != one.Unit);
        foreach (var (unit, place) in placed) unit.ephemeralFightIdx = place;
        Refill(m_FightEphemeralData, [.. placed.Select(one => one.Unit)]);
    }

    public void CS_UpdateArenaPos() => RoleManager.Request(ArmyEvents.CS_UpdateArenaPos,
    [
        m_Recommend ? 1 : 0,
        .. m_FightEphemeralData.OrderByDescending(unit => unit.IsOwnFigure)
            .SelectMany(unit => new object[] { unit.ID, unit.ephemeralFightIdx }),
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
            SC_UpdateArenaPosRetTips(reply.Int(1));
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

    private void SC_UpdateArenaPosRetTips(int code)
    {
        int? tip = code switch
        {
            -1 => 30024,
            -2 => 30025,
            -3 => NotOnCallText,
            -15 => 30027,
            _ => null,
        };
        if (tip != null) this.CreateTipsText(tip.Value);
    }

    private static void Refill(List<BattleQueueBaseVO> list, List<BattleQueueBaseVO> from)
    {
        list.Clear();
        list.AddRange(from);
    }
}
