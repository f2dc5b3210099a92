namespace Lantern.Game.Legacy.Drum;

/// <summary>The root of a scene of the box: clears away the screens of the one before, and may have music of its own.</summary>
public class DrumScene : Component
{
    public string music = "";

    protected override void OnMade()
    {
        DrumBox.ClearViews();
        Stage.Current.KeepPicture();
        Node.Get<Panel>()?.ArriveWhole();
        DispatchMethod.dispatchEvent(DrumEvents.GUI_MODEL_ADD);
    }

    protected override void OnFirst()
    {
        if (music != "") ZSound.zSound?.PlaySound(music, true, SourceType.Bg, 1);
    }
}
