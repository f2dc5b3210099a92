namespace Lantern.Game.Tests;

/// <summary>What the HUD offers to stories and the tutorial.</summary>
public class TeachingTests : PropLevelTest
{
    private static Node Hud => UIManager.Instance.GetView(UIBaseType.ScreenModule)!.Node;

    [Theory]
    [InlineData(true), InlineData(false)]
    public void ATaughtCommandFliesToItsPlace(bool oneButton)
    {
        const int Break = 3, Step = 77;
        EnterWith("", setUp: oneButton ? null : UseTwoDrums);
        ConfigManager.Instance.m_StoryDBNode[Step] = new StoryDBNode { id = Step, LevelId = 1002 };
        DispatchMethod.dispatchEvent(RhythmEvents.PVE_OPEN_KEY_ORDER, Step);
        Play(1);
        var (guide, commands) = (Hud.Below<BattleInputOrderView>()[0], Hud.Get<BattleUISkillCombo>()!);
        Assert.Equal(["blueDot", "redDot", "blueDot", "redDot"], guide.m_dotList.Select(dot => dot.Name));
        Assert.Equal("破防", guide.m_orderNameTf.Text);
        Assert.Equal((!oneButton, oneButton, oneButton ? "D" : ""), (guide.m_drums.Shown, guide.m_press.Shown, guide.m_key.Text));

        Play(1.05f);
        var place = oneButton ? commands.m_comboSkillList2[Break] : commands.m_comboSkillList[Break].Node;
        Assert.InRange(Vector3.Distance(guide.Node.WorldPosition, place.WorldPosition), 0, 40);
        Play(0.2f);
        Assert.False(guide.Alive());
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void ACommandOfFourTapsIsJudgedAsAWhole(bool oneButton)
    {
        EnterWith("", setUp: oneButton ? null : UseTwoDrums);
        Drum(oneButton ? Pad.Attack : "JJFJ");
        Assert.Equal(!oneButton, Visible("chongfeng_guide"));
        if (!oneButton) Assert.StartsWith("judge_perfect", Find("chongfeng_guide").Below<Picture>()[0].Name);
        Play(1);
        Assert.False(Visible("chongfeng_guide"));
    }

    [Fact]
    public void AStoryClearsTheStageButForTheHeadsAndGivesAllBack()
    {
        EnterWith("");
        (bool, bool, bool, bool) Shown() =>
            (Visible("m_HeadItemScrollView"), Visible("statistics"), Visible("m_passButton"), Visible("lintel"));
        var before = Shown();
        for (var step = 0; step < 2; step++) DispatchMethod.dispatchEvent(BattleUiEvents.UI_HIDE_BATTLEUIVIEW);
        Assert.Equal((true, false, false, false), Shown());
        DispatchMethod.dispatchEvent(BattleUiEvents.UI_SHOW_BATTLEUIVIEW);
        Assert.Equal((true, true, false, true), before);
        Assert.Equal(before, Shown());
    }

    [Fact]
    public void AHintAloneHushesTheMusicUntilItsCommandIsDrummed()
    {
        EnterWith("", setUp: UseTwoDrums);
        var hint = Hud.Get<BattleUISkillCombo>()!.m_comboSkillList[0];
        hint.Node.Add<BattleSingleSkillComboControl>();
        Play(0.1f);
        Assert.True(KesuSound.getInstance!.IsHushed);
        foreach (var voice in new[] { 1, 0 }) DispatchMethod.dispatchEvent(RhythmEvents.AudioMatch, voice);
        Assert.Equal(["redDot_now", "redDot"], hint.m_Spritelist.Take(2).Select(dot => dot.Name));

        Drum("JJFJ");
        Play(2.5f);
        Assert.Equal((false, false), (hint.Node.Shown, KesuSound.getInstance.IsHushed));
    }

    [Fact]
    public void TheUltimatesWindowCountsDownAndSaysWhenAFingerIsWanted()
    {
        EnterWith("");
        List<object?> finger = [];
        DispatchMethod.registerEvent(BattleUIModel.FingerActivate, finger.Add);
        Drum(Pad.Ultimate);
        Until(() => BattleUIView.isDazhao);
        Stage.Press(Pad.Attack);
        Play(1);
        Assert.Equal("2.9", TextOf("m_close"));
        Play(2.2f);
        Assert.StartsWith("[d31e1e]", TextOf("m_close"));
        Until(() => !BattleUIView.isDazhao);
        Assert.Equal([true, false, false], finger);
    }

    [Fact]
    public void ThePassiveSkillsOfTheLineUpStandOnTheHud()
    {
        EnterWith("");
        BringPassiveSkill();
        Drum(Pad.Attack);
        var icon = Assert.Single(Find("m_IconItemView").Below<SkillIcon>());
        Assert.True(SkillIcon.IsPassive(icon.Skill!));
        Tap(icon.Node);
        Assert.True(UIManager.Instance.HasView(UIBaseType.TipsBattleDetail));
    }

    [Fact]
    public void TheMetronomeStepsWithTheBeatAndSpellsAfterACommand()
    {
        EnterWith("");
        var track = Content.Make(TestTemplates.Add("Metronome@01", """
            <node>
              <node name="near"/><node name="far" at="500 0"/>
              <node name="holder">
                <KesuFlicker isMetronome="true" beginObj="near" endObj="far"/><node name="dianji@Effect" shown="false"/>
              </node>
              <node name="marker"><KesuFlicker isMetronome="true" beginObj="near"/><label name="label" shown="false"/></node>
            </node>
            """), Hud)!;
        var marker = track.Find("marker")!;
        Until(() => marker.Position.X is > 220 and < 240);
        Assert.Equal(300 - 100 * Beat.Phase, marker.Position.X, tolerance: 5f);
        DispatchMethod.dispatchEvent(RhythmEvents.PLAY_CHONGFENG, (int)BattleCommondGroupResult.BAD);
        Assert.False(Visible("marker/label"));
        DispatchMethod.dispatchEvent(RhythmEvents.PLAY_CHONGFENG, (int)BattleCommondGroupResult.PERFECT);
        Assert.Equal("用", TextOf("marker/label"));
        Until(() => marker.Position.X > 400, seconds: 1.5f);
        Assert.Equal((false, false), (Visible("marker/label"), Visible("dianji@Effect")));
        Drum(Pad.Attack);
        Assert.True(Visible("dianji@Effect"));
    }

    [Fact]
    public void TheTeachButtonAndTheUltimatesGlowComeWhenAskedFor()
    {
        EnterWith("", setUp: UseTwoDrums);
        var parts = Hud.Get<BattleGuideHide>()!;
        parts.m_TeachBtn = new Node("teach", new Node("corner", Hud) { Shown = false }) { Shown = false };
        (parts.m_daZhaoEffects, parts.m_daZhaoEffects_clone) = (new Node("hint") { Shown = false }, new Node("pad") { Shown = false });
        DispatchMethod.dispatchEvent(BattleUIModel.TeachView);
        DispatchMethod.dispatchEvent(BattleUIModel.DAZHAO_EFFECTS, true);
        Assert.Equal((true, true, false), (parts.m_TeachBtn.Active, parts.m_daZhaoEffects.Shown, parts.m_daZhaoEffects_clone.Shown));
    }

    private sealed class TutorialView : UIBaseView
    {
        protected override void OnMade() => m_UIBaseType = UIBaseType.KeyInputGuideView;
        protected override void OnAwake() { }
    }
}

public class NewCommandTests : BattlePlayThrough
{
    protected override bool TellsStories => true;

