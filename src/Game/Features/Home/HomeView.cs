namespace Lantern.Game.Features.Home;

/// <summary>Yuanxiao's home: the room or the garden, with the companion in whichever is shown.</summary>
public class HomeView : UIBaseView
{
    public const string Template = "HomeView@01";

    // The scene of the first visit. Gifts are held back until it is over.
    private const string FirstVisit = "home";

    // For so many seconds after a window over the home has closed, Escape is ignored: an extra press was still meant for that window.
    private const float EscapeRests = 0.8f;

    [Bound] public Node close = null!, room = null!, garden = null!, roomBadge = null!, gardenBadge = null!, meters = null!, plots = null!;
    [Bound] public Toggle tabGarden = null!;
    [Bound] public CompanionFigure figure = null!;
    [Bound] public HouseCat nobody = null!;

    private float _coveredAt = -EscapeRests;

    public HomeView() => m_UIBaseType = UIBaseType.HomeView;

    /// <summary>The next visit begins in the garden. The player's very first visit always begins in the room.</summary>
    [field: Lasts(One.Login)] public static bool BeginsOutdoors { get; set; }

    /// <summary>Something in the room needs the player.</summary>
    public static bool RoomCalls => CompanionVo.Instance is { IsDirty: true } or { IsHungry: true } or { IsSick: true };
    public static bool GardenCalls => CompanionVo.Instance.HasParcel || GuestModule.IsVisited || GuestModule.isShowWaterJug;

    [Op]
    public void OnPlace(int outdoors)
    {
        (room.Shown, meters.Shown, garden.Shown) = (outdoors == 0, outdoors == 0, outdoors == 1);
        figure.Enter(outdoors == 1);
        nobody.Enter(outdoors == 1);
    }

    /// <summary>Leads from the room to the garden.</summary>
    public void GoOut() => tabGarden.Value = true;

    [Op] public void OnMeters() => meters.Shown = !meters.Shown;

    [Op]
    public override void OnClose()
    {
        if (!Keys.Down("Escape") || Now.Real >= _coveredAt + EscapeRests) CloseView(delayTime: 0);
    }

    protected override void OnInit()
    {
        MainModule.instance?.HoldsRewards = !CheckTriggerTime.HasSeen(PlotTriggerKey.PlotBegin, FirstVisit);
        MakeSoon(() => Content.Make("HomePlots@01", plots));
        MakeSoon(() => Content.Make("HomeMoods@01", Node));
        Listen(MainCityEvents.SC_PlayerRealLoaded, _ => Arrive());
        Later(ShowBadges, 0, every: 0.5f);
        Later(NoteCover, 0, every: 0.1f);
        if (BeginsOutdoors && CheckTriggerTime.HasSeen(PlotTriggerKey.PlotBegin, FirstVisit)) GoOut();
        BeginsOutdoors = false;
        Arrive();
    }

    protected override void OnGone()
    {
        base.OnGone();
        MainModule.instance?.HoldsRewards = false;
    }

    private void ShowBadges() => (roomBadge.Shown, gardenBadge.Shown) = (RoomCalls, GardenCalls);

    private void NoteCover()
    {
        if (Stage.Current.Under(Stage.Current.ScreenPoint(close)) != close) _coveredAt = Now.Real;
    }

    private static void Arrive() => RoleManager.Request(WorldEvents.CS_Hero_Inited, CompanionVo.UnitId);
}
