namespace Lantern.Game.Features.Campaign;

/// <summary>A land in the discovery's list; a tap chooses it.</summary>
public class HangUpMapItem : PoolItemBase
{
    private const int AwayText = 66074, LockedText = 66053;
    private const float TickSeconds = 0.5f;

    /// <summary>The land chosen for the next discovery; -1 for none.</summary>
    [Lasts(One.Login)] public static int m_ChooseIndex = -1;

    [Bound] public Picture m_bg = null!, m_level = null!;
    [Bound] public Label m_name = null!, m_description = null!, m_unlockDescription = null!, m_weather = null!, m_timer = null!;
    [Bound] public Label m_countdown = null!, m_point = null!;
    [Bound] public List<Picture> m_stars = [];
    [Bound] public Node m_lock = null!, m_Discovery = null!, m_finish = null!, m_Choose = null!, m_NotChoose = null!;
    public HangUpMapItemInfo ItemInfo = null!;

    private static HangUpModeleVo Store => HangUpModeleVo.Instance;

    public override void SetInit(object obj)
    {
        var map = ItemInfo = (HangUpMapItemInfo)obj;
        Node.Name = $"Map{map.Index}";
        (m_bg.Name, m_bg.Gray, m_lock.Shown) = (map.Row.icon, map.isLocked, map.isLocked);
        m_name.SetText(map.Row.name);
        m_level.Color = map.levelColour;
        (m_description.Text, m_unlockDescription.Text, m_weather.Text, m_timer.Text) =
            (map.description, map.unlockDescription, map.weatherDes, map.timerDes);
        (m_description.Node.Shown, m_timer.Node.Shown, m_unlockDescription.Node.Shown) = (!map.isLocked, !map.isLocked, map.isLocked);
        m_stars.Select(star => star.Node).ShowFirst(map.Row.difficulty);
        (m_Discovery.Shown, m_finish.Shown) = (map.type == HangUpMapDiscoveryType.Discovery, map.type == HangUpMapDiscoveryType.Finish);
        m_Choose.Shown = map.Index == m_ChooseIndex || map == Store.DisConveyMap;
        m_NotChoose.Shown = !m_Choose.Shown && (map.isLocked || Store.IsDisConvey);
        OnCountDown();
    }

    [Op]
    public void Btn_Choose()
    {
        if (Store.IsDisConvey || ItemInfo.isLocked)
        {
            Tips.CreateTipsText(this.GetText(Store.IsBack ? HangUpModule.BackText : Store.IsDisConvey ? AwayText : LockedText));
            return;
        }
        m_ChooseIndex = m_ChooseIndex == ItemInfo.Index ? -1 : ItemInfo.Index;
        DispatchMethod.dispatchEvent(HangUpModule.UI_Map);
    }

    protected override void OnInit() => Later(OnCountDown, TickSeconds, every: TickSeconds);

    private void OnCountDown()
    {
        if (ItemInfo is not { type: HangUpMapDiscoveryType.Discovery }) return;
        (m_countdown.Text, m_point.Text) = (CommonFunction.DeltaGameTimeDes(ItemInfo.finishGameTime1), CommonFunction.Pointing());
    }
}
