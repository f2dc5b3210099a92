namespace Lantern.Game.Tests;

/// <summary>Conversations and remarks in real levels.</summary>
public class LevelStoryTests : BattlePlayThrough
{
    protected override bool TellsStories => true;

    private static PlotDialogueView? Dialogue => UIManager.Instance.GetView(UIBaseType.DialogueView) as PlotDialogueView;

    [Fact]
    public void ABossSpeaksBeforeAndAfterItsFightAndTheFightWaits()
    {
        GrownRoleInTheWorld(40, wonThrough: 1007);
        AskForLevel(1008);
        Until(() => Dialogue != null);
        var elapsed = Fight.elapsedTime;
        Play(3);
        Assert.Equal(elapsed, Fight.elapsedTime, 0.05f);
        Assert.NotNull(Dialogue!.m_leftDialogueArea.m_right_texture.Image);
        Stage.Press("Escape");
        Play(0.2f);
        Assert.False(UIManager.Instance.HasView(UIBaseType.BattlePause));
        UntilTheFightBegins();
        Assert.True(FightOut("F F J"));

        Until(() => Dialogue != null);
        Assert.Equal(10082, Dialogue!.curDialogueDBNode!.id);
        Play(1);
        Assert.False(UIManager.Instance.HasView(UIBaseType.BattleResult));
        Stage.Press("Escape");
        UntilReported();
        LeaveLevel();

        EnterLevel(1008);
        Play(1);
        Assert.Null(Dialogue);
        Assert.Empty(Errors);
    }

    [Fact]
    public void LeavingInTheMiddleOfAConversationTakesItAway()
    {
        GrownRoleInTheWorld(10, wonThrough: 1007);
        AskForLevel(1008);
        Until(() => Dialogue != null);
        LeaveLevel();
        Assert.Equal((null, 1), (Dialogue, Now.Scale));
    }

    [Fact]
    public void ARemarkIsMadeOnceAndStopsNothing()
    {
        GrownRoleInTheWorld(5, wonThrough: 1003);
        EnterLevel(1004);
        Until(() => StoryDialogueBubble.Of(BattleStoryManager.riziz) != null, seconds: 3);
        Assert.Contains("箱子", StoryDialogueBubble.Of(BattleStoryManager.riziz)!.m_dialogueTf.Text);
        Assert.Empty(BattleStoryManager.TypeList[BattleStoryType.BattleStart]);
        Assert.True(Now.Scale > 0);
    }
}
