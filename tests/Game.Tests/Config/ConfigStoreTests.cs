/*
 * Asks the configuration manager for rows, whole tables, constants and texts, and checks what is
 * kept, what is asked for again and what a missing answer becomes. Several tests first swap a
 * function of the main script through Answer, whose replacement raises one Lua counter, and then
 * read that counter through Calls to tell a kept row from a new question. The swap must come
 * before the reads that it should answer.
 */
using Lantern.Lua;

namespace Lantern.Game.Tests;

/// <summary>The script host, the caches of the configuration and the text lookup.</summary>
public class ConfigStoreTests : GameTest
{
    private static ConfigManager Config => ConfigManager.Instance;
    private static ScriptSystem Script => ScriptSystem.GetInstance();

    /// <summary>
    /// One count covers all functions swapped in a test. Answer must run first: it defines calls(),
    /// and a missing function gives null.
    /// </summary>
    private static int Calls => ScriptSystem.AsInt(Script.Call("calls")![0]);

    [Fact]
    public void TheClientAndTheServerLearnTheSameEventsAndProperties()
    {
        using var server = new DesignTables(Path.Combine(Content.Locate(), "scripts"));
        // Taken before the second host exists, so that Assert.Same shows that a later component
        // leaves the instance alone.
        var host = Script;
        new Node("Second host").Add<ScriptSystem>();

        Assert.Same(host, Script);
        Assert.Equal(server.EventIds.OrderBy(entry => entry.Value), EventUtil.GetInstance().EventIDCache.OrderBy(entry => entry.Value));
        var monster = EntityFactory.getInstance().createEntity("PreShadow", "Monster", 5)!;
        Assert.All(server.Properties.Values, property => Assert.Equal(property.Id, monster.getPropID(property.Name)));
        Assert.Equal(2, monster.getPropID("UNIT_POS"));
    }

    [Fact]
    public void FormulasChooseSkillsAndReadAUnitsLevel()
    {
        object? Chosen(int level, bool fever, int command) => Script.Call("requestChoseSkill", 1L, level, fever, 2001, command)![0];
        Assert.Equal([200101.0, 200103.0, 200105.0, 200119.0],
            [Chosen(1, false, 1), Chosen(9, false, 5), Chosen(1, true, 1), Chosen(10, true, 5)]);
        Assert.Equal([100108.0], Script.Call("requestBigSkill", 0, "100101|1,100108|1")!);

        // The level is set before the context is built. Unit 2001 at level 10 then reads row 2001
        // * 1000 + 10 = 2001010.
        EntityFactory.getInstance().createEntity("Soldier", "Soldier", 7)!.setProperty("ROLE_LEVEL", 10);
        Script.Call("initExpContext", 7L, 7, 2001);
        Assert.Equal(Config.GetRoleAttributesDBNode(2001010)!.maxHp,
            ScriptSystem.AsInt(Script.Call("getExpressionValue", 7L, "maxHp")![0]));
        Assert.Null(Script.Call("noSuchFunction"));
    }

    [Fact]
    public void ARowIsAskedForOnceAndAMissingOneEveryTime()
    {
        Answer("getItemDBNode", "if id == 1 then return 'id:2---' elseif id == 3 then return 'name:Axe---quality:x---type:2---' end");

        Assert.Same(Config.GetItemDBNodeByID(1), Config.GetItemDBNodeByID("1"));
        Assert.Equal((2, 1), (Config.GetItemDBNodeByID(1)!.id, Calls));
        // The second lookup runs because the first gives null, so both reach the script and the
        // count goes from 1 to 3.
        Assert.Null(Config.GetItemDBNodeByID(2) ?? Config.GetItemDBNodeByID(2));
        Assert.Equal(3, Calls);

        Assert.Throws<FormatException>(() => Config.GetItemDBNodeByID(3));
        // A later read finds the kept row as the failed parse left it: name came before the bad
        // quality, type after it.
        Assert.Equal(("Axe", 0), (Config.GetItemDBNodeByID(3)!.name, Config.GetItemDBNodeByID(3)!.type));
    }

