namespace Lantern.Game.Tests;

public class ReplyTests : GameTest
{
    [Fact]
    public void AnAnswerIsReadByPlaceAndItsFirstTableByName()
    {
        var table = new TableText
        {
            ["retCode"] = 2, ["name"] = "Good, but \"hard\"", ["share"] = 0.5, ["done"] = true, ["scores"] = new[] { 3, 5 },
            ["reward"] = new[] { new TableText { ["ID"] = 2001, ["count"] = 7 }, new TableText { ["ID"] = 2002, ["count"] = 1 } },
        };
        var reply = new Reply(new List<object> { $"{table}\0", 4.0, "word\0", 5_000_000_000L });

        Assert.Equal((2, "Good, but \"hard\"", 0.5f, true), (reply.RetCode, reply["name"], reply.Number("share"), reply.Flag("done")));
        Assert.Equal([3, 5], reply.Table("scores").Numbers);
        Assert.Equal([(2001, 7), (2002, 1)], reply.Items("reward").Select(item => (item.id, item.num)));
        Assert.Equal(["Good, but \"hard\"", "0.5", "true", "2"],
            new[] { "name", "share", "done", "retCode" }.Select(reply.Fields.GetValueOrDefault));
        Assert.Equal((4, "word", 5_000_000_000L), (reply.Int(1), reply.Text(2), reply.Long(3)));
    }

    [Theory]
    [InlineData(null)]
    [InlineData("no list")]
    [InlineData("{a=1}", 1.0)]
    [InlineData("{a={b=1")]
    [InlineData("{7}")]
    public void WhatIsMissingOrOfAnotherKindReadsAsNothing(params object?[]? payload)
    {
        var reply = new Reply(payload is [string single] && !single.StartsWith('{') ? single : payload?.ToList());
        Assert.Equal((0, "", 0L, 0f, false), (reply.Int("x"), reply["x"], reply.Long(9), reply.Number("x"), reply.Flag(9)));
        Assert.Empty(reply.Table("a").Rows);
        Assert.Empty(reply.Items("x"));
        Assert.Equal(-1, reply.Int(9, none: -1));
    }
}
