namespace Lantern.Game.Tests;

/// <summary>The HUD in real levels, over the local server.</summary>
public class HudTests : BattlePlayThrough
{
    private static BattleUIView Hud => (BattleUIView)UIManager.Instance.GetView(UIBaseType.ScreenModule)!;

    private static List<string> OpenPads => [.. Hud.Node.Below<DrumPad>().Select(pad => pad.Node.Name)];

    private void Enter(int level, bool twoDrums = false)
    {
        NewRoleInTheWorld();
        PianoInputVo.OneButton = !twoDrums;
        OpenLevel(level);
        if (level == 1003) FillTheGauge();
        EnterLevel(level);
        Play(0.1f);
    }

    [Fact]
    public void OnlyOpenCommandsHavePadsAndTheLayoutMayChangeInTheBattle()
    {
        Enter(1001);
        Assert.Equal(["attack", "defend"], OpenPads);
        Drum(Pad.March + Pad.Ultimate);
        Assert.Equal(0, GameData.pianoController!.mInputDataCount.MInputCount);

        PianoInputVo.OneButton = false;
        Play(0.1f);
        Assert.Equal(["tiko", "zum"], OpenPads);
        Drum("JJFJ");
        Assert.Equal(1, GameData.pianoController!.getPerfectAttackCount());

        (PianoInputVo.OneButton, PianoInputVo.keyCount) = (true, 1);
        Play(0.1f);
        Drum(Pad.Attack);
        Assert.Equal(2, GameData.pianoController!.getPerfectAttackCount());
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData(-0.18f)]
    [InlineData(0f)]
    [InlineData(0.18f)]
    public void ABeatThatTheLaneOffersIsNeverRefused(float late)
    {
        Enter(1003);
        Drum("FFFFFF", late);
        Assert.Equal(6, GameData.pianoController!.getRealTimeComboCount());
        Assert.True(Visible("armysTurn"));
        Assert.Equal("combo_lantern_fever", Find("m_lianji").Get<Picture>()!.Name);

        Stage.Press(Pad.Attack);
        Play(0.1f);
        Assert.True(Visible("bad"));
        Assert.False(Visible("m_comboGo"));
    }

    [Fact]
    public void ATouchIsJudgedAtItsPressAndThePauseMenuTakesNone()
    {
        Enter(1001);
        List<float> lateBy = [];
        DispatchMethod.registerEvent(RhythmEvents.UpdateSingleCommand, late => lateBy.Add((float)late!));
        Until(() => Beat.Count > 2.1f);
        var late = (Beat.Count - 2) * PianoInputController.intervalTime + 0.004f;
        Stage.Touch(Find("m_pads/attack"), at: 0.004f);
        Play(3);
        Assert.Equal(late, Assert.Single(lateBy), 0.002f);

        Stage.Press("P");
        Play(0.5f);
        Assert.True(Fight.isPause);
        Stage.Press(Pad.Attack);
        Play(0.1f);
        Tap("goonBtn");
        Play(0.5f);
        Drum(Pad.Attack);
        Assert.Equal(2, GameData.pianoController!.getRealTimeComboCount());
    }

    [Fact]
    public void HintsLightWhatTheTapsMayStillBecome()
    {
        Enter(1003, twoDrums: true);
        var hints = Hud.Node.Get<BattleUISkillCombo>()!.m_comboSkillList;
        Drum("F");
        Assert.Equal([0, 0, 1, 1, 0, 0, 0, 0], hints.Select(hint => hint.Lit));
        Play(1);
        Drum("FJF");
        Assert.Equal([0, 0, 0, 3, 0, 0, 0, 0], hints.Select(hint => hint.Lit));
        Assert.Equal(["blueDot", "redDot", "blueDot_now", "greyDot"], Find("taps").Get<TapBar>()!.dots.Select(dot => dot.Name));
    }

