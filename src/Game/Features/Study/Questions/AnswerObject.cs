namespace Lantern.Game.Features.Study;

/// <summary>
/// The options of a question: texts, pictures or sounds, each kind in a grid of its own. It takes one choice, and has it judged by the
/// server or by the practice's key.
/// </summary>
public class AnswerObject : Component
{
    [Bound] public Grid TextObject = null!, ImageObject = null!, AudioObject = null!;
    [Bound] public List<BaseChoose> TextChooses = [], ImageChooses = [], AudioChooses = [];

    public LAnswerKey local_answer;
    public BaseChoose? lastChoose;

    /// <summary>The options of the question that is shown.</summary>
    public List<BaseChoose> lastChooses = [];

    public Action<bool>? clickFunc;

    public void refresh(QuestionPage page, Action<bool> judged)
    {
        (local_answer, lastChoose, clickFunc) = (page.right_key, null, judged);
        var kind = page.answer_type == SQuestionType.Audio && StudyWidgets.IsDeaf ? SQuestionType.Content : page.answer_type;
        showPage(TextObject, TextChooses, kind == SQuestionType.Content, page.Options);
        showPage(ImageObject, ImageChooses, kind == SQuestionType.Image, page.Options);
        showPage(AudioObject, AudioChooses, kind == SQuestionType.Audio, page.Options);
    }

    public void clickChoose(BaseChoose slot)
    {
        if (lastChoose != null) return;
        lastChoose = slot;
        lastChooses.ForEach(other => other.unClick());
        if (local_answer == LAnswerKey.none) DispatchMethod.dispatchEvent(StudyCommand.Show_Next_Answer_Page, slot.id);
        else Judge(slot.id == $"{local_answer}");
    }

    /// <param name="right">The right option, which is shown after a miss.</param>
    public void refreshAnswer(bool isRight, string right)
    {
        lastChoose?.setOver(isRight);
        if (!isRight) lastChooses.Find(option => option.Node.Shown && option.id == right)?.Reveal();
        clickFunc?.Invoke(isRight);
    }

    // The options are shuffled each time, so that the player remembers the word and not its place.
    private void showPage(Grid grid, List<BaseChoose> chooses, bool shown, List<(string Id, string Content)> answers)
    {
        grid.Node.Shown = shown;
        if (!shown) return;
        lastChooses = chooses;
        var options = answers.OrderBy(_ => Chance.Float()).ToList();
        foreach (var (place, slot) in chooses.Index())
        {
            slot.Node.Shown = place < options.Count;
            if (slot.Node.Shown) slot.refresh(options[place].Id, options[place].Content);
        }
        grid.LayOut();
        foreach (var slot in chooses) slot.SlideIn();
    }

    private void Judge(bool isRight)
    {
        var screen = Node.Above<QuestionModel>()!;
        screen.ShowJudgement(isRight, $"{local_answer}");
        screen.GoOnWith(() => DispatchMethod.dispatchEvent(StudyCommand.Local_CS_Answer, isRight));
    }
}
