/*
 * Parses short hand-written rows and checks both the columns and the values that rows compute from
 * them. Row and Strict differ only in the parser they hand to Parsed, which fills a new object, so
 * a column that is not written keeps its default. Some rows work out their lists when asked, while
 * stories and donations need a call to Resolve first.
 */
namespace Lantern.Game.Tests;

/// <summary>The two row parsers, and what rows derive from their columns.</summary>
public class RowTests : GameTest
{
    [Fact]
    public void TheTwoParsersDifferInWhatTheyForgive()
    {
        // A column is name:value closed by ---. Both parsers drop what follows a second colon, but
        // only the strict one turns # into a colon. IconId lacks the closing --- and stays 0.
        const string text = "Id:5---id:6---Name:Ice#Fire:lost---SubSkill:---nothing---SkillCD:0.5---IconId:9";
        var (lenient, strict) = (Row<SkillDBNode>(text), Strict<SkillDBNode>(text));
        Assert.Equal((5, "Ice#Fire", 0.5f, 0), (lenient.Id, lenient.Name, lenient.skillCD, lenient.IconId));
        Assert.Equal("Ice:Fire", strict.Name);

        // On bad numbers the two are opposites: the lenient parser logs a bad int and throws on a
        // bad float, while the strict one throws on the int and leaves the float 0.
        Assert.Equal(0, Row<SkillDBNode>("AttackDistance:abc---").AttackDistance);
        Assert.EndsWith("int TryParse error AttackDistance abc", Assert.Single(Errors));
        Assert.Throws<FormatException>(() => Strict<SkillDBNode>("AttackDistance:abc---"));
        Assert.Throws<FormatException>(() => Row<SkillDBNode>("SkillCD:x---"));
        Assert.Equal(0, Strict<SkillDBNode>("SkillCD:x---").skillCD);
        Assert.True(Row<SkillDBNode>("IsFever:tRUE---").IsFever);
        Assert.Throws<ArgumentException>(() => Strict<SkillDBNode>("IsFever:true---"));
    }

    [Fact]
    public void AFoesAttackIsDrawnAndItsRatesAreLimited()
    {
        var row = Row<FoeAttribueDBNode>("AtMin:10---AtMax:20---PhyRes:0.9---DamageAdd:-2---ContRec:2---");
        // Each read of At draws again from 10 to 19, as the upper end is left out; 500 draws all
        // but surely hit all ten values. A clone keeps one draw.
        Assert.Equal(Enumerable.Range(10, 10), Enumerable.Range(0, 500).Select(_ => (int)row.At).Distinct().Order());
        Assert.Equal((0.75f, -1f, 1.5f), (row.PhyRes, row.DamageAdd, row.contRec));

        var clone = row.Clone();
        Assert.InRange(Assert.Single(Enumerable.Range(0, 50).Select(_ => clone.At).Distinct()), 10, 19);
    }

    [Fact]
    public void ALevelReadsItsLineUpConditionsAndLimits()
    {
        var level = Strict<LevelDBNode>("MonstersId:7|2,8,9|4---mode:2,0;3;4,60---star:3|0.5,1|0.5---limitTeam:1,2,13,10003---");

        // 8 has no level and becomes 0, and the list is filled up with zeros to six places.
        Assert.Equal([7, 0, 9, 0, 0, 0], level.GetMonsterIds());
        level.GetLvByMonsterId(9, out var foeLevel);
        Assert.Equal(4, foeLevel);
        Assert.Equal(new Dictionary<int, int> { [2] = 0, [4] = 60 }, level.modeList);
        // Kind 3 is turned into percent, so 0.5 becomes 50, while kind 1 keeps its text.
        Assert.Equal(new Dictionary<int, string> { [3] = "50", [1] = "0.5" }, level.ResolveStar());
        Assert.Equal([1, 2], level.m_limitTeam.HeroList);
        Assert.Equal((3, 3), (Assert.Single(level.m_limitTeam.SoldierList), level.m_limitTeam.LimitPeople));
    }

    /// <summary>
    /// The numbers are the base, the level from which it grows, the step per level and the limit,
    /// where -1 sets none. Level 5 gives 1000 + (5 - 1) * 200 = 1800, held at 1500. With a negative
    /// step the limit is a floor: 2000 - 2 * 300 = 1400 becomes 1500.
    /// </summary>
    [Theory]
    [InlineData("1000", 9, 1000)]
    [InlineData("1000|1|200|1500", 2, 1200)]
    [InlineData("1000|1|200|1500", 5, 1500)]
    [InlineData("1000|2|100|-1", 4, 1200)]
    [InlineData("2000|1|-300|1500", 2, 1700)]
    [InlineData("2000|1|-300|1500", 3, 1500)]
    public void ABuffsPlayTimeGrowsUpToItsLimit(string column, int level, int time) =>
        Assert.Equal(time, Row<BuffDBNode>($"PlayTime:{column}---").getPlayTime(level));

