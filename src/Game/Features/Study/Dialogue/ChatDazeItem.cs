namespace Lantern.Game.Features.Study;

/// <summary>A line of the companion or of the player. Its Chinese note costs coins, and opens below it.</summary>
public class ChatDazeItem : Component
{
    private const float HeadRoom = 64, NoteRoom = 48, Margin = 16, NoteGap = 6;
    private static readonly Color GlyphColour = new(0.75f, 0.4f, 0.2f);

    [Bound] public Picture bubble = null!, head = null!;
    [Bound] public Label text = null!;
    [Bound] public Node m_Daze_Note_Container = null!, m_Daze_Note_Deactive = null!, m_Daze_Note_Active = null!;

    public ChatDazeInfo m_ChatDazeInfo = null!;

    /// <summary>The player is buying the line's note, which opens as soon as it is paid for.</summary>
    public bool isThisNoteOnClick;

    private string _voice = "";

    public virtual void SetData(ChatDazeInfo node)
    {
        var variants = node.Text.Split('#');
        var variant = Chance.Int(0, variants.Length);
        _voice = node.Speaker != SpeakerType.Daze ? "" : variant == 0 ? $"{node.Id}" : $"{node.Id}-{variant + 1}";
        Show(node, $"line{node.Id}", variants[variant], node.Speaker == SpeakerType.Daze ? "card" : "row_own", "glyph_user");
    }

    /// <summary>Arranges the line below its node, the companion's at the left and the player's at the right. Returns its height.</summary>
    public float LayOut(float width)
    {
        text.Wrap = width - HeadRoom - NoteRoom - 2 * Margin;
        (bubble.Width, bubble.Height) = (text.TextWidth + 2 * Margin, text.TextHeight + 1.5f * Margin);
        text.Node.Position = new Vector3((text.Wrap - text.TextWidth) / 2, 0, 0);

        // A tap on the head beside the bubble counts as well.
        var side = m_ChatDazeInfo.Speaker == SpeakerType.Daze ? -1 : 1;
        var touch = bubble.Node.Get<Box>()!;
        (touch.Size, touch.Centre) = (new Vector3(bubble.Width + HeadRoom, bubble.Height, 0), new Vector3(side * HeadRoom / 2, 0, 0));

        Vector3 Inset(float way) => new(side * (width / 2 - way), -bubble.Height / 2, 0);
        head.Node.Position = Inset(HeadRoom / 2);
        bubble.Node.Position = Inset(HeadRoom + bubble.Width / 2);
        m_Daze_Note_Deactive.Position = m_Daze_Note_Active.Position = Inset(HeadRoom + bubble.Width + NoteRoom / 2);
        if (m_Daze_Note_Container.Children is not [var note, ..] || note.Get<Picture>() is not { } paper) return bubble.Height;

        m_Daze_Note_Container.Position =
            new Vector3(side * (width / 2 - HeadRoom - paper.Width / 2), -bubble.Height - NoteGap - paper.Height / 2, 0);
        return bubble.Height + NoteGap + paper.Height;
    }

    /// <summary>Plays the companion's voice. The player's lines have none.</summary>
    public void Speak() => GameMusicSpace.Static_PlayAudioByName(_voice, MusicSpaceType.chatDazeRepeatClip);

    [Op] public virtual void OnClickThisOption() => Speak();

    [Op]
    public void OnClickDeactiveNote()
    {
        OpenNote<ChatDazeNote>("ChatDazeNote@01")?.Init(this);
        Node.Above<ChatDaze>()!.Reveal(this);
    }

    [Op]
    public void OnClickActiveNote()
    {
        OpenNote<ChatDazeNoteActive>("ChatDazeNoteActive@01")?.Init(m_ChatDazeInfo);
        Node.Above<ChatDaze>()!.Reveal(this);
    }

    public void OnNoteSuccess(int id)
    {
        if (id != m_ChatDazeInfo.Id) return;
        ShowNoteMark();
        if (!isThisNoteOnClick) return;
        isThisNoteOnClick = false;
        OnClickActiveNote();
    }

    protected void Show(ChatDazeInfo node, string name, string said, string paper, string glyph)
    {
        (m_ChatDazeInfo, Node.Name, text.Text, bubble.Name) = (node, name, ChatDazeInfo.Shown(said), paper);
        var isCompanion = node.Speaker == SpeakerType.Daze;
        (head.Pack, head.Name) = isCompanion ? ("head_bigicon_Common", "yuanxiao") : ("common_Common", glyph);
        if (!isCompanion) (head.Color, head.Width, head.Height) = (GlyphColour, 32, 32);
        ShowNoteMark();
    }

    private void ShowNoteMark()
    {
        var (hasNote, isPaid) = (m_ChatDazeInfo.Note != null, ChatDaze.DialogueCheckList.GetValueOrDefault(m_ChatDazeInfo.Id));
        (m_Daze_Note_Deactive.Shown, m_Daze_Note_Active.Shown) = (hasNote && !isPaid, hasNote && isPaid);
    }

    // One note is open at a time; a second tap on its mark closes it.
    private T? OpenNote<T>(string template) where T : Component
    {
        var wasOpen = m_Daze_Note_Container.Below<T>().Count > 0;
        DispatchMethod.dispatchEvent(StudyCommand.CC_OnCleanUpNote);
        return wasOpen ? null : m_Daze_Note_Container.AddRow<T>(template);
    }
}

/// <summary>Something that the player may say.</summary>
public class ChatDazeOption : ChatDazeItem
{
    public override void SetData(ChatDazeInfo node) =>
        Show(node, $"option{node.Id}", node.Text, "card_selected", node.NeedSpeak ? "glyph_mic" : "glyph_chat");

    [Op] public override void OnClickThisOption() => DispatchMethod.dispatchEvent(StudyCommand.CC_SelectChatDazeOption, m_ChatDazeInfo.Id);
}
