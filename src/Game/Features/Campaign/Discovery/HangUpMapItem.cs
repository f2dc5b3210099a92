namespace Lantern.Game.Features.Campaign;

/// <summary>A land in the discovery's list; a tap chooses it.</summary>
public class HangUpMapItem : PoolItemBase
{
    private const int FirstWeatherText = 66044, VisitsText = 66051, LockedText = 66053;

    [Bound] public Picture m_row = null!, m_bg = null!;
    [Bound] public Label m_name = null!, m_description = null!, m_weather = null!, m_timer = null!;
    [Bound] public List<Picture> m_stars = [];
    [Bound] public Node m_lock = null!, m_Discovery = null!, m_finish = null!;
    public HangUpMapItemInfo ItemInfo = null!;

    private static HangUpModeleVo Store => HangUpModeleVo.Instance;

    public override void SetInit(object obj)
    {
        var map = ItemInfo = (HangUpMapItemInfo)obj;
        Node.Name = $"Map{map.Index}";
        m_row.Name = map == Store.DisConveyMap ? "row_own" : map.Index == Store.ChosenMap ? "row_selected"
            : map.isLocked || Store.IsDisConvey ? "row_off" : "row";
        (m_bg.Name, m_bg.Gray, m_lock.Shown) = (map.Row.icon, map.isLocked, map.isLocked);
        m_name.SetText(map.Row.name);
        m_timer.Text = map.count < 0 ? "" : this.GetText(VisitsText, 0, map.count);
        m_description.SetText(ColumnText.IntOrZero(map.isLocked ? map.Row.unlockDescription : map.Row.description), 0, map.Index);
        m_weather.SetText(FirstWeatherText + map.weathered);
        foreach (var (place, star) in m_stars.Index()) star.Node.Shown = place < map.Row.difficulty;
        (m_Discovery.Shown, m_finish.Shown) = (map.type == HangUpMapDiscoveryType.Discovery, map.type == HangUpMapDiscoveryType.Finish);
    }

    [Op]
    public void Btn_Choose()
    {
        if (Store.IsDisConvey) return;
        if (ItemInfo.isLocked)
        {
            Tips.CreateTipsText(this.GetText(LockedText));
            return;
        }
        Store.ChosenMap = Store.ChosenMap == ItemInfo.Index ? -1 : ItemInfo.Index;
        DispatchMethod.dispatchEvent(CampaignEvents.HangUpModuleUI_Map);
    }
}
