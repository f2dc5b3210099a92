namespace Lantern.Game.Legacy.Drum;

/// <summary>The pause of the lesson on the drums. Everything stands still, and the guide's page steps aside.</summary>
public class LessonPause : Component
{
    [Bound] public Node panel = null!;

    [Op] public void StopButton() => Pause(true);
    [Op] public void ContinueButton() => Pause(false);

    [Op]
    public void MenuButton()
    {
        Pause(false);
        ZGameClass.menuShowPanel = 0;
        ZGameClass.LoadScene(DrumBox.Menu);
    }

    protected override void OnFrame()
    {
        if (Stage.Current.IsUnattended && !panel.Shown) StopButton();
    }

    private void Pause(bool on)
    {
        panel.Shown = on;
        Now.Scale = on ? 0 : 1;
        ZSound.zSound?.TrySoundState(on ? 0 : 1);
        DispatchMethod.dispatchEvent(DrumEvents.GUI_FIGHT_PAUSE, on);
    }
}
