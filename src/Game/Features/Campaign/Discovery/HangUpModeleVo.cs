namespace Lantern.Game.Features.Campaign;

/// <summary>Whether a party is away: no, on the road, or back with rewards that wait.</summary>
public enum HangUpMapDiscoveryType { Free, Discovery, Finish }

/// <summary>The discovery: its maps, its party, the luck of the road and the artifacts.</summary>
public partial class HangUpModeleVo : Singleton<HangUpModeleVo>
{
    private const int PartyFullText = 66010, OneHeroText = 66011, TwoSoldiersText = 66012;

    public readonly OrderedDictionary<int, HangUpMapItemInfo> MapItemUUID = [];

    public ExtraBuffDBNode? ExtraBuff;

    /// <summary>The map on which the party is, or from which it is back.</summary>
    public HangUpMapItemInfo? DisConveyMap;

    /// <summary>The map chosen for the next discovery; -1 for none.</summary>
    public int ChosenMap = -1;
    public int Hours = 2;

    private Dictionary<int, int> _artifactRows = [];
    private int _equippedPlace;
    private float _playedSeconds;
    private float? _playingSince;

    public HangUpMapDiscoveryType type => DisConveyMap?.type ?? HangUpMapDiscoveryType.Free;
    public bool IsDisConvey => type != HangUpMapDiscoveryType.Free;
    public HangUpArtifactItemInfo? GetEquipItem => GetArtifactQueue.Find(artifact => artifact.Isequipping);

    /// <summary>The maps in the server's order, but first the party's own, then those that are open for a few visits.</summary>
    public List<HangUpMapItemInfo> GetMapQueue => [.. MapItemUUID.Values.OrderByDescending(map => map == DisConveyMap).ThenByDescending(map => map.count > 0)];

    /// <summary>Each artifact at the level that the player has, by place.</summary>
    public List<HangUpArtifactItemInfo> GetArtifactQueue =>
    [
        .. ConfigManager.Instance.getAllArtifactDBNode().Values.SelectMany(rows => rows)
            .Where(row => _artifactRows.TryGetValue(row.place, out var owned) ? row.id == owned : row.quality == 0)
            .OrderBy(row => row.place).Select(row => new HangUpArtifactItemInfo(row, row.place == _equippedPlace)),
    ];

    /// <summary>The goods in the bag that a party can take along.</summary>
    public static List<HangUpExploretItemInfo> GetExploretQueue =>
    [
        .. from goods in BagVo.Instance._allGoodsVO.Values
           let row = ConfigManager.Instance.getExploretItemByItemId(goods.goodsID)
           where row != null && goods.bagType != (int)BagType.Adventure
           orderby row.id
           select new HangUpExploretItemInfo(goods, row),
    ];

    /// <summary>Reads the maps, the luck, the artifacts' rows and the place of the equipped one.</summary>
    public void ResolveMapList(object? reply)
    {
        if (reply is not (List<object> and [string maps, double luck, string artifacts, double equipped])) return;
        MapItemUUID.Clear();
        foreach (var record in CommonFunction.GetUnserializeFormListPack(maps, 1, true, true))
        {
            if (HangUpMapItemInfo.Of(record) is { } map) MapItemUUID[map.Index] = map;
        }
        DisConveyMap = MapItemUUID.Values.FirstOrDefault(map => map.type != HangUpMapDiscoveryType.Free);
        SetHangupTimer(GetHangupTimer());
        if (IsDisConvey) ChosenMap = -1;
        else DiscoveryDoneReward("");

        _artifactRows = Numbers(artifacts).Select(ConfigManager.Instance.GetArtifactDBNodeById).OfType<ArtifactDBNode>()
            .DistinctBy(row => row.place).ToDictionary(row => row.place, row => row.id);
        _equippedPlace = (int)equipped;
        ResolveExtraBuff((int)luck);
        DispatchMethod.dispatchEvent(CampaignEvents.HangUpModuleUI_Map);

        static IEnumerable<int> Numbers(string list) => list.TrimEnd('\0').Split(',').Select(ColumnText.IntOrZero);
    }

    /// <summary>The seconds of play that count against the server's limit; none do while a party is away.</summary>
    public float GetHangupTimer() => _playedSeconds + (Now.Real - _playingSince ?? 0);

    public void SetHangupTimer(float seconds = 0) => (_playedSeconds, _playingSince) = (seconds, IsDisConvey ? null : Now.Real);

    public void ResolveExtraBuff(int id)
    {
        ExtraBuff = ConfigManager.Instance.getAllExtraBuffDBItemById(id);
        DispatchMethod.dispatchEvent(CampaignEvents.HangUpModuleUI_ExtraBuff);
    }

    /// <summary>Lets a unit join the party, or leave it if it is in. Answers the id of the text that says why not; else 0.</summary>
    public static int Toggle(BattleQueueBaseVO unit)
    {
        var army = BattleQueueVo.Instance;
        if (army.IsInDiscoveryVo(unit.ID)) army.RemoveToDiscoveryListVo(unit);
        else if (army.IsHaveVacancyDiscovery() < 0) return PartyFullText;
        else if (unit.isHero && army.IsHeroToMaxLimitDiscovery) return OneHeroText;
        else if (!unit.isHero && army.IsMercenaryToMaxLimitDiscovery) return TwoSoldiersText;
        else army.AddToDiscoveryListVo(unit);
        return 0;
    }

    public override void Revert()
    {
        MapItemUUID.Clear();
        (ExtraBuff, DisConveyMap, ChosenMap, _artifactRows, _equippedPlace, _diary) = (null, null, -1, [], 0, []);
        DisCoveryReward.Clear();
    }
}
