/*
 * Slides a closed letter in, swaps its cover for the page when the open button is tapped, and
 * leaves after the confirm button. Each tap handler disables its own button and hands the next
 * stage to a delayed call. The last stage closes the view and then dispatches
 * UI_BEGINNING_PICTURES_END.
 */
namespace Lantern.Game.Story;

/// <summary>The letter that welcomes a new player: it slides in, is opened, read and confirmed.</summary>
public class FirstEnvelopPanel : UIBaseView
{
    public const string Template = "FirstEnvelopPanel@01";

    private const float Seconds = 0.2f, DropHeight = 600;

    [Bound] public Node nodeCover = null!, nodeOpenEffect1 = null!, nodeOpenEffect2 = null!, nodeLetter = null!;
    [Bound] public Box btnOpen = null!, btnConfirm = null!;
    [Bound] public Label greeting = null!;

    [Op]
    public void OnClickOpenLetter()
    {
        // Disabled before the 0.2 second delay, so a second tap in that time can't queue
        // ShowLetter twice.
        btnOpen.Enabled = false;
        nodeOpenEffect1.StopTweens();
        nodeOpenEffect2.StopTweens();
        nodeOpenEffect1.ScaleTo(new Vector3(1.5f, 1.5f, 1), Seconds);
        AudioManager.Instance.PlaySound(AudioType.Sound_UI, "OpenMail");
        Later(ShowLetter, Seconds);
    }

    [Op]
    public void OnClickConfirm()
    {
        btnConfirm.Enabled = false;
        Later(Leave, Seconds);
    }

    protected override void OnAwake()
    {
        m_UIBaseType = UIBaseType.CharacterCreatePanel;
        var name = RoleManager.Instance.GetName();
        greeting.Text = DisplayLanguage.Pick($"{name}：", $"Dear {name},");
        // Placed at y 600 before the move starts; OutBack carries it slightly past zero before it
        // settles.
        nodeCover.Position = new Vector3(0, DropHeight, 0);
        nodeCover.MoveTo(Vector3.Zero, Seconds, Ease.OutBack);
    }

    private void ShowLetter()
    {
        (nodeCover.Shown, nodeLetter.Shown) = (false, true);
        SDKDataManager.letter_of_direv();
    }

    private void Leave()
    {
        CloseView();
        DispatchMethod.dispatchEvent(StoryEvents.UI_BEGINNING_PICTURES_END);
    }
}