    [Fact]
    public void ANewCommandIsShownAsItsLevelBegins()
    {
        NewRoleInTheWorld();
        OpenLevel(1002);
        EnterLevel(1002);
        Until(() => UIManager.Instance.UIRoot!.Below<BattleInputOrderView>().Count > 0, 3);
        Play(1);
        Shoot("new-command");
        Play(2);
        Assert.Empty(UIManager.Instance.UIRoot!.Below<BattleInputOrderView>());
        Assert.Empty(Errors);
    }

    [Theory, InlineData(1005, false), InlineData(6002, true)]
    public void AfterAPassedQuizTheFightWaitsUntilOneFoeIsSentHome(int level, bool byKey)
    {
        NewRoleInTheWorld();
        OpenLevel(level);
        OnServer(player => player.Profile.Level = 20);
        RoleManager.Request(StudyCommand.CS_LevelEditInfo, 1, level);
        LevelSelectModelVo.Instance.AllowEdits(level, 1);
        EnterLevel(level);
        Play(level == 1005 ? 1 : 7); // on a road the army has to walk first
        Shoot($"slips-{level}");
        var all = Stage.Root.Below<MyUIDragDropItem>(hidden: true).FindAll(item => item.isDragDelete && item.target != null);
        Assert.Equal(Fight.enemys.Count - 1, all.Count);
        var slip = Stage.Root.Below<MyUIDragDropItem>().Find(item => item.isDragDelete)!;       // the slip of a foe who has come into sight
        var foe = slip.target!.Get<FoeControl>()!;
        Assert.Equal(0, Now.Scale);
        if (byKey) Stage.Press("H");
        else Drag(slip.Node, Find("statistics"));
        Play(1);
        if (Visible("btnSkip")) Tap("btnSkip");             // the talk before the first beat
        Play(1);
        Assert.True(foe.isDead() && Now.Scale > 0 && !Visible("btnKeepAll"));
        Assert.DoesNotContain(Stage.Root.Below<MyUIDragDropItem>(), item => item.isDragDelete);
        OnServer(player => Assert.Equal(0, player.State<Lantern.Server.CampaignState>().Levels[level].Slips));
        Assert.Empty(Errors);
    }
}
