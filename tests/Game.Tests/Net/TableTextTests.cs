namespace Lantern.Game.Tests;

public class TableTextTests : GameTest
{
    // Integer keys are shown as #1, text keys as they are.
    [Theory]
    [InlineData("{retCode=0,data={a=1}}", "#1:(data:(a:1) retCode:0)")]
    [InlineData("{{a=1},{b=2}}\0", "#1:(#1:(a:1) #2:(b:2)) #2:\0")]
    [InlineData("{5,{a=1}}", "#1:(#1:(a:1) #2:5)")]
    [InlineData("[3]=x", "3:x")]
    [InlineData("name=\"a,b,c\",x=a^b", "name:a,b,c x:a,b")]
    [InlineData("\"a=b\",k=a=b", "#1:a=b k:a=b")]
    [InlineData(",x=1", "x:1")]
    [InlineData("x=", "")]
    [InlineData("y=2,x=", "y:2 x:")]
    [InlineData("a=\"1,b=2", "a:1 b:2")]
    [InlineData("{a=1", "{a:1")]
    public void TextsAreDecodedByTheDecodersOwnRules(string text, string expected) =>
        Assert.Equal(expected, Describe(CSerialize.Decode(text)));

    [Fact]
    public void WhatTheServerWritesIsReadByDepth()
    {
        string[] comments = ["Good, but hard", "{x=1},retCode=7,\"^\n"];
        var text = new TableText
        {
            ["retCode"] = 0,
            ["empty"] = Array.Empty<int>(),
            ["comments"] = comments.Select(comment => new TableText { ["content"] = comment, ["liked"] = true }),
        } + "\0";

        Assert.Equal("0", CommonFunction.GetGetUnserializeFormDicPack(text)["retCode"]);
        Assert.Equal(["Good, but hard", "｛x=1｝,retCode=7,＂＾"],
            CommonFunction.GetUnserializeFormListPack(text, depth: 2).Select(record => record["content"]));
    }

    [Fact]
    public void ATableAfterAPlainValueGetsNoNode()
    {
        var root = CommonFunction.unserialize(new Dictionary<object, object> { ["a"] = "1", ["b"] = new Dictionary<object, object>() });
        Assert.Equal(["a", "b"], root.Info!.Keys);
        Assert.Null(root.NextInfoList);
    }

    [Fact]
    public void EndlessNestingDoesNotUseUpTheStack() => Assert.Single(CSerialize.Decode(new string('{', 50_000) + new string('}', 50_000)));

    private static string Describe(Dictionary<object, object> table) => string.Join(' ', table.Select(entry =>
        $"{(entry.Key is int ? "#" : "")}{entry.Key}:"
        + (entry.Value is Dictionary<object, object> inner ? $"({Describe(inner)})" : entry.Value)));
}
