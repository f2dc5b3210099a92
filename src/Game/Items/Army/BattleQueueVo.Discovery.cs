namespace Lantern.Game.Items;

// The party of the discovery, and the copy that its screen edits: one hero and two soldiers at most.
public partial class BattleQueueVo
{
    public const int PartySize = 3;

    private readonly List<BattleQueueBaseVO> m_DiscoveryListDate = [], m_DiscoveryListDateTemp = [];

    /// <summary>The party as the server knows it.</summary>
    public IReadOnlyList<BattleQueueBaseVO> DiscoveryListDate => m_DiscoveryListDate;

    /// <summary>The edit copy.</summary>
    public IReadOnlyList<BattleQueueBaseVO> DiscoveryListDateTemp => m_DiscoveryListDateTemp;

    public bool IsHeroToMaxLimitDiscovery => m_DiscoveryListDateTemp.Exists(unit => unit.isHero);

    public bool IsMercenaryToMaxLimitDiscovery => m_DiscoveryListDateTemp.Count(unit => !unit.isHero) == PartySize - 1;

    public List<BattleQueueBaseVO> DiscoveryListDateTempSort => [.. m_DiscoveryListDateTemp.OrderBy(unit => unit.ephemeralDiscoveryIdx)];

    public bool IsInDiscoveryVo(int ID) => m_DiscoveryListDateTemp.Exists(unit => unit.ID == ID);

    /// <summary>The first free place, from 1; -1 when all are taken.</summary>
    public int IsHaveVacancyDiscovery() =>
        Enumerable.Range(1, PartySize).FirstOrDefault(
            place => !m_DiscoveryListDateTemp.Exists(unit => unit.ephemeralDiscoveryIdx == place), -1);

    public void AddToDiscoveryListVo(BattleQueueBaseVO unit)
    {
        unit.ephemeralDiscoveryIdx = IsHaveVacancyDiscovery();
        m_DiscoveryListDateTemp.Add(unit);
    }

    public void RemoveToDiscoveryListVo(BattleQueueBaseVO unit)
    {
        unit.ephemeralDiscoveryIdx = 0;
        m_DiscoveryListDateTemp.Remove(unit);
    }

    /// <summary>Moves a unit of the edit copy to another place; a unit that stands there takes the old place.</summary>
    public void SetChangePosDiscovery(BattleQueueBaseVO unit, int place)
    {
        m_DiscoveryListDateTemp.Find(other => other.ephemeralDiscoveryIdx == place)?.ephemeralDiscoveryIdx = unit.ephemeralDiscoveryIdx;
        unit.ephemeralDiscoveryIdx = place;
    }

    /// <summary>The server has taken the edit copy.</summary>
    public void SaveDiscoveryQueue() => Refill(m_DiscoveryListDate, m_DiscoveryListDateTemp);

    /// <summary>Sends the edit copy: 1, the hero and its place (0, 0 for none), then each soldier and its place.</summary>
    public void CS_UpdateDiscoveryPos()
    {
        var hero = m_DiscoveryListDateTemp.Find(unit => unit.isHero);
        RoleManager.Request(CampaignEvents.CS_UpdateDiscoveryPos,
        [
            1, hero?.ID ?? 0, hero?.ephemeralDiscoveryIdx ?? 0,
            .. m_DiscoveryListDateTemp.Where(unit => !unit.isHero).SelectMany(unit => new object[] { unit.ID, unit.ephemeralDiscoveryIdx }),
        ]);
    }

    private void ReadParty()
    {
        Refill(m_DiscoveryListDate, [.. m_AllDateMap.Values.Where(unit => unit.discoveryIdx > 0)]);
        foreach (var unit in m_AllDateMap.Values) unit.ephemeralDiscoveryIdx = unit.discoveryIdx;
        Refill(m_DiscoveryListDateTemp, m_DiscoveryListDate);
    }
}