    [Fact]
    public void ACardCastsAtItsCooldownWhichAPauseHoldsAndRecoveryShortens()
    {
        Enter(1002);
        var unit = Fight.mys.Find(role => role.mEntity is PlayerEntity)!;
        var skill = unit.getMySkillBase(unit.mEntity!.getActiveSkill())!;
        var cooldown = skill.mSkillDBNode!.skillCD;
        SecondsToCast(skill);
        Assert.Equal(cooldown, SecondsToCast(skill), 0.05f);

        Play(1);
        DispatchMethod.dispatchEvent(BattleUiEvents.CC_Pauseight);
        Play(2 * cooldown);
        DispatchMethod.dispatchEvent(BattleUiEvents.CC_ResumeFight);
        Assert.Equal(cooldown - 1, SecondsToCast(skill), 0.05f);

        unit.foeControl!.foeData!.attribute_FoeData.ChangeCD(0.5f);
        Assert.Equal(cooldown / 2, SecondsToCast(skill), 0.05f);
    }

    // The first foe is half a screen away.
    [Fact]
    public void CardsAndExtraTurnsWaitForTheFoesOfARoad()
    {
        Enter(2002);
        var card = Fight.getFightCardViewByRole(Fight.mys.Find(own => own.mEntity is SoldierEntity))!;
        card.extraSkillCD = 0;
        Play(6);
        Assert.True(card is { cd.Amount: >= 1, extraSkillCD: 0 });
        while (!Fight.enemys.Exists(foe => foe.foeControl!.IsInPlay)) Drum(Pad.March);
        Until(() => card is { cd.Amount: < 1, extraSkillCD: < 0 }, 3);
        Assert.Empty(Errors);
    }

