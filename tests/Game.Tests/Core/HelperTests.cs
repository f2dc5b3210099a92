namespace Lantern.Game.Tests;

public class HelperTests : GameTest
{
    [Fact]
    public void DurationsReadAsPlayersExpect()
    {
        var now = new DateTimeOffset(Now.Wall).ToUnixTimeSeconds();
        Assert.Equal(["02:05", "1天01:01:01"], [TimerTool.GetTimeToString2(3725), TimerTool.GetTimeToString3(90061)]);
        Assert.Equal(["100:00:00", "00:00:00"], [TimerTool.GetTimeToString(360000), TimerTool.GetTimeToString(-5)]);
        Assert.Equal(["1h 1m 1s", "1d 1m", "0s"],
            new ulong[] { 3661, 86461, 0 }.Select(seconds => TimerTool.Date(seconds, "d", "h", "m", "s")));
        Assert.Equal(["2小时前", "30分后过期", ""],
            [TimerTool.GetPastTime(now - 7200), TimerTool.GetDueDate(now, 1800), TimerTool.GetDueDate(now - 9, 5)]);
    }

    [Fact]
    public void ColumnsAreSplitWithTheirGaps()
    {
        Assert.Equal([1, 0, 3], CommonTool.getSplitByInt("1,,3", ","));
        Assert.Null(CommonTool.getSplitByInt("1,2.5", ","));
        Assert.Equal([1, 0, 0], CommonTool.GetServerTables("{1,x,}"));
        Assert.Equal([(5, 2)], CommonTool.getSplitByItemInfoList("5,2|7", ",", "|").Select(item => (item.id, item.num)));
        Assert.Throws<FormatException>(() => CommonTool.getSplitByInt("x", ","));
        Assert.Equal([4, 0], CommonFunction.SplitFromList("4,,x", ","));
    }

    [Fact]
    public void SmallTextFormatsAreReadBack()
    {
        var map = new Dictionary<string, string> { ["a"] = "1", ["b"] = "x y" };
        Assert.Equal("{{a = 1},{b = x y}}", CommonFunction.DictionaryToString(map));
        Assert.Equal(map, CommonFunction.StringToDictionary(CommonFunction.DictionaryToString(map)));

        var rest = "";
        Assert.Equal(["a", "b"], CommonFunction.ResolveStringToListRef("<a>-<b>end", ref rest, '<', '>'));
        Assert.Equal("end", rest);
    }

    [Fact]
    public void RecordsAreFilledFromNestedTablesAndCopiedDeeply()
    {
        var record = new Record();
        CommonTool.setPropertyByDic(CSerialize.Decode("{count=3,sub={flag=True},other=1}"), record);
        record.Links["self"] = record;

        var copy = CommonTool.cloneOfComponent<Record>(record);

        Assert.Equal((3, true), (copy.count, copy.flag));
        Assert.NotSame(record, copy);
        Assert.Same(copy, copy.Links["self"]);
    }

    [Fact]
    public void KeysAreNumberedUntilTheMapIsEmpty()
    {
        var map = new MyDictionary<string, int> { { "A", 0 }, { "B", 0 }, { "C", 0 } };
        map.Remove("B");
        map.Add("D", 0);
        Assert.Equal([0, 2, 3], map.getSortOrder().Keys);
        Assert.Equal(["A", "C", "D"], map.Keys);

        foreach (var key in map.Keys.ToList()) map.Remove(key);
        map.Add("E", 0);
        Assert.Equal([0], map.getSortOrder().Keys);
    }

    [Theory]
    [InlineData("", false)]
    [InlineData("小鸣", false)]
    [InlineData("管理", false)]
    [InlineData("我是管理员", true)]
    [InlineData("a|b", true)]
    public void BannedWordsAreFoundAnywhere(string text, bool banned) => Assert.Equal(banned, ChatSystemVo.CheckWords(text));

    private sealed class Record
    {
        public int count { get; set; }
        public bool flag { get; set; }
        public Dictionary<string, Record> Links { get; } = [];
    }
}
