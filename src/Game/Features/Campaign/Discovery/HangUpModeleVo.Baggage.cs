namespace Lantern.Game.Features.Campaign;

// What the party can take along. The bag says what the player has. A menu is one more row, under the row that opened it.
public partial class HangUpModeleVo
{
    /// <summary>The stages of each artifact, from locked to its best.</summary>
    public readonly List<List<ArtifactDBNode>> ArtifactList = [];

    /// <summary>Each artifact at the stage that the player has, by place; and those whose menu is open.</summary>
    public readonly SortedDictionary<int, HangUpArtifactItemInfo> ArtifactItemUUID = [], ArtifactItemUUIDMenu = [];

    /// <summary>The goods in the bag that can go along, and those whose menu to sell is open.</summary>
    public readonly OrderedDictionary<string, HangUpExploretItemInfo> ExploretItemUUID = [], ExploretItemUUIDMenu = [];

    public HangUpModeleVo() => ResolveArtifactInfo();

    public HangUpArtifactItemInfo? GetEquipItem => ArtifactItemUUID.Values.FirstOrDefault(artifact => artifact.Isequipping);

    public List<HangUpArtifactItemInfo> GetArtifactQueue =>
        [.. ArtifactItemUUID.Values.SelectMany(artifact => WithMenu(artifact, ArtifactItemUUIDMenu.GetValueOrDefault(artifact.Place)))];

    public List<HangUpExploretItemInfo> GetExploretQueue =>
        [.. ExploretItemUUID.Values.SelectMany(item => WithMenu(item, ExploretItemUUIDMenu.GetValueOrDefault(item.UUID)))];

    public void UpdateArtifactInfo(IReadOnlyDictionary<string, GoodsVO> owned, IReadOnlyDictionary<string, GoodsVO> installed)
    {
        InitArtifactItemUUID();
        foreach (var goods in owned.Values)
        {
            var row = ConfigManager.Instance.GetArtifactDBNodeByEquipmentId(goods.goodsID)!;
            ArtifactItemUUID[row.place] = new HangUpArtifactItemInfo(row, installed.ContainsKey(goods.UUID));
        }
        foreach (var place in ArtifactItemUUIDMenu.Keys.ToList()) CreatArtifactInfoMenu(place);
        DispatchMethod.dispatchEvent(HangUpModule.UI_Artifac);
        DispatchMethod.dispatchEvent(HangUpModule.UI_EquipItem);
    }

    /// <summary>Opens the menu of an artifact; one at its best has none.</summary>
    public void CreatArtifactInfoMenu(int place)
    {
        if (!ArtifactItemUUID.TryGetValue(place, out var artifact)) return;
        if (artifact.IsMax) ArtifactItemUUIDMenu.Remove(place);
        else ArtifactItemUUIDMenu[place] = artifact.SetSellMenu();
        DispatchMethod.dispatchEvent(HangUpModule.UI_Artifac);
    }

    public void RemoveArtifactInfoMenu(int place)
    {
        if (ArtifactItemUUIDMenu.Remove(place)) DispatchMethod.dispatchEvent(HangUpModule.UI_Artifac);
    }

    public void UpdateExploretInfo(IEnumerable<GoodsVO> carried)
    {
        ExploretItemUUID.Clear();
        foreach (var item in carried.Select(goods => new HangUpExploretItemInfo(goods)).OrderBy(item => item.Row.id))
            ExploretItemUUID[item.UUID] = item;
        foreach (var uuid in ExploretItemUUIDMenu.Keys.ToList())
        {
            if (ExploretItemUUID.ContainsKey(uuid)) CreatExploretInfoMenu(uuid);
            else ExploretItemUUIDMenu.Remove(uuid);
        }
        DispatchMethod.dispatchEvent(HangUpModule.UI_Exploret);
    }

    /// <summary>Opens the menu to sell a stack.</summary>
    public void CreatExploretInfoMenu(string uuid)
    {
        if (!BagVo.Instance.m_HangUpItemPutOnList.TryGetValue(uuid, out var goods)) return;
        ExploretItemUUIDMenu[uuid] = new HangUpExploretItemInfo(goods).SetSellMenu();
        DispatchMethod.dispatchEvent(HangUpModule.UI_Exploret);
    }

    public void RemoveExploretInfoMenu(string uuid)
    {
        if (ExploretItemUUIDMenu.Remove(uuid)) DispatchMethod.dispatchEvent(HangUpModule.UI_Exploret);
    }

    private void ResolveArtifactInfo()
    {
        foreach (var first in ConfigManager.Instance.getAllArtifactDBNode()[0].Where(row => row.quality == 0))
        {
            ArtifactList.Add([]);
            for (var row = first; row != null; row = ConfigManager.Instance.GetArtifactDBNodeById(row.promoteID)) ArtifactList[^1].Add(row);
        }
        InitArtifactItemUUID();
    }

    private void InitArtifactItemUUID()
    {
        ArtifactItemUUID.Clear();
        foreach (var stages in ArtifactList) ArtifactItemUUID[stages[0].place] = new HangUpArtifactItemInfo(stages[0], false);
    }

    private static IEnumerable<T> WithMenu<T>(T item, T? menu) where T : class => menu == null ? [item] : [item, menu];
}
