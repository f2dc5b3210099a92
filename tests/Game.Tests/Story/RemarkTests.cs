namespace Lantern.Game.Tests;

/// <summary>
/// Remarks that are called out when something happens in a level. The unit concerned must be on the stage.
/// </summary>
public class RemarkTests : WalkInLevelTest
{
    protected override bool TellsStories => true;

    public static TheoryData<int> Levels =>
        [2003, 2005, 2006, 2007, 2008, 3002, 3008, 4001, 4002, 4004, 4006, 4008, 5001, 5007, 6001, 6002, 6007];

    [Theory]
    [MemberData(nameof(Levels))]
    public void AnswersFitTheirLevel(int level)
    {
        EnterGrown(level);
        var said = 0;
        foreach (var row in ConfigManager.Instance.getAllBattleStoryDBNodeById(level))
        {
            if (row.isplayer == 1) continue;
            var line = BubbleOf(row);
            Until(() => Says(line) || (OnStageNow(row.uuid) is { } unit && Raise(row, unit) && Says(line)), 30,
                $"\"{line}\" ({row.motherType} of {row.uuid} among {string.Join(' ', PVEScreenModule.Static_GetScreenAllRoleDic().Keys)})");
            if (said++ == 0) Shoot($"remark-{level}", after: 0.3f);
        }
        Assert.Empty(Errors);
    }

    /// <summary>Yuanxiao cooks behind the stage, so his remark appears at the edge, with his face.</summary>
    [Fact]
    public void WhoIsNotOnTheStageSpeaksFromTheEdge()
    {
        EnterGrown(2003);
        Until(() => OnStage<MainScenarioBubble>().Count > 0, 60);
        Shoot("aside", after: 0.6f);
        var bubble = OnStage<MainScenarioBubble>().Single();
        Assert.Equal((true, true), (bubble.m_scenarioTf.Text.StartsWith("面好了", StringComparison.Ordinal), bubble.m_Icon.Image != null));
        Assert.Empty(Errors);
    }

    private static string BubbleOf(BattleStoryDBNode row) => ConfigManager.Instance.GetBubbleDBNode(row.bubbleDBIds[0])!.DialogueBubble;

    private static Role? OnStageNow(string uuid) => BattleStoryManager.OnStage(uuid);

    private static bool Says(string line) => OnStage<StoryDialogueBubble>().Exists(bubble => bubble.m_dialogueTf.Text == line);

    // Reports the event as the stage would.
    private bool Raise(BattleStoryDBNode row, Role unit)
    {
        var kind = (BattleStoryType)row.motherType1;
        CommondActionType? command = kind switch
        {
            BattleStoryType.PlayerAttack => CommondActionType.Attack,
            BattleStoryType.PlayerDefense => CommondActionType.Fanji,
            BattleStoryType.PlayerPoFang => CommondActionType.PoFang,
            BattleStoryType.PlayerChange => CommondActionType.Jump,
            BattleStoryType.PlayerBack => CommondActionType.Dodge,
            BattleStoryType.PlayerDazhao => CommondActionType.DaZhao,
            _ => null,
        };
        if (command is { } drummed) BattleStoryManager.PlayerAction(drummed);
        else if (kind == BattleStoryType.StonePower) BattleStoryManager.StonePower(unit, row.motherTypeList[1]);
        else if (kind == BattleStoryType.DeadCount) BattleStoryManager.DeadCount(row.uuid);
        else if (kind == BattleStoryType.FoeSelfHp) WoundTo(unit.foeControl!, 0.2f);
        else if (kind != BattleStoryType.Without) BattleStoryManager.FoeSelf(unit.foeControl!, kind);
        return true;
    }
}
