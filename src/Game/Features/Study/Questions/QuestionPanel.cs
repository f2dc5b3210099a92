namespace Lantern.Game.Features.Study;

/// <summary>The page of a question: the standing, the one who asks, the question and its options.</summary>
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
        if (!PersonObject.refresh(page.Dialogue, afterChat)) afterChat(DisplayLanguage.Pick("元宵", "Yuanxiao"));
    }

    public void afterChat(string name)
    {
        QuestionObject.Node.Shown = AnswerObject.Node.Shown = true;
        TopObject.refresh(Page.MissesLeft, Page.Right, Page.Length);
        TopObject.setSerail(Page.Streak);
        QuestionObject.refresh(Page.Parts, name);
        AnswerObject.refresh(Page, OnJudged);
    }

    public void refreshAnswer(bool isRight) => AnswerObject.refreshAnswer(isRight);

    private void OnJudged(bool isRight)
    {
        if (isRight) PersonObject.ShowRight();
        else PersonObject.ShowError();
    }
}
