namespace Lantern.Game.Features.Campaign;

/// <summary>Whether a party is away: no, on the road, or back with rewards that wait.</summary>
public enum HangUpMapDiscoveryType { Free, Discovery, Finish }

/// <summary>The discovery: its maps, its party, the luck of the road and the artifacts.</summary>
[Lasts(One.Login)]
public partial class HangUpModeleVo : Singleton<HangUpModeleVo>
{
    private const int PartyFullText = 66010, OneHeroText = 66011, TwoSoldiersText = 66012;

    public readonly OrderedDictionary<int, HangUpMapItemInfo> MapItemUUID = [];

    public ExtraBuffDBNode? ExtraBuff;

    /// <summary>The map on which the party is, or from which it is back.</summary>
    public HangUpMapItemInfo? DisConveyMap;

    private float m_hangupTimer;
    private float? m_startTime;

    public HangUpMapDiscoveryType type => DisConveyMap?.type ?? HangUpMapDiscoveryType.Free;
    public bool IsDisConvey => type != HangUpMapDiscoveryType.Free;

    /// <summary>The party is back, but its rewards have not been collected yet.</summary>
    public bool IsBack => DisConveyMap is { type: HangUpMapDiscoveryType.Finish } or { SecondsLeft: 0 };

    /// <summary>The maps in the server's order, but first the party's own, then those that are open for a few visits.</summary>
    public List<HangUpMapItemInfo> GetMapQueue =>
        [.. MapItemUUID.Values.OrderByDescending(map => map == DisConveyMap).ThenByDescending(map => map.DiscoveryTimer > 0)];

    /// <summary>Reads the maps and the luck.</summary>
    public void ResolveMapList(object? reply)
    {
        if (reply is not (List<object> and [string maps, double luck])) return;
        MapItemUUID.Clear();
        foreach (var record in CommonFunction.GetUnserializeFormListPack(maps, 1, true, true))
        {
            if (HangUpMapItemInfo.Of(record) is { IsShow: true } map) MapItemUUID[map.Index] = map;
        }
        DisConveyMap = MapItemUUID.Values.FirstOrDefault(map => map.type != HangUpMapDiscoveryType.Free);
        SetHangupTimer(GetHangupTimer());
        if (IsDisConvey) HangUpMapItem.m_ChooseIndex = -1;
        else DiscoveryDoneReward("");
        ResolveExtraBuff((int)luck);
        DispatchMethod.dispatchEvent(HangUpModule.UI_Map);
    }

    /// <summary>The seconds played that count towards the server's limit of play time. None count while a party is away.</summary>
    public float GetHangupTimer() => m_hangupTimer + (Now.Real - m_startTime ?? 0);

    public void SetHangupTimer(float seconds = 0) => (m_hangupTimer, m_startTime) = (seconds, IsDisConvey ? null : Now.Real);

    public void ResolveExtraBuff(int id)
    {
        ExtraBuff = ConfigManager.Instance.getAllExtraBuffDBItemById(id);
        DispatchMethod.dispatchEvent(HangUpModule.UI_ExtraBuff);
    }

    /// <summary>Why a unit cannot join the party, as the id of a text; 0 if it can.</summary>
    public static int RefusalOf(BattleQueueBaseVO unit)
    {
        var army = BattleQueueVo.Instance;
        return army.IsHaveVacancyDiscovery() < 0 ? PartyFullText
            : unit.isHero && army.IsHeroToMaxLimitDiscovery ? OneHeroText
            : !unit.isHero && army.IsMercenaryToMaxLimitDiscovery ? TwoSoldiersText : 0;
    }
}