    [Fact]
    public void AFallenSummonReturnsAfterItsTime()
    {
        Enter(1002);
        var summon = Fight.enemys.First(foe => Scene.isSummonEntity(foe.mEntity)).mEntity!;
        var card = Fight.getFightCardViewByRole(summon.mRole)!;
        summon.Controller!.foeData!.attribute_FoeData.ChangeLife(-9999);
        Play(summon.resTime / 2);
        Assert.True(summon.isClientDead());
        Assert.Equal(0.5f, card.deathCD!.Amount, 0.02f);

        Play(summon.resTime / 2 + 0.1f);
        Assert.False(summon.isClientDead());
        Assert.False(card.death!.Shown);
        Assert.True(summon.mRole!.Node.Active);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void AnExtraTurnHoldsTheFightAndGivesItBack(bool someoneSpeaks)
    {
        Enter(1003);
        var soldier = Fight.mys.Find(role => role.mEntity is SoldierEntity)!;
        soldier.Vo.Attributes!.DoubleRate = 1;
        var (card, life) = (Fight.getFightCardViewByRole(soldier)!, FoeLife);
        card.extraSkillCD = 0;
        Play(0.1f);
        Assert.True(Fight.isPause);
        Assert.Equal(10, card.doubleSkillCount);
        Assert.Same(soldier.mEntity, Find("myPlace").Below<FightCardView>()[0].entity);
        Assert.IsType<MonsterEntity>(Find("enemyPlace").Below<FightCardView>()[0].entity);

        if (someoneSpeaks) DispatchMethod.dispatchEvent(BattleUiEvents.UI_HIDE_BATTLEUIVIEW);
        Until(() => !Fight.isPause);
        DispatchMethod.dispatchEvent(BattleUiEvents.UI_SHOW_BATTLEUIVIEW);
        Assert.True(FoeLife < life);
        Assert.InRange(Fight.elapsedTime, 0, 2);
        Play(0.4f);
        Assert.False(Visible("myPlace"));
        Assert.Empty(Errors);
    }

    [Fact]
    public void WhoeverIsHeldInABlowWhenAnExtraTurnWinsTheRoadGetsHome()
    {
        Enter(2001);
        var striker = Fight.mys.Find(role => role.IsPlayerUnit)!;
        var soldier = Fight.mys.Find(role => role.mEntity is SoldierEntity)!;
        Until(() => striker.Lunge > 0);
        Fight.getFightCardViewByRole(soldier)!.extraSkillCD = 0;
        Play(0.1f);
        Assert.True(Fight.isExtraTurn && striker.Lunge > 0);
        PVEObjectsManager.Instance.FightVictory(PveWinType.FoeDied);
        Play(1);
        Assert.Equal(0, striker.Lunge);
        Assert.Empty(Errors);
    }

    [Fact]
    public void TimeRunsOutOnceAndLeavingIsAskedForOnce()
    {
        Enter(1001);
        Fight.endTimer = Now.Game + 2;
        Assert.False(FightOut(""));
        Assert.Equal("00:00", TextOf("leftTime"));
        UntilReported();
        Assert.Single(Sent("CS_GetReward"));
        Assert.True(CombatStatisticsVo.Instance.IsTimeOut);

        DispatchMethod.dispatchEvent(BattleUiEvents.CC_StopFight);
        DispatchMethod.dispatchEvent(BattleUiEvents.CC_ReStartFight);
        Assert.Single(Sent("CS_LeaveCopy"));
    }

    [Fact]
    public void TheBarOfAllFoesHasTheFaceOfOneWhoStands()
    {
        Enter(5002);
        var head = Stage.Root.Below<ChiefFoeBar>()[0].head;
        string FaceOf(Role foe) => $"{foe.foeControl!.foeData!.basic_FoeData!.IconID}";
        Until(() => head.Name == FaceOf(Fight.enemys[0]));
        var other = Fight.enemys.Find(foe => FaceOf(foe) != head.Name)!;
        foreach (var foe in Fight.enemys.Where(foe => FaceOf(foe) != FaceOf(other)).ToList()) foe.foeControl!.foeDeath();
        Until(() => head.Name == FaceOf(other), 2);
    }

    [Fact]
    public void TheSpeedStepsOnceASecondAndIsKeptForTheNextBattle()
    {
        Enter(1001);
        Play(1.1f);
        Tap("SpeedUpObg");
        Tap("SpeedUpObg");
        Assert.Equal(2, Now.Scale);

        LeaveLevel();
        Assert.Equal(1, Now.Scale);
        EnterLevel(1001);
        Play(0.1f);
        Assert.Equal(2, Now.Scale);
    }

    [Fact]
    public void WhoIsAtAnotherWindowWhileTheFightLoadsKeepsHisSpeed()
    {
        NewRoleInTheWorld();
        LocalDateManager.SetIntById("FightScale", 2);
        Stage.IsUnattended = true;
        AskForLevel(1001);
        Until(() => UIManager.Instance.HasView(UIBaseType.BattlePause));
        Play(1);
        Stage.Touch(Find("goonBtn"));
        Play(0.2f);
        Assert.Equal(2, Now.Scale);
    }

    [Theory]
    [InlineData(false, Pad.Ultimate, Pad.Attack)]
    [InlineData(false, Pad.Ultimate, Pad.Attack, 3)]
    [InlineData(true, "JFJJ", "JJFJ")]
    public void TheUltimateSpendsTheGaugeAndCountsTapsForFourSeconds(bool twoDrums, string ultimate, string attack, int speed = 1)
    {
        Enter(1003, twoDrums);
        Fight.setFightScale(speed);
        Until(() => PianoInputController._IsdazhaoEnable);
        foreach (var key in ultimate)
        {
            Until(() => TryPress($"{key}"), 4);
            Play(0.1f);
        }

        // Taps before the window opens are neither hits nor misses.
        for (var taps = 0; taps < 30 && !BattleUIView.isDazhao; taps++)
        {
            Stage.Press(Pad.Attack);
            Play(0.1f);
        }
        var begun = Now.Real;
        DispatchMethod.dispatchEvent(StageEvents.GREAT_BLOW_FALLS, false);      // nobody can dodge now, so it costs no combo
        for (var i = 0; i < 12; i++)
        {
            Stage.Press(Pad.Attack);
            Play(0.1f);
        }
        Assert.Equal(12, GameData.pianoController!.mDaZhaoInputNum);
        Assert.Equal(0, PianoInputController._dazhaoValeu);

        // For a moment after the ultimate, taps neither count as hits nor break the combo.
        Until(() => !BattleUIView.isDazhao, 3);
        Assert.InRange(Now.Real - begun, 3.9f, 4.1f);
        Until(() => PianoInputController._dazhaoValeu > 0.05f, 1);      // the taps have begun to fill it anew
        Assert.False(KesuSound.getInstance!.BeatTrackRests);
        for (var i = 0; i < 4; i++)
        {
            Stage.Press(Pad.Attack);
            Play(0.13f);
        }
        Assert.Equal((12, 1), (GameData.pianoController!.mDaZhaoInputNum, GameData.pianoController!.getRealTimeComboCount()));
        Drum(attack);
        Assert.Equal(speed, Now.Scale);
        Assert.Equal(1, GameData.pianoController!.getPerfectAttackCount());
        Assert.Equal(2, GameData.pianoController!.getRealTimeComboCount());
    }

    [Fact]
    public void ARarePartnersExtraTurnsCostTheDrummerNothing()
    {
        Assert.True(ConfigManager.Instance.GetRoleAttributesDBNode(3023001)!.ExtraTurnMinTime > 0);
        Enter(1003);
        var partner = Fight.mys.Find(role => role.mEntity is HeroEntity)!;
        (partner.Vo.Attributes!.ExtraTurnMinTime, partner.Vo.Attributes.ExtraTurnMaxTime) = (2, 3);
        Fight.getFightCardViewByRole(partner)!.getExtraSkillCD();
        var began = Now.Game;
        Drum("FFFFFF");
        Assert.True(Now.Game - began > Fight.elapsedTime + 2);
        Assert.Equal(6, GameData.pianoController!.getRealTimeComboCount());
        FightOut();
        Assert.Empty(Errors);
    }

    [Theory, InlineData(Pad.Attack), InlineData(Pad.Break), InlineData(Pad.Ultimate)]
    public void WhatIsDrummedDuringAnExtraTurnStrikesOnItsBeatAndOnlyOnce(string command)
    {
        Enter(1003);
        var (drummer, struck) = (RoleProbe.Instance.ccLeader!, new List<object>());
        MyFightEventListener.Get(drummer.Node).onChangeState += (_, notice) =>
        {
            // Cards strike with copies of the skills.
            if (notice is [RoleState.HasAttackNotContainDodge, MySkillBase skill, var foe] && drummer.mSkills.ContainsValue(skill))
                struck.Add(foe);
        };
        Until(() => TryPress(command));
        Fight.getFightCardViewByRole(Fight.mys.Find(own => own.mEntity is SoldierEntity))!.extraSkillCD = 0;
        Play(PianoInputController.intervalTime + 0.1f);
        Assert.True(Fight.isExtraTurn);
        Play(1.2f);
        Assert.False(Fight.isPause);
        Assert.NotEmpty(struck);
        Assert.Distinct(struck);
        Assert.Empty(Errors);
    }

    [Fact]
    public void EveryFighterHasTheCriticalDamageThatItsCardPromised()
    {
        Enter(1001);
        var promised = FightCardVo.GetPlayerDetail().attributeData.CriAdd;
        Assert.True(promised > 0);
        Assert.All(Fight.mys, own => Assert.True(FightCardVo.Of(own)!.attributeData.CriAdd >= promised));
    }

    [Fact]
    public void AShieldAndAChangedAttributeShowAtTheirUnit()
    {
        Enter(1001);
        var unit = Fight.mys[0];
        var life = unit.foeControl!.foeData!.attribute_FoeData;
        life.ChangeShield(life.maxLife * 1.5f);
        PiaoZi.Create(-25, 1, unit.Node, PiaoZiType.GongJi);
        PiaoZi.Create(1500, 1, unit.Node, PiaoZiType.FangYu);
        Play(0.3f);
        var bar = Fight.getFightCardViewByRole(unit)!.shieldBarCode!;
        Assert.Equal((bar.bars[1], 0.5f), (bar.shieldBar.Color, bar.shieldBar.Amount));
        Assert.True(bar.shieldHead.Node.Active && bar.shieldHead.Node.Position.X == 0);
        var texts = Hud.Node.Below<PiaoZi>();
        Assert.Equal(["攻击-25", "防御+999"], texts.Select(text => text.typeLabel.Text + text.number.Text));
        Assert.Equal(40, texts[0].Node.Position.Y - texts[1].Node.Position.Y, 0.1f);
        Play(2.5f);
        Assert.Same(texts[1], PiaoZi.GetItem());
    }

    [Fact]
    public void PlainLabelsAreUsedAgainOnceHidden()
    {
        Enter(1001);
        var model = Content.Make(TestTemplates.Add("Plain@01", """<node><node name="child"><label name="Num"/></node></node>"""))!;
        var (numbers, labels) = (UIBloodNumPlayControl.Instance!, new List<UIBloodNumPlayNode>());
        numbers.playObject(labels, model, 1, Fight.mys[0]);
        numbers.playObject(labels, model, 2, Fight.mys[0]);
        labels[0].mGameObjec.Shown = false;
        numbers.playObject(labels, model, 3, Fight.enemys[0]);
        Assert.Equal(["3", "2"], labels.Select(label => label.mGameObjec.Below<Label>()[0].Text));
        Assert.True(labels[0].mGameObjec.Position.X > labels[1].mGameObjec.Position.X);
    }

    [Fact]
    public void TheVernierFollowsTheSpeedAndItsHandleSetsIt()
    {
        Enter(1001, twoDrums: true);
        Assert.False(Hud.speedSlider.Shown);
        Hud.speedSlider.Shown = true;
        Play(0.1f);
        var handle = Hud.speedSlider.Below<MyUIDragDropItem>()[0].Node;
        Stage.Drag(handle, new Vector2(30, -10));
        Play(0.2f);
        Assert.Equal(0.9f, Now.Scale, 0.001f);
        Assert.Equal("减速", Hud.Node.Below<SpeedImage>()[0].caption.Text);
        Now.Scale = 3;
        Play(0.5f);
        Assert.Equal(20, handle.Position.Y, 1f);
    }

    [Fact]
    public void StatisticsAndTheFoesOpenFromTheHud()
    {
        Enter(1003);
        Drum("FFF");
        Tap("statistics");
        Play(1.2f);
        Assert.NotEmpty(UIManager.Instance.GetView(UIBaseType.BattleStatistical)!.Node.Below<BattleStatisticalItem>());
        UIManager.Instance.ClosePanel(UIConfig.BattleStatistical);
        Play(0.5f);
        Tap(Hud.titleLabel.Node.Parent!);
        Play(0.5f);
        Assert.True(UIManager.Instance.HasView(UIBaseType.BattlePreview));

        // The fight waits while the player reads.
        var clock = Fight.elapsedTime;
        Play(1);
        Assert.Equal(clock, Fight.elapsedTime);
        Stage.Press("Escape");
        Play(1);
        Assert.False(UIManager.Instance.HasView(UIBaseType.BattlePreview));
        Assert.True(Fight.elapsedTime > clock);
    }

    private float SecondsToCast(MySkillBase skill)
    {
        var (start, last) = (Now.Game, skill.mRealtimeSinceStartup);
        Until(() => skill.mRealtimeSinceStartup != last);
        return Now.Game - start;
    }
}