    [Fact]
    public void WholeTablesKeepTheirOwnRulesOfOrderAndOfTwiceGivenIds()
    {
        const string rows = "return 'id:3---name:a---q_name:a---@@@@@@id:1---q_mainType:4---@@@id:3---name:b---q_name:b---@@@'";
        foreach (var function in new[] { "getAllChapterDBNode", "GetAllPvpRankDBNode", "GetAllTaskDBNode" }) Answer(function, rows);

        Assert.Equal([1, 3, 3], Config.GetAllChapterDBNode().Select(row => row.id));
        // The first read gives the rows as written. The next gives one per id, with the later row
        // 3 in the earlier one's place, so only b and the nameless row 1 remain.
        Assert.Equal([3, 1, 3], Config.GetAllPvpRankDBNode()!.Select(row => row.id));
        Assert.Equal(["b", ""], Config.GetAllPvpRankDBNode()!.Select(row => row.name));
        // Here the first of two rows with the same id wins.
        Assert.Equal("a", Config.GetAllTaskDBNode()[3].q_name);
        Assert.Equal([1], Config.GetAllTaskDBNode4().Keys);
    }

    [Fact]
    public void AFailedTableIsAskedForAgainUnlessItIsMarkedFirst()
    {
        Answer("getAllDiaryDBNode", "");
        Answer("GetAllRoleAttrDBNode", "");
        for (var round = 0; round < 2; round++) Assert.Equal(0, Config.getAllDiaryDBNode().Count + Config.GetAllRoleAttrDBNode().Count);
        // Four reads make three questions: one table is asked for twice, the other once.
        Assert.Equal(3, Calls);
    }

    [Fact]
    public void ConstantsGiveLevelsAndGuidesThatRunOnce()
    {
        Assert.Same(Config.GetConfigureNodeByName("MaxSweep"), Config.GetConfigureNode(Config.GetConfigureNodeByName("MaxSweep")!.id));
        Assert.Equal((2001, 0, 2, 0), (Config.GetLevelID(9), Config.GetLevelID(99), Config.GetPlotLevelID(1002), Config.GetPlotLevelID(7)));

        LocalDateManager.SetStringById("guideIDs", "5,-1,7");
        Assert.Equal((5, -1), (GuideIds.getGuideIDs(0), GuideIds.getGuideIDs(3)));
        GuideIds.setGuideIDs(1, 9);
        Assert.Equal("5,9,7", LocalDateManager.GetStringById("guideIDs"));
    }

    [Fact]
    public void TextsComeByPartInThePlayersLanguage()
    {
        Answer("getLanguageDBNode", @"if id ~= 3 then return 'temp:甲\\n乙||{0}个---' end");
        Answer("getEnglishLanguageDBNode", "if id == 1 then return 'temp:A||{0}# all---' end");

        // The text splits at every single bar, so || leaves part 1 empty and makes {0}个 part 2.
        Assert.Equal(["甲\n乙", "", "2个"], [this.GetText(1), this.GetText(1, 1), this.GetText(1, 2, 2)]);
        Assert.Equal("", this.GetText(1, -1) + this.GetText(1, 3) + this.GetText(3, 0, 2) + this.GetText(140000));
        Content.English = true;
        Assert.Equal("2: all", this.GetText(1, 2, 2));
    }

    /// <summary>
    /// Digits are cut, not rounded: 9999999 is still 9999K, and M begins at 1e7.
    /// </summary>
    [Theory]
    [InlineData(99999, "99999")]
    [InlineData(-123456, "-123456")]
    [InlineData(123456, "123K")]
    [InlineData(9999999, "9999K")]
    [InlineData(1e7f, "10M")]
    [InlineData(2.5e10f, "25T")]
    [InlineData(1e12f, "")]
    public void LargeNumbersAreShortened(float number, string text) => Assert.Equal(text, this.GetNumberText(number));

    /// <summary>Replaces a function of the main script by one that counts its calls.</summary>
    private static void Answer(string function, string body) =>
        Script.Run($"count = count or 0; function calls() return count end function {function}(id) count = count + 1; {body} end", "test");
}
