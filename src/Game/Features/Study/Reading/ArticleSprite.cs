namespace Lantern.Game.Features.Study;

/// <summary>An article in a book's list: to read, and to answer when its questions have rested.</summary>
public class ArticleSprite : Component
{
    [Bound] public Label TitleLabel = null!;
    [Bound] public Node ReadSprite = null!, UnReadSprite = null!, ReadButton = null!, AnswerButton = null!;
    [Bound] public Picture AnswerGray = null!;

    public string studyID = "";
    public int sumtime;

    private float _restEnds, LeftPos, RightPos;

    public bool haveCool => AnswerGray.Node.Shown;

    public void refresh(Dictionary<string, string> row)
    {
        Node.Name = studyID = row["_id"];
        TitleLabel.Text = StudyReply.InOwnLanguage(row.GetValueOrDefault("title", ""));
        (ReadSprite.Shown, UnReadSprite.Shown) = (row["isRead"] == "true", row["isRead"] != "true");
        AnswerButton.Shown = row["isQuestion"] == "true";
        ReadButton.Position = ReadButton.Position with { X = AnswerButton.Shown ? LeftPos : RightPos };
        var left = ColumnText.IntOrZero(row["cd"]);
        (sumtime, _restEnds, AnswerGray.Node.Shown) = (ColumnText.IntOrZero(row["maxCD"]), Now.Game + left, left > 0);
    }

    [Op] public void onClickRead() => DispatchMethod.dispatchEvent(StudyCommand.Show_Book_Read_Page, studyID);

    [Op]
    public void onClickAnswer()
    {
        if (haveCool) Tips.CreateTipsText(DisplayLanguage.Pick("答题还在冷却中", "These questions are resting. Try again soon."));
        else DispatchMethod.dispatchEvent(StudyCommand.Show_Book_Answer_Page, studyID);
    }

    protected override void OnMade() => (LeftPos, RightPos) = (ReadButton.Position.X, AnswerButton.Position.X);

    protected override void OnFrame()
    {
        if (!haveCool) return;
        AnswerGray.Amount = (_restEnds - Now.Game) / Math.Max(1, sumtime);
        if (Now.Game < _restEnds) return;
        AnswerGray.Node.Shown = false;
        DispatchMethod.dispatchEvent(StudyCommand.Refresh_Book_Details);
    }
}
