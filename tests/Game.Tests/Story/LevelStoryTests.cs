using Lantern.Server;

namespace Lantern.Game.Tests;

/// <summary>Conversations and remarks in real levels.</summary>
public class LevelStoryTests : BrokenOffPlay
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
        var boss =
            Fight.enemys.Single(foe =>
                foe.foeControl!.foeData!.basic_FoeData!.CardID == Dialogue.curDialogueDBNode!.iconIdList[Dialogue.curDialogueIndex]);
        Shoot("speaks");
        Assert.Equal(0, boss.Node.Alpha);
        Stage.Press("Escape");
        Play(0.2f);
        Assert.False(UIManager.Instance.HasView(UIBaseType.BattlePause));
        UntilTheFightBegins();
        Assert.Equal(1, boss.Node.Alpha);
        UntilTheBossHasFallen();
        Assert.Null(Verdict);
        Assert.Equal(10082, Dialogue!.curDialogueDBNode!.id);
        Play(1);
        Assert.False(UIManager.Instance.HasView(UIBaseType.BattleResult));
        Stage.Press("Escape");
        Until(() => Visible("ExtractOne@01(Clone)"));
        Play(0.6f);
        Stage.Press("Escape");
        UntilReported();
        LeaveLevel();

        EnterLevel(1008);
        Play(1);
        Assert.Null(Dialogue);
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData(false, "莲莲"), InlineData(true, "莲莲（幕后）")]
    public void APartnerWhoRestsSpeaksFromOffstage(bool rests, string name)
    {
        GrownRoleInTheWorld(20, wonThrough: 2008);
        if (rests) OnServer(player => player.State<LineUpState>().Main.Remove(player.Bag.Goods.First(unit => unit.ItemId == 3011).Uuid));
        AskForLevel(3001);
        Until(() => Dialogue != null);
        Play(0.5f);
        Shoot($"speaks-{rests}");
        Assert.Equal(name, Dialogue!.m_leftDialogueArea.m_nameTf.Text);
        Stage.Press("Escape");
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData(false, Way.CloseWindow), InlineData(false, Way.ServerAway)]
    [InlineData(true, Way.CloseWindow), InlineData(true, Way.ServerAway)]
    public void CutOffInAConversationThePlayerGetsHomeWithWhatWasEarned(bool afterTheWin, Way way)
    {
        NewRoleInTheWorld();
        OpenLevel(1008);
        var gold = RoleManager.Instance.GetGold();
        AskForLevel(1008);
        Until(() => Dialogue != null);
        if (afterTheWin)
        {
            Stage.Press("Escape");
            Play(0.2f);
            UntilTheFightBegins();
            PVEObjectsManager.Instance.IsCombo = false;
            UntilTheBossHasFallen();
        }
        CutOff(way);

        UntilInTheCity();
        Play(3);
        Assert.Equal((null, 1), (Dialogue, Now.Scale));
        Assert.Equal(afterTheWin, RoleManager.Instance.GetGold() > gold);
        OnServer(player => Assert.Equal(afterTheWin, player.State<CampaignState>().IsWon(1008)));
        Assert.False(UIManager.Instance.HasView(UIBaseType.BattleResult));
        EnterLevel(1001);
        Drum(Pad.Attack);
        Assert.Equal(1, GameData.pianoController!.getComboCount());
        Assert.DoesNotContain(Errors, error => error.Contains("Exception"));
    }

    [Fact]
    public void NoKeyReachesTheBattleUnderAConversationNorDoesARestartTellItAgain()
    {
        GrownRoleInTheWorld(10, wonThrough: 1007);
        AskForLevel(1008);
        Until(() => Dialogue != null);
        foreach (var key in new[] { "P", Pad.Attack, "P", "Space" })
        {
            Stage.Press(key);
            Play(0.5f);
            Assert.False(UIManager.Instance.HasView(UIBaseType.BattlePause));
            Assert.Equal((0, 0), (Now.Scale, GameData.pianoController!.mInputDataCount.MInputCount));
        }
        Tap("btnSkip");
        Play(0.5f);
        Stage.Press("P");
        TapWhenShown("btnRestart");
        TapWhenShown("btnStart");
        UntilTheFightBegins();
        Play(1);
        Assert.Null(Dialogue);
        Drum(Pad.Attack);
        Assert.Equal(1, GameData.pianoController!.getComboCount());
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
        Until(() => StoryDialogueBubble.Of(BattleStoryManager.riziz) != null, seconds: 15);
        Assert.Contains("箱子", StoryDialogueBubble.Of(BattleStoryManager.riziz)!.m_dialogueTf.Text);
        Assert.Empty(BattleStoryManager.TypeList[BattleStoryType.GameTime]);
        Assert.True(Now.Scale > 0);
    }

    [Fact]
    public void AFasterFightLeavesAsMuchTimeToReadARemark()
    {
        GrownRoleInTheWorld(5, wonThrough: 1003);
        EnterLevel(1004);
        Play(0.2f);
        Fight.setFightScale(3);
        Until(() => StoryDialogueBubble.Of(BattleStoryManager.riziz) != null);
        var since = Now.Real;
        Until(() => StoryDialogueBubble.Of(BattleStoryManager.riziz) == null);
        Assert.InRange(Now.Real - since, StoryDialogueBubble.ReadingSeconds, StoryDialogueBubble.ReadingSeconds + 1);
    }

    // The conversation comes before the cheering.
    private void UntilTheBossHasFallen() => Until(() =>
    {
        foreach (var foe in Fight.enemys.ToList()) foe.foeControl!.foeDeath();
        return Dialogue != null;
    });
}
