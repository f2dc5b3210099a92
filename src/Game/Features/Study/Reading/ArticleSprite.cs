/*
 * Shows one article of a list and opens its text or its questions through dispatched events.
 * Calling refresh fills it from a row and starts the cool-down, which OnFrame counts down against
 * the server's clock. The gray picture over the answer button doubles as the cooling state: while
 * it is shown, a tap on the button only tells the time left.
 */
namespace Lantern.Game.Features.Study;

/// <summary>An article in a book's list, to read and, after a cool-down, to answer questions about.</summary>
public class ArticleSprite : Component
{
    [Bound] public Label TitleLabel = null!;
    [Bound] public Node ReadSprite = null!, UnReadSprite = null!, ReadButton = null!, AnswerButton = null!;
    [Bound] public Picture AnswerGray = null!;
    [Bound] public Label rest = null!;

    /// <summary>What the best pass of its questions has earned.</summary>
    [Bound] public List<Node> stars = [];

    public string studyID = "";
    public int sumtime;

    // The rest goes on while the machine sleeps, so it ends by the server's clock.
    private double _restEnds;

    private float LeftPos, RightPos;

    public bool haveCool => AnswerGray.Node.Shown;

    public void refresh(Dictionary<string, string> row)
    {
        Node.Name = studyID = row["_id"];
        TitleLabel.Text = StudyReply.InOwnLanguage(row.GetValueOrDefault("title", ""));
        (ReadSprite.Shown, UnReadSprite.Shown) = (row["isRead"] == "true", row["isRead"] != "true");
        AnswerButton.Shown = row["isQuestion"] == "true";
        foreach (var (place, star) in stars.Index()) star.Shown = place < ColumnText.IntOrZero(row.GetValueOrDefault("starNum", ""));
        // Without an answer button, the read button takes that button's place.
        ReadButton.Position = ReadButton.Position with { X = AnswerButton.Shown ? LeftPos : RightPos };
        var left = ColumnText.IntOrZero(row["cd"]);
        (sumtime, _restEnds, AnswerGray.Node.Shown) = (ColumnText.IntOrZero(row["maxCD"]), SystemTime.time + left, left > 0);
    }

    [Op] public void onClickRead() => DispatchMethod.dispatchEvent(StudyCommand.Show_Book_Read_Page, studyID);

    private string RestLeft => $"{TimeSpan.FromSeconds(Math.Max(0, _restEnds - SystemTime.time)):m\\:ss}";

    [Op]
    public void onClickAnswer()
    {
        if (haveCool)
            Tips.CreateTipsText(DisplayLanguage.Pick($"答题还在冷却中，再等 {RestLeft}。", $"These questions are resting. Come back in {RestLeft}."));
        else DispatchMethod.dispatchEvent(StudyCommand.Show_Book_Answer_Page, studyID);
    }

    /// <summary>
    /// Both places are read before refresh moves the read button, so rows can be filled repeatedly
    /// without drift.
    /// </summary>
    protected override void OnMade() => (LeftPos, RightPos) = (ReadButton.Position.X, AnswerButton.Position.X);

    protected override void OnFrame()
    {
        if (!haveCool) return;
        rest.Text = RestLeft;
        // The share of the rest still to come: 60 seconds left of 300 gives 0.2. The divisor is at
        // least 1.
        AnswerGray.Amount = (float)(_restEnds - SystemTime.time) / Math.Max(1, sumtime);
        if (SystemTime.time < _restEnds) return;
        // Hiding the picture makes haveCool false, so the event below goes out once for each
        // cool-down.
        AnswerGray.Node.Shown = false;
        DispatchMethod.dispatchEvent(StudyCommand.Refresh_Book_Details);
    }
}
