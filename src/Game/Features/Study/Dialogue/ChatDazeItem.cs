namespace Lantern.Game.Features.Study;

/// <summary>A line of the companion or of the player, or something that the player may say. Its Chinese note costs coins.</summary>
public class ChatDazeItem : Component
{
    private const int NotePriceRow = 159;
    private const float HeadRoom = 64, NoteRoom = 48, Margin = 16;
    private static readonly Color GlyphColour = new(0.75f, 0.4f, 0.2f);

    [Bound] public Picture bubble = null!, head = null!;
    [Bound] public Label text = null!;
    [Bound] public Node m_Note_Deactive = null!;

    public ChatDazeInfo m_ChatDazeInfo = null!;

    private string _said = "", _voice = "";
    private bool _isOption;

    public void SetData(ChatDazeInfo node, bool isOption)
    {
        var variants = isOption ? [node.Text] : node.Text.Split('#');
        var variant = Chance.Int(0, variants.Length);
        (m_ChatDazeInfo, _isOption, _said) = (node, isOption, ChatDazeInfo.Shown(variants[variant]));
        _voice = node.Speaker != SpeakerType.Daze ? "" : variant == 0 ? $"{node.Id}" : $"{node.Id}-{variant + 1}";
        Node.Name = $"{(isOption ? "option" : "line")}{node.Id}";
        bubble.Name = isOption ? "card_selected" : node.Speaker == SpeakerType.Daze ? "card" : "row_own";
        (head.Pack, head.Name) = node.Speaker == SpeakerType.Daze
            ? ("head_bigicon_Common", "yuanxiao")
            : ("common_Common", !isOption ? "glyph_user" : node.NeedSpeak ? "glyph_mic" : "glyph_chat");
        if (node.Speaker != SpeakerType.Daze) (head.Color, head.Width, head.Height) = (GlyphColour, 32, 32);
    }

    /// <summary>Hangs from its own place, the companion at the left and the player at the right. Returns its height.</summary>
    public float LayOut(float width)
    {
        var hasNote = ChatDaze.UnlockedNotes.Contains(m_ChatDazeInfo.Id);
        m_Note_Deactive.Shown = !hasNote && m_ChatDazeInfo.Note != null;
        text.Wrap = width - HeadRoom - NoteRoom - 2 * Margin;
        text.Text = hasNote ? $"{_said}\n[8A3A26]{ChatDazeInfo.Shown(m_ChatDazeInfo.Note ?? "")}[-]" : _said;
        (bubble.Width, bubble.Height) = (text.TextWidth + 2 * Margin, text.TextHeight + 1.5f * Margin);
        text.Node.Position = new Vector3((text.Wrap - text.TextWidth) / 2, 0, 0);
        bubble.Node.Get<Box>()!.Size = new Vector3(bubble.Width, bubble.Height, 0);

        var side = m_ChatDazeInfo.Speaker == SpeakerType.Daze ? -1 : 1;
        Vector3 Inset(float way) => new(side * (width / 2 - way), -bubble.Height / 2, 0);
        head.Node.Position = Inset(HeadRoom / 2);
        bubble.Node.Position = Inset(HeadRoom + bubble.Width / 2);
        m_Note_Deactive.Position = Inset(HeadRoom + bubble.Width + NoteRoom / 2);
        return bubble.Height;
    }

    /// <summary>Lets the companion be heard; what the player says is for him to read.</summary>
    public void Speak() => GameMusicSpace.Static_PlayAudioByName(_voice, MusicSpaceType.chatDazeRepeatClip);

    [Op]
    public void OnClickThisOption()
    {
        if (_isOption) DispatchMethod.dispatchEvent(StudyCommand.CC_SelectChatDazeOption, m_ChatDazeInfo.Id);
        else Speak();
    }

    [Op]
    public void OnClickThisNote()
    {
        var price = ConfigManager.Instance.GetConfigureNode(NotePriceRow)?.AsInt;
        Tips.CreateTipsBox(() => DialoguePayments.Ask(DeductGoldType.UnlockNote, m_ChatDazeInfo.Id),
            DisplayLanguage.Pick($"花 {price} 铜钱看这句的中文？", $"See this line in Chinese for {price} coins?"));
    }
}
