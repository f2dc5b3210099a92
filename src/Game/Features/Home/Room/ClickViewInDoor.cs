/*
 * Tells the tapped prop by its node's name and answers with a new look, a sound or both. The lamp
 * goes a longer way: a tap only changes the shared light flag through CLight, and the frame loop
 * then notices the change and redraws lamp and glow. A change of the flag from elsewhere is
 * therefore shown too.
 */
namespace Lantern.Game.Features.Home;

/// <summary>What the props of the room do when they are tapped.</summary>
public class ClickViewInDoor : ClickView
{
    /// <summary>The study lies over the room and takes the taps.</summary>
    public static bool isDeactiveClickInDoor => StudyModule.inStudyHouse;

    /// <summary>
    /// Whether the TV is on or the potty's lid is up is kept nowhere but in Shown of lightTV and
    /// cover. The TV event sets the same node, so the next tap flips whatever the event left.
    /// </summary>
    [Bound] public Node lightTV = null!, cover = null!, dusk = null!;

    /// <summary>The light that the lit lamp throws on floor and wall.</summary>
    [Bound] public Node bottomLights = null!;

    [Bound] public HomeProp lamp = null!;

    /// <summary>
    /// The light as last drawn. It starts as false, so a light that is already on is drawn in the
    /// first frame, while one that is off leaves the looks as they are.
    /// </summary>
    private bool _isLit;

    protected override void OnShown()
    {
        base.OnShown();
        Hear(HomeEvents.C_OpenTV, isOn => lightTV.Shown = isOn is true);
    }

    // The light is not only switched by a tap, but also by the hour.
    protected override void OnFrame()
    {
        // Stands before the early return because the hour can turn to night without the light
        // being switched.
        dusk.Shown = !DayToNight.isOpenLight && DayToNight.IsNightAt(MainModule.nowHour);
        if (DayToNight.isOpenLight == _isLit) return;
        _isLit = bottomLights.Shown = DayToNight.isOpenLight;
        lamp.Show(_isLit ? "lamp_on" : "lamp_off");
    }

    protected override void OnTapped(Node node)
    {
        // A node without a HomeProp is ignored, even if its name is listed below.
        if (isDeactiveClickInDoor || node.Get<HomeProp>() is not { } prop) return;
        switch (node.Name)
        {
            case "dogBed" or "cushion" or "teapoy" or "bowl":
                Sound("shaking");
                break;
            case "couch1" or "couch2":
                prop.Flip(node.Name, node.Name + "_up");
                Sound("couch");
                break;
            case "sideTable1" or "sideTable2":
                prop.Open();
                Sound("drawer_opened");
                break;
            case "fridge1":
                // The result says whether the fridge is open after this tap, and so picks the
                // sound.
                var isFridgeOpen = prop.Open("_close");
                Sound(isFridgeOpen ? "fridge_opened" : "fridge_closed");
                break;
            case "tv" or "remoteControl":
                var isTVOpen = lightTV.Shown = !lightTV.Shown;
                Sound(isTVOpen ? "TV" : "");
                break;
            case "potty":
                var isToiletOpen = cover.Shown = !cover.Shown;
                Sound(isToiletOpen ? "toilet_seat_up" : "toilet_seat_down");
                break;
            case "lamp":
                // Nothing is drawn here; OnFrame sees that the flag differs from _isLit and does
                // it.
                if (DayToNight.isOpenLight) CLight.closeLight();
                else CLight.openLight();
                break;
            case "photoFrame1" or "photoFrame2" or "photoFrame3":
                ResourcesManager.Load(PhotoFrameShow.Template)?.Get<PhotoFrameShow>()?.Init(node.Get<PhotoFrameSmallView>()!);
                Sound("zoom_in_picture");
                break;
            case "goStudyRoomButton":
                Sound("study");
                StudyModule.gotoStudyHouse();
                break;
        }
    }
}

/// <summary>The light of the house.</summary>
public static class CLight
{
    public static void openLight() => Switch(true, "sound_light_on");
    public static void closeLight() => Switch(false, "sound_light_off");

    /// <summary>
    /// The lock silences only the sound; the flag is set in any case. Nothing compares it with the
    /// old state, so switching on a lit lamp plays the sound again.
    /// </summary>
    private static void Switch(bool on, string sound)
    {
        DayToNight.isOpenLight = on;
        if (!DayToNight.isLockLightSound) GameMusicSpace.Static_PlayAudioByName(sound, MusicSpaceType.Default);
    }
}
