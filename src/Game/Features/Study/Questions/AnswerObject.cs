namespace Lantern.Game.Features.Study;

/// <summary>The options of a question. It takes one choice, and has it judged by the server or by the practice's key.</summary>
public class AnswerObject : Component
{
    [Bound] public List<BaseChoose> chooses = [];

    public LAnswerKey local_answer;
    public BaseChoose? lastChoose;
    public Action<bool>? clickFunc;

    public void refresh(QuestionPage page, Action<bool> judged)
    {
        (local_answer, lastChoose, clickFunc) = (page.RightKey, null, judged);
        foreach (var (place, slot) in chooses.Index())
        {
            slot.Node.Shown = place < page.Options.Count;
            if (slot.Node.Shown) slot.refresh(page.Options[place].Id, page.OptionsType, page.Options[place].Content);
        }
        Node.Get<Grid>()!.LayOut();
        foreach (var slot in chooses) slot.SlideIn();
    }

    public void clickChoose(BaseChoose slot)
    {
        if (lastChoose != null) return;
        lastChoose = slot;
        if (local_answer == LAnswerKey.none) DispatchMethod.dispatchEvent(StudyCommand.Show_Next_Answer_Page, slot.id);
        else Run(JudgeHere(slot.id == $"{local_answer}"));
    }

    public void refreshAnswer(bool isRight)
    {
        lastChoose?.setOver(isRight);
        clickFunc?.Invoke(isRight);
    }

    private IEnumerator<Rest> JudgeHere(bool isRight)
    {
        refreshAnswer(isRight);
        yield return Rest.Seconds(QuestionModel.JudgementSeconds);
        DispatchMethod.dispatchEvent(StudyCommand.Local_CS_Answer, isRight);
    }
}
