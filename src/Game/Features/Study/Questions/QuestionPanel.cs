namespace Lantern.Game.Features.Study;

/// <summary>The page of a question: the standing of the series, the character who asks, the question and its options.</summary>
public class QuestionPanel : Component
{
    [Bound] public TopObject TopObject = null!;
    [Bound] public PersonObject PersonObject = null!;
    [Bound] public QuestionObject QuestionObject = null!;
    [Bound] public AnswerObject AnswerObject = null!;

    public QuestionPage Page { get; private set; } = null!;

    public void refresh(QuestionPage page)
    {
        Page = page;
        QuestionObject.Node.Shown = AnswerObject.Node.Shown = false;
        PersonObject.ShowNormal();
        if (!PersonObject.refresh(page.dialogue, afterChat)) afterChat(DisplayLanguage.Pick("元宵", "Yuanxiao"));
    }

    public void afterChat(string lastName)
    {
        QuestionObject.Node.Shown = AnswerObject.Node.Shown = true;
        TopObject.refresh(Page.max_error_num - Page.curr_error_num, Page.right_num, Page.sum_num);
        TopObject.setSerail(Page.series_num);
        QuestionObject.refresh(Page.Parts, lastName);
        AnswerObject.refresh(Page, showPersonOver);
    }

    public void refreshAnswer(bool isRight, string right) => AnswerObject.refreshAnswer(isRight, right);

    /// <summary>The face of the asking character shows whether the answer was right.</summary>
    public void showPersonOver(bool isRight)
    {
        if (isRight) PersonObject.ShowRight();
        else PersonObject.ShowError();
    }
}
