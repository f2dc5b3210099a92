namespace Lantern.Game.Features.Home;

/// <summary>What the props of the room do when they are tapped.</summary>
public class ClickViewInDoor : HomePiece
{
    /// <summary>The study lies over the room and takes the taps.</summary>
    public static bool isDeactiveClickInDoor;

    [Bound] public Node lightTV = null!, cover = null!, dusk = null!;
    [Bound] public HomeProp lamp = null!;

    private bool _isLit;

    protected override void OnShown() => Hear(HomeEvents.CC_Get_Indoor_GameObject, OnTapped);

    // The house's light is switched by the hour too.
    protected override void OnFrame()
    {
        dusk.Shown = !DayToNight.isOpenLight && DayToNight.EndingAt(MainModule.nowHour) == "-night";
        if (DayToNight.isOpenLight != _isLit) lamp.Show((_isLit = DayToNight.isOpenLight) ? "lamp_on" : "lamp_off");
    }

    private void OnTapped(object? tapped)
    {
        if (isDeactiveClickInDoor || tapped is not Node node || node.Get<HomeProp>() is not { } prop) return;
        switch (node.Name)
        {
            case "dogBed" or "cushion" or "teapoy" or "bowl":
                Sound("shaking");
                break;
            case "couch1" or "couch2":
                prop.Flip(node.Name, node.Name + "_up");
                Sound("couch");
                break;
            case "sideTable1":
                prop.Flip(node.Name, node.Name + "_open");
                Sound("drawer_opened");
                break;
            case "fridge1":
                Sound(prop.Flip("fridge1_up_close", "fridge1_up_open") ? "fridge_opened" : "fridge_closed");
                break;
            case "tv" or "remoteControl":
                Sound((lightTV.Shown = !lightTV.Shown) ? "TV" : "");
                break;
            case "potty":
                Sound((cover.Shown = !cover.Shown) ? "toilet_seat_up" : "toilet_seat_down");
                break;
            case "lamp":
                DayToNight.isOpenLight = !DayToNight.isOpenLight;
                if (!DayToNight.isLockLightSound) Sound(DayToNight.isOpenLight ? "sound_light_on" : "sound_light_off");
                break;
            case "photoFrame1" or "photoFrame2" or "photoFrame3":
                ResourcesManager.Load(PhotoFrameShow.Template)?.Get<PhotoFrameShow>()?.Init(node.Name);
                Sound("zoom_in_picture");
                break;
            case "goStudyRoomButton":
                Sound("study");
                StudyModule.gotoStudyHouse();
                break;
        }
    }
}

/// <summary>A picture of the wall, seen from near.</summary>
public class PhotoFrameShow : Component
{
    public const string Template = "TipsPhotoFrame@0";

    [Bound] public Picture photoFrame = null!;

    public void Init(string frame) => photoFrame.Name = frame;
}
