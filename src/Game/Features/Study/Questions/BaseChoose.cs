namespace Lantern.Game.Features.Study;

/// <summary>One option of a question or a quiz: a text, a picture or a sound, with its mark once it is judged.</summary>
public class BaseChoose : Component
{
    [Bound] public Picture card = null!;
    [Bound] public Label Label = null!, letter = null!;
    [Bound] public QuestionMedia Texture = null!;
    [Bound] public AudioObject Audio = null!;
    [Bound] public Node RightFlag = null!, ErrorFlag = null!;

    public string id = "";

    private const float SlideFrom = -60, SlideSeconds = 0.3f;

    public bool IsJudged => RightFlag.Shown || ErrorFlag.Shown;

    public void refresh(string id, SQuestionType kind, string content)
    {
        (this.id, card.Name) = (id, "card");
        RightFlag.Shown = ErrorFlag.Shown = false;

        if (kind == SQuestionType.Audio && StudyWidgets.IsDeaf) kind = SQuestionType.Content;
        Label.Text = kind == SQuestionType.Content ? StudyWidgets.Marked(content) : "";
        (Texture.Node.Shown, Audio.Node.Shown) = (kind == SQuestionType.Image, kind == SQuestionType.Audio);
        if (Texture.Node.Shown) Texture.loadImageFile(content);
        if (Audio.Node.Shown) Audio.refresh(content);
    }

    /// <summary>Comes in from below, over its place in the grid.</summary>
    public void SlideIn()
    {
        card.Node.Position = new Vector3(0, SlideFrom, 0);
        card.Node.MoveTo(Vector3.Zero, SlideSeconds, Ease.OutBack);
    }

    public void setOver(bool isRight)
    {
        (RightFlag.Shown, ErrorFlag.Shown, card.Name) = (isRight, !isRight, isRight ? "card_selected" : "card_off");
        if (!isRight) card.Node.Shake(new Vector3(10, 0, 0), 0.5f);
        GameMusicSpace.Static_PlayAudioByName(isRight ? "answer_right" : "answer_error", MusicSpaceType.questionAudioClip);
    }

    [Op]
    public void clickChoose()
    {
        Node.Above<AnswerObject>()?.clickChoose(this);
        Node.Above<QuestionAnsweringPanel>()?.Choose(this);
    }
}
