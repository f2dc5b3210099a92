/*
 * Checks the campaign's rules on four small chapters that the constructor writes into the
 * configuration tables. Win and Receive build the text that a server push would carry and send it
 * as an event, so the module's own parsing fills LevelSelectModelVo. The tests then ask that
 * shared instance which level is next or open, and what was recorded.
 */
using Kind = Lantern.Game.World.LevelSelectModelVo.LevelType;

namespace Lantern.Game.Tests;

public class CampaignProgressTests : GameTest
{
    /// <summary>
    /// Chapters 1 to 3 follow each other, the third only from player level 9. Chapter 1001 is of
    /// the other mode and waits for level 1006. The module must exist before the first push, since
    /// it takes the events.
    /// </summary>
    public CampaignProgressTests()
    {
        AppConfig.Instance.isPublish = true;
        _ = new LevelSelectModule();
        Chapter(1, mode: 1, firstLevel: 1001);
        Chapter(2, mode: 1, firstLevel: 2001);
        Chapter(3, mode: 1, firstLevel: 3001, limitLevel: 9);
        Chapter(1001, mode: 2, firstLevel: 20001, gate: 1006);
    }

    private static LevelSelectModelVo Campaign => LevelSelectModelVo.Instance;

    // For each quality a base, a number of levels, and what is added each time a unit has gained that many. Quality 0 means none.
    [Theory, InlineData(2, 7, "1,1,1,2,5,10", 12), InlineData(0, 7, "1,1,0,1,1,0,1,1,0,1,1,0,1,1,0,9,0,3", 9), InlineData(3, 7, "1,1,0", 0)]
    public void ACaptainAddsMoreWithEveryFewLevels(int quality, int unitLevel, string numbers, float expected)
    {
        // The numbers go in threes, one three for each quality. Quality 2 finds 2,5,10: seven
        // levels hold one full step of five, so 2 + 10 = 12. Quality 0 takes the sixth three,
        // 9,0,3, where a step of 0 adds nothing. Quality 3 has no three here and gets 0.
        ConfigManager.Instance.m_ConfigureDBNode[1] = new ConfigureDBNode { id = 1, name = "teamdefensebuff", parameter = numbers };
        Assert.Equal(expected, new CaptainAddition().GetInfo(2, quality, unitLevel));
    }

    [Fact]
    public void APushMergesIntoTheChaptersRecord()
    {
        Receive("{[1]={[1]=1,[2]=3,[3]=9},[6]={[1001]={[1]=3|1^7|120^8,[2]=2.0,[4]=true},[1002]={[1]=0,[2]=,[3]=1}},"
            + "[2]=1,[3]=1001,[4]=120.5}");
        Receive("{[6]={[1003]={[1]=2|1^2|3}},[2]=1,[3]=1001}");

        var chapter = Campaign.GetChapterInfoById(1)!;
        Assert.Equal([1, 0, 1], chapter._rewardList);
        // The stars are pairs of kind and value joined by ^. The 8 has no value and is dropped.
        Assert.Equal(new Dictionary<int, float> { [3] = 1, [7] = 120 }, chapter._levelMap[1001].levelStarMap);
        // An empty count is read as -1 and a missing one as 0. Level 1003 comes from the second
        // push, which must leave the first two levels in place.
        Assert.Equal([(2, true), (-1, false), (0, false)], chapter._levelMap.Values.Select(level => (level.levelCount, level.isWon)));
        // Level 1003 names kind 2 twice but earns one star for it, so 2 + 0 + 1 = 3. The second
        // push has no entry 4, and 120 stays.
        Assert.Equal((3, 1001, 120), (chapter.GetTotalStar(), Campaign.maxNormalLevelId, Campaign.phyValue));
    }

    [Theory]
    [InlineData(1, 1001, 0, 1001)]
    [InlineData(1, 1001, 3, 1004)]
    [InlineData(1, 1001, 7, 2001)]
    [InlineData(2, 2001, 7, 2007)] // the third chapter asks for a higher player level
    public void TheNextLevelFollowsTheLastWonOne(int chapter, int firstLevel, int won, int next)
    {
        Win(chapter, firstLevel, won);
        Assert.Equal(next, Campaign.GetNewsLevelPoint().levelId);
        // The level after the next must be closed. After 2007 that is 3001, in another chapter.
        Assert.Equal((true, false), (Campaign.CheckLevelOpen(next), Campaign.CheckLevelOpen(next == 2007 ? 3001 : next + 1)));
    }

