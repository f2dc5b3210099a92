namespace Lantern.Game.Features.Study;

/// <summary>One option of a question or a quiz, with its mark once it is judged.</summary>
public abstract class BaseChoose : Component
{
    [Bound] public Picture card = null!;
    [Bound] public Label letter = null!;
    [Bound] public Node RightFlag = null!, ErrorFlag = null!;

    public string id = "";

    private const float SlideFrom = -60, SlideSeconds = 0.3f;
    private static readonly Color Right = Color.Parse("A6E3B4");

    public bool IsJudged => RightFlag.Shown || ErrorFlag.Shown;

    public void refresh(string id, string content)
    {
        (this.id, card.Name, card.Color) = (id, "card", Color.White);
        RightFlag.Shown = ErrorFlag.Shown = false;
        Takes(true);
        Show(content);
    }

    /// <summary>Takes no more taps until it shows another option.</summary>
    public void unClick() => Takes(false);

    /// <summary>Comes in from below, over its place in the grid.</summary>
    public void SlideIn()
    {
        card.Node.Position = new Vector3(0, SlideFrom, 0);
        card.Node.MoveTo(Vector3.Zero, SlideSeconds, Ease.OutBack);
    }

    public void setOver(bool isRight)
    {
        (RightFlag.Shown, ErrorFlag.Shown, card.Name) = (isRight, !isRight, isRight ? "card_selected" : "card_off");
        card.Node.StopTweens();                 // it may still slide in
        card.Node.Position = Vector3.Zero;
        if (!isRight) card.Node.Shake(new Vector3(10, 0, 0), 0.5f);
        GameMusicSpace.Static_PlayAudioByName(isRight ? "answer_right" : "answer_error", MusicSpaceType.questionAudioClip);
    }

    /// <summary>Marks the option as the one that would have been right.</summary>
    public void Reveal() => (RightFlag.Shown, card.Color) = (true, Right);

    [Op]
    public void clickChoose()
    {
        Node.Above<AnswerObject>()?.clickChoose(this);
        Node.Above<QuestionAnsweringPanel>()?.Choose(this);
    }

    protected abstract void Show(string content);

    private void Takes(bool taps) => Node.Get<Box>()?.Enabled = taps;
}

public class TextChoose : BaseChoose
{
    [Bound] public Label Label = null!;

    protected override void Show(string content) => Label.Text = StudyWidgets.Marked(content);
}

public class ImageChoose : BaseChoose
{
    [Bound] public QuestionMedia Texture = null!;

    protected override void Show(string content) => Texture.loadImageFile(content);
}

public class AudioChoose : BaseChoose
{
    [Bound] public AudioObject Audio = null!;

    protected override void Show(string content) => Audio.refresh(content);
}
