namespace Lantern.Game.Features.Study;

/// <summary>Offers the Chinese note of a line for coins.</summary>
public class ChatDazeNote : Component
{
    [Bound] public Label noteGoldNumber = null!;

    private ChatDazeItem thisParent = null!;

    public void Init(ChatDazeItem item) => (thisParent, noteGoldNumber.Text) = (item, $"× {DialoguePayments.Price}");

    [Op]
    public void OnClickYesButton() =>
        thisParent.isThisNoteOnClick |= DialoguePayments.Ask(DeductGoldType.UnlockNote, thisParent.m_ChatDazeInfo.Id);

    [Op] public void OnClickNoButton() => DispatchMethod.dispatchEvent(StudyCommand.CC_OnCleanUpNote);
}

/// <summary>The Chinese note of a line, once it is paid for.</summary>
public class ChatDazeNoteActive : Component
{
    private const float Margin = 28;

    [Bound] public Label noteText = null!;

    public void Init(ChatDazeInfo node)
    {
        noteText.Text = ChatDazeInfo.Shown(node.Note ?? "");
        var paper = Node.Get<Picture>()!;
        (paper.Width, paper.Height) = (noteText.TextWidth + Margin, noteText.TextHeight + Margin / 2);
        noteText.Node.Position = new Vector3((noteText.Wrap - noteText.TextWidth) / 2, 0, 0);
    }
}
