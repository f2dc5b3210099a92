namespace Lantern.Game.Features.Home;

/// <summary>What the props of the garden do when they are tapped.</summary>
public class ClickViewOutDoor : ClickView
{
    private const int ShipAsleep = 10011, ShipResting = 10012, Locked = 10013;

    /// <summary>False while the opening picture book shows.</summary>
    [Lasts(One.Login)] public static bool isEnterGame = true;

    /// <summary>The jug has been tapped and is not back in its place yet.</summary>
    [Lasts(One.Login)] public static bool isClickWaterJug;

    [Bound] public HomeProp MailBox = null!, frog = null!, smoke = null!, waterJug = null!, ship = null!,
        gate = null!, WoodDoorLock = null!;
    [Bound] public Node water = null!, parcel = null!, dusk = null!;
    [Bound] public List<Tween> treasures = [];

    /// <summary>Where the jug stands, and where it pours.</summary>
    public Vector3 jugHome, jugPouring;

    // The bush is open and ignores taps until it closes (despite the name); the frog has not vanished yet.
    private bool enableToClick, isFrogExist;

    /// <summary>The ship can start an exploration now.</summary>
    public static bool IsShipReady => isDisConveyActivation && StudyModule.isCanSearch && !StudyModule.isInSearch;

    private static bool isDisConveyActivation => !LockFunction.Instance.IsLock(ModuleType.StudyModule, false);

    public void OnClickWaterJug()
    {
        if (isClickWaterJug) return;
        RoleManager.Request(GuestCommand.CS_Watering);
        isClickWaterJug = true;
        Run(Watering());
    }

    protected override void OnShown()
    {
        base.OnShown();
        Hear(HomeEvents.GoToExplore, _ => StartShip());
        Follow(HomeEvents.CC_Hero_State, () =>
        {
            var isMailBoxOpen = parcel.Shown = Companion.HasParcel;
            MailBox.Show(isMailBoxOpen ? "MailBox_open" : "MailBox");
        });
        Follow(GuestCommand.CC_ResetWaterJug, () => waterJug.Node.Shown = GuestModule.isShowWaterJug || isClickWaterJug);
        Follow(StudyCommand.CC_Refresh_Search, () =>
        {
            ship.Node.Shown = !StudyModule.isInSearch;
            ship.Show(isDisConveyActivation ? "ActiveShip" : "DeactiveShip");
        });
        (isFrogExist, enableToClick, frog.Node.Shown, smoke.Node.Shown, water.Shown) = (true, false, true, false, false);
        foreach (var treasure in treasures)
        {
            treasure.Enabled = false;
            treasure.Rewind();
        }
        waterJug.Node.StopTweens();
        (waterJug.Node.Position, waterJug.Node.Angles) = (jugHome, Vector3.Zero);
        frog.Show("frog_1");
    }

    protected override void OnHidden()
    {
        base.OnHidden();
        isClickWaterJug = false;
    }

    protected override void OnFrame() => dusk.Shown = DayToNight.IsNightAt(MainModule.nowHour);

    protected override void OnTapped(Node prop)
    {
        switch (prop.Name)
        {
            case "MailBox": OnClickMailBox(); break;
            case "bush": OnClickTreasureBox(); break;
            case "frog": OnClickFrog(); break;
            case "waterJug": OnClickWaterJug(); break;
            case "ship": StartShip(); break;
            case "gate" or "WoodDoorLock": OnClickWoodDoor(); break;
        }
    }

    private void OnClickMailBox()
    {
        Sound("mailbox_opened");
        RoleManager.Request(AppEvents.CS_GetItem, MailBox.Node.Name);
    }

    private void OnClickTreasureBox()
    {
        if (!enableToClick) Run(Rummaging());
    }

    private void OnClickFrog()
    {
        if (isFrogExist) Run(Vanishing());
    }

    private void OnClickWoodDoor()
    {
        if (!isEnterGame) return;
        Sound("chain");
        WoodDoorLock.Shake();
        if (gate.IsGrey) gate.OnClick();
        else CommonTipsView.Create(Locked);
    }

    private void StartShip()
    {
        if (!isDisConveyActivation || !StudyModule.isCanSearch)
        {
            Sound(isDisConveyActivation ? "startup_failed" : "startup_failed2");
            CommonTipsView.Create(isDisConveyActivation ? ShipResting : ShipAsleep);
            return;
        }
        SDKDataManager.ETGoUmengEvent("explore_start", new Dictionary<string, string> { ["location"] = $"{ChatDaze.ChatDaze_PlotID}" });
        Sound("door_activated");
        ResourcesManager.Load("TipsShipAnimation@0");
        StudyModule.gotoExplore();
    }

    private IEnumerator<Rest> Rummaging()
    {
        enableToClick = true;
        Sound("bush");
        treasures.ForEach(treasure => treasure.Forward());
        yield return Rest.Seconds(1);
        treasures.ForEach(treasure => treasure.Back());
        yield return Rest.Seconds(0.5f);
        enableToClick = false;
    }

    private IEnumerator<Rest> Vanishing()
    {
        isFrogExist = false;
        frog.Show("frog_3");
        yield return Rest.Seconds(0.4f);
        Sound("frog_croak");
        frog.Show("frog_2");
        yield return Rest.Seconds(0.3f);
        (frog.Node.Shown, smoke.Node.Shown) = (false, true);
        Sound("frog_smoke");
        smoke.Show("smoke1");
        yield return Rest.Seconds(0.3f);
        smoke.Show("smoke2");
        yield return Rest.Seconds(0.2f);
        smoke.Node.Shown = false;
    }

    private IEnumerator<Rest> Watering()
    {
        var jug = waterJug.Node;
        jug.MoveTo(jugPouring, 0.7f, Ease.InOut);
        yield return Rest.Seconds(0.7f);
        jug.TurnTo(new Vector3(0, 0, 35), 0.3f);
        yield return Rest.Seconds(0.3f);
        water.Shown = true;
        Sound("watering");
        yield return Rest.Seconds(1.2f);
        water.Shown = false;
        DispatchMethod.dispatchEvent(GuestCommand.CC_ResetPlantingLandShow);
        jug.TurnTo(Vector3.Zero, 0.3f);
        jug.MoveTo(jugHome, 0.7f, Ease.InOut);
        yield return Rest.Seconds(0.7f);
        isClickWaterJug = false;
        DispatchMethod.dispatchEvent(GuestCommand.CC_ResetWaterJug);
    }
}

/// <summary>The animation of the ship's departure, which closes itself at its end.</summary>
public class TipsShipAnimation : Component
{
    protected override void OnShown() => Later(Node.Get<DisappearTips>()!.OnClick, Node.Below<MoveTween>()[0].Length);
}
