namespace Lantern.Game.Features.Study;

/// <summary>The grade of a series.</summary>
public enum CRewardType { N, S, A, B, C }

/// <summary>How a series of questions ended, and what it paid in coins and in the companion's two abilities.</summary>
public sealed record SeriesResult(bool IsPass, CRewardType Grade, int Score, int Streak, float Bonus, int Gold, int Comp = 0, int Lang = 0)
{
    public static SeriesResult Of(ReplyTable result, int streak) => new(result.Flag("isPass"),
        QARewardPanel.refreshSprite(result["scoreStr"]),
        result.Int("score"), streak, result.Number("bonus"), result.Int("resAddGold"), result.Int("addComp"), result.Int("addLang"));

    /// <summary>The result as a spell has raised it.</summary>
    public SeriesResult RaisedBy(ReplyTable extra) => this with
    {
        Grade = QARewardPanel.refreshSprite(extra["extScoreStr"]), Bonus = extra.Number("resAddBnouse"),
        Gold = extra.Int("resAddGold"), Comp = extra.Int("resAddComp"), Lang = extra.Int("resAddLang"),
    };
}
