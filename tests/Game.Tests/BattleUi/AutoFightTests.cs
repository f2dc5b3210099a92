namespace Lantern.Game.Tests;

public class AutoFightTests : BattlePlayThrough
{
    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 1)]
    [InlineData(false, 2)]
    public void TheTreeDrumsOnTheBeatUntilItIsSwitchedOff(bool oneButton, int speed)
    {
        NewRoleInTheWorld();
        EnterLevel(1001);
        Play(1);
        Assert.False(Visible("btnAuto"));
        FightOut();
        UntilReported();
        LeaveLevel();

        PianoInputVo.OneButton = oneButton;
        LocalDateManager.SetIntById("FightScale", speed);
        EnterLevel(1002);
        var (commands, misses) = (0, 0);
        DispatchMethod.registerEvent(RhythmEvents.PIANO_INPUT_ATTACK, _ => commands++);
        DispatchMethod.registerEvent(RhythmEvents.PIANO_INPUT_WRONG_BUTTON, _ => misses++);
        TapWhenShown("btnAuto");
        Tap("btnAuto");
        Frame();
        Assert.False(Visible("m_pads") || Visible("m_drums"), "The second tap came within the lock.");
        Stage.Press("Q");
        Until(() => commands == 3);
        Assert.True(FightReview.OfTheLast()!.IsAutomatic);

        // While the drums play by themselves, the hints are buttons.
        Shoot($"auto{oneButton}{speed}");
        Tap(Find("m_hints").Below<BattleSingleSkillCombo>()[1].Node);
        Until(() => GameData.pianoController!.theSameAction == CommondActionType.Fanji, 8);
        Until(() => GameData.pianoController!.theSameAction == CommondActionType.Attack, 8);
        Assert.Equal(0, misses);

        commands = 0;
        Tap("btnAuto");
        Play(4);
        Assert.True(Visible(oneButton ? "m_pads" : "m_drums"));
        Assert.Equal(0, commands);
        Assert.Empty(Errors);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void TheDrumsComeBackForAnUltimateAlone(bool oneButton)
    {
        bool HasDrums() => Visible(oneButton ? "m_pads" : "m_drums") && Visible("jiezou");
        GrownRoleInTheWorld(10, wonThrough: 1007);
        FillTheGauge();
        PianoInputVo.OneButton = oneButton;
        EnterLevel(1003);
        TapWhenShown("btnAuto");
        DispatchMethod.dispatchEvent(StoryEvents.SHOW_CONTRROL_BTN);        // as a conversation does at its end
        Play(0.1f);
        Assert.False(HasDrums());
        Tap(Find("m_hints").Below<BattleSingleSkillCombo>().Find(hint => hint.index == BattleUISkillCombo.Dazhao)!.Node);
        Until(() => BattleUIView.isDazhao);
        Shoot($"auto-ultimate{oneButton}", after: 0.5f);
        Assert.True(HasDrums());
        Assert.Equal(0, Find("notice").Alpha);      // the notice would stand behind the beat
        var hits = GameData.pianoController!.mDaZhaoInputNum;
        Stage.Press(Pad.Attack);
        Frame();
        Assert.Equal(hits + 1, GameData.pianoController!.mDaZhaoInputNum);
        Until(() => !BattleUIView.isDazhao);
        Play(0.1f);
        Assert.False(HasDrums());
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void OneTapOnTheWeatherCallsIt(bool oneButton)
    {
        GrownRoleInTheWorld(30, wonThrough: 7008);
        PianoInputVo.ChooseLayout(oneButton);
        EnterLevel(2006);
        Tap("btnAuto");
        Until(() => WeatherOnClick.FirstOnStage() != null, seconds: 40);
        var misses = TestWorld.Listen(RhythmEvents.PIANO_INPUT_WRONG_BUTTON);
        Stage.Tap(WeatherOnClick.FirstOnStage()!);
        Until(() => PVEObjectsManager.Instance.IsSunTask, seconds: 12);
        Assert.Empty(misses);
    }

    [Fact]
    public void WhoCallsTheSleepingWeatherStopsNothing()
    {
        GrownRoleInTheWorld(30, wonThrough: 7008);
        EnterLevel(2006);
        Drum(Pad.Attack);
        Until(() => WeatherOnClick.FirstOnStage() != null);
        Drum(Pad.Weather);
        Until(() => WeatherOnClick.FirstOnStage() == null);
        Tap("btnAuto");
        Frame();
        var hint = Find("m_hints").Below<BattleSingleSkillCombo>().Find(hint => hint.index == BattleUISkillCombo.Weather)!;
        var commands = TestWorld.Listen(RhythmEvents.UI_SUCCESS_PIANO_END);
        Tap(hint.Node);
        RoleProbe.Instance.ccLeader!.notifyBehaviorAction(hint.AIName, "auto");      // as if tapped just before the weather fell asleep
        Until(() => commands.Count == 5, seconds: 12);
    }

    [Theory, InlineData(0.9f, true), InlineData(0.3f, false)]
    public void AgainstABossWhoStandsFirmAtHalfTimeItAsksThePlayerToDrum(float life, bool asks)
    {
        GrownRoleInTheWorld(10, wonThrough: 1007);
        OpenLevel(1008);
        EnterLevel(1008);
        Tap("btnAuto");
        Play(1);
        bool IsAsked() => StageNote.Shown.Exists(note => note.text.Contains("热场"));
        Assert.False(IsAsked());
        Fight.endTimer = Fight.fightTime + Fight.CurLevelDBNode!.limitTime / 2 - 1;
        var boss = Fight.Target!.foeControl!.foeData!.attribute_FoeData;
        boss.foeAttribute.Hp = life * boss.maxLife;
        Play(0.6f);
        Assert.Equal(asks, IsAsked());
        Shoot("auto-boss", after: 1);
        Tap("btnAuto");
        Play(1);
        Assert.False(IsAsked());
    }

    [Fact]
    public void OnARoadItMarchesToTheNextFoes()
    {
        NewRoleInTheWorld();
        OpenLevel(2002);
        OnServer(player => player.Profile.Level = 40);
        EnterLevel(2002);
        Play(1);
        DispatchMethod.dispatchEvent(UIAutoFightProc.mStartAutoFight);
        Assert.True(FightOut(""));

        // Without a combo there is no box for an unbroken one.
        Play(6);
        Assert.Empty(Sent(BattleUiEvents.CS_GradeAward));
        Assert.Empty(Errors);
    }
}