    [Fact]
    public void AGuideStepReadsItsPlaces()
    {
        var step = Strict<GuideDBNode>("serverData:3,12---diaLocation:120,-40,300---cloneLocation:1,2,3||4,5---"
            + "advancedArray:1,2,3|4|5,6---strViewType:MainView---viewType:-1---");

        Assert.Equal((new Vector2(3, 12), new Vector2(120, -40), 300), (step.serverInfo, step.diaLocationVector, step.diaLocationWidth));
        // Places split at bars; one that is empty or has fewer than three numbers becomes zero.
        Assert.Equal([new(1, 2, 3), Vector3.Zero, Vector3.Zero], step.clonePos);
        // Split at commas, the third entry is 3|4|5, which goes to advancedDir and leaves -1 here.
        Assert.Equal([1, 2, -1, 6], step.m_advancedArray);
        Assert.Equal((new Vector3(3, 4, 5), -(int)UIBaseType.MainView), (step.advancedDir, step.viewType));
    }

    [Fact]
    public void StoriesAndQuestionsResolveTheirLists()
    {
        var story = Strict<BattleStoryDBNode>("motherType:13,50---variableTable:1 = 2|3=4=5---finishVariable:1,=5|2,-3---");
        story.Resolve();
        // 3=4=5 has one sign too many and is left out.
        Assert.Equal(new Dictionary<int, int> { [1] = 2 }, story.variableTables);
        Assert.Equal(new Dictionary<int, string> { [1] = "=5", [2] = "-3" }, story.finishVariables);
        Assert.Equal((13, 50f, 0), (story.motherType1, story.hpPersent, story.bubble));

        var talk = Strict<DialogueDBNode>("dialogue:9939|77---eng:It’s|b---");
        Assert.Equal(["铜钱", "77", "It's", "b"], talk.dialogueList.Concat(talk.ENGList));

        var question = Assert.Single(ConfigManager.Instance.getAllQuestionDBNodeById("1002_op"));
        Assert.Equal((1002, "an apple|the great lamp"),
            (question.LevelId, question.questionOption.Single(option => option.isRight).content));
    }

    [Fact]
    public void RewardsBecomeGoodsAndUnknownItemsAreLeftOut()
    {
        List<GoodsVO> rewards = [];
        Strict<TaskDBNode>("q_rewards_bdgold:5---q_rewards_goods:8888_2;1_1;---").GetGoodsVOByRewards(rewards);
        Assert.Equal([(9999, 5), (8888, 2)], rewards.Select(reward => (reward.goodsID, reward.goodsNum)));
        // The second group ends in an id without an amount, so it counts one reward.
        Assert.Equal([2, 1], Strict<ActivityDBNode>("reward:{9999,1,8888,2},{9999,3,8888}---").GetReward().Select(group => group.Count));

        var donation = Strict<GuildSacrificeNodeDB>("consume:{\"9999|7\"}---reward:1,2|3,4---");
        donation.Resolve();
        Assert.Equal((7, 2), (donation.consumeGoods.quantity, donation.rewardlist.Count));
    }

    [Theory]
    [InlineData(0, "120", "0.05%")]
    [InlineData(50, "180", "0.07%")]
    public void ASoulWeaponsAttributesGrowWithTheBonus(float bonus, string flat, string percent)
    {
        // The bonus is static and counts in percent: 120 with a bonus of 50 is 180. A column value
        // of 500 reads as 0.05%, and 0.075% is shown as 0.07%.
        WeaponSoulStarDBNode.SoulBonus = bonus;
        var star = Strict<WeaponSoulStarDBNode>("Attribute:df,120---AttrPercentage:df,500---");

        Assert.Equal([flat, percent], star.AllArr!.Select(line => line.Value));
        Assert.Equal(new Dictionary<string, string> { ["防御"] = flat }, star.AllArrDic);
    }

    [Fact]
    public void AttributeRowsAnswerByType()
    {
        Assert.Equal("攻击  +30\n防御  -5\n", Row<FateAttributeDBNode>("at:30---df:-5---").GetAllAttrInfo());
        // The keys come in an order of their own: hp is first although the row writes at first.
        Assert.Equal([AttrType.ROLE_MAX_HP, AttrType.ROLE_AT, AttrType.ROLE_CRI],
            Row<EquipPromoteDBNode>("at:1---hp:2---cri:0.5---").attrMap.Keys);
        var numbers = Row<RoleAttributesDBNode>("at:1.5---At:3---");
        Assert.Equal([1.5f, 3f, null], new[] { "at", "At", "skills" }.Select(numbers.GetValue));
    }

    private static T Row<T>(string text) where T : new() => Parsed<T>(text, CommonTool.SetPropertiesByConfig);

    private static T Strict<T>(string text) where T : new() => Parsed<T>(text, CommonTool.resetByFight);

    private static T Parsed<T>(string text, RowParser parse) where T : new()
    {
        var row = new T();
        parse(text, row!);
        return row;
    }
}