    [Fact]
    public void TheSixthLevelOpensTheEliteChapterWhateverKindIsCurrentAndNoOtherRoleInheritsIt()
    {
        Win(1, 1001, 5);
        Assert.False(Campaign.CheckLevelOpen(20001));

        Win(1, 1001, 6);
        Win(1001, 20001, 1);
        // The push for the elite chapter must change neither the current kind nor the highest
        // normal level.
        Assert.Equal((Kind.Normal, 1006), (Campaign.curLevelType, Campaign.maxNormalLevelId));
        Assert.True(Campaign.CheckLevelOpen(20002));

        // The store is shared, so a new role would otherwise start with the old one's progress.
        // After Revert the elite road begins at 20001 again.
        Campaign.Revert();
        Assert.Equal(20001, Campaign.GetNewsLevelPoint(Kind.Elitist).levelId);
    }

    [Fact]
    public void ASweepIsCappedAndCountsOnceItIsGranted()
    {
        new TestWorld().Login();
        Win(1, 1001, 2);
        Campaign.setCurLevelId(1002);
        var most = int.Parse(ConfigManager.Instance.GetConfigureNodeByName("MaxSweep")!.parameter);

        // Five more than allowed are asked for. The refusal that follows must add nothing, and the
        // grant adds the capped number, so the count equals the cap.
        DispatchMethod.dispatchEvent(CampaignEvents.CS_Progress, most + 5);
        DispatchMethod.dispatchEvent(CampaignEvents.SC_ProgressRet, new List<object> { false, -11.0 });
        DispatchMethod.dispatchEvent(CampaignEvents.SC_ProgressRet, new List<object> { true, "" });

        Assert.Single(Sent(CampaignEvents.CS_Progress));
        Assert.Equal(most, Campaign.GetChapterInfoById(1)!._levelMap[1002].levelCount);
    }

    [Theory]
    [InlineData(70, true)]
    [InlineData(69, false)]
    public void TheTimeStarCountsTheTimeSpent(int allowed, bool earned)
    {
        var judge = new LevelStarConditionsInfo();
        Assert.False(judge.GetConditionsCompletionStatus(LevelStarConditionType.Conditions4, allowed));
        // Levels here last 120 seconds. With 50 of them left 70 are spent, so a limit of 70 is met
        // and one of 69 is not. Before any time is set the star is not earned.
        judge.SetLevelConditions(LevelStarConditionType.Conditions4, 50);
        Assert.Equal(earned, judge.GetConditionsCompletionStatus(LevelStarConditionType.Conditions4, allowed));
    }

    // Seven levels, the last of them a boss.
    private static void Chapter(int id, int mode, int firstLevel, int limitLevel = 1, int gate = 0)
    {
        var levels = Enumerable.Range(firstLevel, 7).ToList();
        var rows = ConfigManager.Instance;
        rows.m_ChapterDBNode[id] =
            new ChapterDBNode { id = id, mode = $"{mode}", levelId = string.Join(',', levels), limitLevel = limitLevel, gate = gate };
        foreach (var level in levels)
        {
            rows.m_LevelDBNode[level] =
                new LevelDBNode { id = level, chapterId = id, levelType = level == levels[^1] ? 4 : 1, limitTime = 120 };
        }
    }

    /// <summary>
    /// The first count levels are marked as won without stars. Win(1, 1001, 3) marks 1001 to 1003
    /// and names 1003 as the highest; a count of 0 names 0.
    /// </summary>
    private static void Win(int chapter, int firstLevel, int count)
    {
        var levels = Enumerable.Range(0, 7).Select(place => $"[{firstLevel + place}]={{[1]=0,[4]={place < count}}}");
        Receive($"{{[6]={{{string.Join(',', levels)}}},[3]={(count == 0 ? 0 : firstLevel + count - 1)},[2]={chapter}}}");
    }

    private static void Receive(string text) =>
        DispatchMethod.dispatchEvent(CampaignEvents.SC_GETCHAPTERDATARET, new List<object> { text + "\0" });
}
