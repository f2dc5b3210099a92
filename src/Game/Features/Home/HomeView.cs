namespace Lantern.Game.Features.Home;

/// <summary>Yuanxiao's home: the room or the garden, with the companion in whichever is shown.</summary>
public class HomeView : UIBaseView
{
    public const string Template = "HomeView@01";

    [Bound] public Node room = null!, garden = null!, roomBadge = null!, gardenBadge = null!, meters = null!;
    [Bound] public CompanionFigure figure = null!;

    public HomeView() => m_UIBaseType = UIBaseType.HomeView;

    [Op]
    public void OnPlace(int outdoors)
    {
        (room.Shown, meters.Shown, garden.Shown) = (outdoors == 0, outdoors == 0, outdoors == 1);
        figure.Enter(outdoors == 1);
    }

    [Op] public void OnMeters() => meters.Shown = !meters.Shown;

    [Op] public override void OnClose() => CloseView(delayTime: 0);

    protected override void OnInit()
    {
        Listen(MainCityEvents.SC_PlayerRealLoaded, _ => Arrive());
        Later(ShowBadges, 0, every: 0.5f);
        Arrive();
    }

    private void ShowBadges()
    {
        var companion = CompanionVo.Instance;
        roomBadge.Shown = companion.IsDirty || companion.IsHungry || companion.IsSick;
        gardenBadge.Shown = companion.HasParcel || GuestModule.IsVisited || GuestModule.isShowWaterJug;
    }

    private static void Arrive() => RoleManager.Request(WorldEvents.CS_Hero_Inited, CompanionVo.UnitId);
}
