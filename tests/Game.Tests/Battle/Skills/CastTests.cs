using static Lantern.Game.Tests.SkillStage;

namespace Lantern.Game.Tests;

public class CastTests : GameTest
{
    private readonly SkillStage _stage;
    private readonly FoeControl _own;
    private readonly FoeControl[] _foes;

    public CastTests()
    {
        _stage = new SkillStage();
        (_own, _foes) = (_stage.Join(0, 2001, -200), [.. Enumerable.Range(1, 3).Select(i => _stage.Join(1, 5012, 150 * i))]);
    }

    private float[] Losses => [.. _foes.Select(Lost)];

    private void Cast(MySkillBase skill) => skill.playEnterWithEnemyID(_foes[0].role!.Vo.id, 1);

    private MySkillBase Made(string body, string columns = "") => _stage.Skill(_own, 10, Form(10, body), columns);

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void EveryTemplateHitsItsTargetsOnceIsHeardAndEnds(bool byController)
    {
        _stage.Join(0);
        _own.InitRoleActionEvent();
        // What is thrown on roads hits whatever it touches: see SecondSkillTests.
        var forms = Content.TemplateIds.Where(id => id.StartsWith("Skill_", StringComparison.Ordinal) && !id.Contains("road")).ToList();
        Assert.NotEmpty(forms);
        foreach (var (place, form) in forms.Index())
        {
            var blows = form.Contains("beats") ? 8 : 1;
            var hitsAll = blows == 1 && (form.Contains("area") || form.Contains("ultimate") || form.Contains("great"));
            var helps = form.Contains("support") || form.Contains("gift") || form.Contains("habit");
            var skill = _stage.Skill(_own, 10 + place, form[..^3], hitsAll ? "TargetLockedMode:5" : "");
            Sounds.Clear();
            if (byController) _own.addSkillPrefab(skill.skillData, skill.getTargetsByEnemy()!);
            else Cast(skill);
            Play(5.5f);
            Assert.Equal($"{form} {(helps ? "0 0 0" : hitsAll ? "100 100 100" : $"{100 * blows} 0 0")}",
                $"{form} {string.Join(' ', Losses)}");
            Assert.True(helps || Sounds.Count >= 2, $"{form} is not heard");
            Assert.True(skill.isFinished && _own.role!.IsResting && _own.role.animator!.Node.Position.X == 0, $"{form} does not end");
            foreach (var foe in _foes) RowOf(foe).Hp = SkillStage.Life;
        }
        Assert.Empty(Errors);
    }

    [Fact]
    public void WhatOneUnitDoesAtOnceIsWrittenOneAboveTheOther()
    {
        foreach (var (place, text) in new[] { 140002, 140005, 140006 }.Index())
            KnackSign.Show(_stage.Skill(_own, 10 + place, "Skill_strike_slash", $"NameID:{text}"));
        var heights = AppConfig.Instance.mElements.Below<KnackSign>().ConvertAll(sign => sign.Node.Position.Y);
        Assert.Equal([0, 76, 152], heights.Select(height => MathF.Round(height - heights[0])));
    }

    [Fact]
    public void AtTheEdgeOfTheStageANameIsWholeToo()
    {
        KnackSign.Show(_stage.Skill(_stage.Join(0, x: -620), 10, "Skill_strike_slash", "NameID:140002"));
        Play(0.5f);
        var name = AppConfig.Instance.mElements.Below<KnackSign>()[0].nameLabel;
        Assert.InRange(AppConfig.Instance.mElements!.FromWorld(name.Node.WorldPosition).X, -640 + name.TextWidth / 2, 0);
    }

    [Fact]
    public void PartsFollowEachOtherAndOnlyTheFirstHitBringsBuffs()
    {
        Buff(1, 73, "0.1");
        Cast(Made("""
            <node bind="mOnePart"><MySkillPart IsDamageInMySkillPart="false" mDamageTimes="0.1" mToNextPartTime="1"/></node>
            <node bind="mThreePart"><MySkillPart mDamageTimes="0.2|0.5"/></node>
            """, "AttackIsAddBuff:1 AttackBuffList:1|1"));
        foreach (var (seconds, lost) in new[] { (1.15f, 0), (0.2f, 100), (0.3f, 100), (0.2f, 200), (1, 200) })
        {
            Play(seconds);
            Assert.Equal(lost, Losses[0]);
        }
        Assert.Single(_foes[0].foeData!.bufferList);
    }

    [Fact]
    public void APausedCastWaitsABrokenOneEndsAndCopiesOverlap()
    {
        var skill = _stage.Skill(_own, 10, "Skill_shot_arrow");
        Cast(skill);
        Play(0.3f);
        skill.pause();
        Play(2);
        Assert.Equal(0, Losses[0]);
        skill.resume();
        Play(0.3f);
        Assert.Equal(100, Losses[0]);

        Cast(skill);
        Play(0.3f);
        skill.breakSkill();
        Play(2);
        Assert.Equal(100, Losses[0]);

        var copy = skill.clone(skill, "AOESkill")!;
        copy.getTargetByEnemyInFight = skill.getTargetByEnemyInFight;
        Cast(copy);
        Play(0.1f);
        Cast(copy);
        Play(0.1f);
        Assert.False(copy.isFinished);
        Play(2);
        Assert.Equal(300, Losses[0]);
    }

    [Fact]
    public void WhatIsShownOnAUnitGoesWithItsLunge()
    {
        _own.AddBuffer(Buff(1, 73, "0", "MagicId:Buff_shield@01"), null, null, null);
        var (actor, home) = (_own.role!, _own.role!.figthPos.X);
        Cast(_stage.Skill(_own, 10, "Skill_strike_slash"));
        Play(0.25f);
        Assert.InRange(actor.figthPos.X - home, 150, 350);
        Assert.Equal(actor.animator!.Node.WorldPosition.X, Find("Buff_shield@01(Clone)").WorldPosition.X, 1);
        Play(1);
        Assert.Equal((home, -200), (actor.figthPos.X, Find("Buff_shield@01(Clone)").WorldPosition.X));
    }

    [Theory]
    [InlineData(TeleportType.TeleportFront, 90)]
    [InlineData(TeleportType.TeleportBehind, 210)]
    public void ACasterJumpsToItsTargetAndBack(TeleportType type, float x)
    {
        _own.role!.mRoleBaseAI = _own.Node.Add<RoleBaseAI>();
        Play(0.1f);
        var skill = Made("""<node bind="mOnePart"><MySkillPart mOwnerMotionType="attack" mDamageTimes="0.2"/></node>""");
        skill.mTeleportType = type;
        Cast(skill);
        Play(0.3f);
        Assert.Equal((x, 100), (_own.role.X, Losses[0]));
        Play(1);
        Assert.Equal(-200, _own.role.X);
    }

    [Fact]
    public void AMotionsOwnCallStrikesAPartWithoutTimes()
    {
        var skill = Made("""<node bind="mOnePart"><MySkillPart/></node>""");
        Cast(skill);
        Play(1);
        skill.attackPoint("");
        Assert.Equal([100, 0, 0], Losses);
    }

    [Fact]
    public void InTestModeAHitIsOnlyMarked()
    {
        (GameData.test, GameData.fightType) = (true, FightType.PVP);
        var skill = _stage.Skill(_own, 10, "Skill_shot_arrow");
        skill.mTest = _foes[1].role;
        skill.testPlay();
        Play(1);
        Assert.Equal(300, Find("HitMarker").Position.X, 30f);
        Play(2);
        Assert.Equal((false, 0, 0), (Visible("HitMarker"), Sent("CS_SkillAttackOne").Count, Errors.Count));
    }

    [Fact]
    public void TheWarningOfAGreatBlowIsHeardAboveTheBlowsThatFallWithIt()
    {
        var sounds = SoundPlay.getInstance!;
        foreach (var blow in new[] { "hit_claw", "hit_bite", "hit_sword" }) sounds.mPlayByElement(Content.Clip(blow));
        Cast(_stage.Skill(_own, 10, "Skill_great_blow", "TargetLockedMode:5"));
        Play(0.06f);
        var played = sounds.Node.Below<Speaker>().Where(speaker => speaker.Clip != null).ToDictionary(speaker => speaker.Clip!.Name);
        Assert.True(played["warning"].Volume > played["hit_claw"].Volume);
        Assert.Equal(1, played["warning"].Pitch);                 // in the music's key

        // One dodge escapes both blows, so one warning is enough.
        Play(0.7f);
        foreach (var blow in new[] { "claw", "bite", "sword", "spear", "fan", "arrow", "shield", "ice" })
            sounds.mPlayByElement(Content.Clip("hit_" + blow));
        sounds.mPlayByBg(Content.Clip("warning"), isWarning: true);
        Assert.DoesNotContain(sounds.Node.Below<Speaker>(), speaker => speaker.Busy && speaker.Clip!.Name == "warning");
    }

    [Fact]
    public void TheGreatBlowMissesWhoDodgesDuringItsWarning()
    {
        _foes[0].role!.setRoleState(RoleState.Dodge);
        Play(0.5f);
        Cast(_stage.Skill(_own, 10, "Skill_great_blow", "TargetLockedMode:5"));
        Play(0.8f);
        _foes[1].role!.setRoleState(RoleState.Dodge);
        Play(4);
        Assert.Equal([100, 0, 100], Losses);
    }

    [Fact]
    public void AWarningHangsOverWhoStillStandsAndGoesAlong()
    {
        // One foe has lunged forward to strike when the warning appears.
        _foes[2].role!.Lunge = 200;
        Cast(_stage.Skill(_own, 10, "Skill_great_blow", "TargetLockedMode:5"));
        Play(1);
        _foes[2].role!.Lunge = 0;
        Play(0.2f);
        var before = Signs();
        Assert.Equal(_foes.Select(foe => foe.Node.WorldPosition.X - _foes[0].Node.WorldPosition.X), before.Select(sign => sign - before[0]),
            (a, b) => MathF.Abs(a - b) < 1);
        _foes[2].Node.Position += 60 * Vector3.UnitX;
        Play(0.1f);
        Assert.Equal(60, Signs().Sum() - before.Sum(), 1f);
        RowOf(_foes[1]).Hp = 0;
        Play(0.1f);
        Assert.Equal(2, Signs().Count);
        _foes[0].role!.setRoleState(RoleState.Dodge);
        Play(0.1f);
        Assert.Single(Signs());
        Assert.Single(StageNote.Shown);

        // The next great blow is announced to all again.
        Play(6);
        Assert.Empty(StageNote.Shown);
        foreach (var foe in _foes) foe.role!.setRoleState(RoleState.Idle);
        Cast(_stage.Skill(_own, 10, "Skill_great_blow", "TargetLockedMode:5"));
        Play(1);
        Assert.Equal(Signs().Count, StageNote.Shown.Count);

        static List<float> Signs() =>
            [.. Engine.Stage.Current.Root.Below<Picture>().Where(picture => picture.Name == "warning")
                .Select(picture => picture.Node.WorldPosition.X)];
    }

    [Fact]
    public void ADrumCommandPlaysTheSkillThatTheScriptChooses()
    {
        _own.Node.Add<TeamSoldierAI>()._entity = _own.role!.mEntity;
        _own.role.mRoleBaseAI = _own.Node.Get<RoleBaseAI>();
        var (asked, chosen) = (_stage.Skill(_own, 10, "Skill_strike_slash"), _stage.Skill(_own, 11, "Skill_fever"));
        chosen.clone(chosen, "AOESkill");
        RunScript("function requestChoseSkill(id, level, fever, row, command) return 10 + command end");
        List<object?> actions = [];
        DispatchMethod.registerEvent("CC_ROLE_NORMAL_ACT", (object? action) => actions.Add(action));
        Play(0.1f);
        asked.mRequestPlay();
        Assert.Equal([_own.role.Vo.id, 6, 11, 1, _foes[0].role!.Vo.id], (List<object>)Assert.Single(actions)!);
    }

    [Fact]
    public void AMoverArcsAndItsTimeStandsStillInEveryPause()
    {
        var skill = Made("""
            <node bind="mOnePart"><MySkillPart/><EffectMoveToTarget/><Box size="10 10 10"/><Body/><node name="Flying"/></node>
            """);
        var (start, end) = (_own.role!.figthPos, _foes[0].role!.figthPos);
        Cast(skill);
        foreach (var seconds in new[] { 0.25f, 0.25f })
        {
            Play(seconds);
            skill.pause();
            Play(1);
            skill.resume();
        }
        var part = Find("Flying").Parent!;
        Assert.InRange(part.Position.Y - (start.Y + end.Y) / 2, 185, 205);
        Play(0.6f);
        Assert.Equal([100, 0, 0], Losses);
        Assert.False(Visible("Flying"));
    }

    // Who was frozen or stunned before the first shot plays it with the template's own parts, all others with copies.
    [Theory, InlineData(false), InlineData(true)]
    public void AShotHeldInTheAirLandsThoughItsCasterStrikesAgainMeanwhile(bool wasBroken)
    {
        var skill = Made("""
            <node bind="mOnePart"><MySkillPart mLiveTimes="0.5" mDamageTimes="0.5"/><EffectShot/><node name="Flying"/></node>
            """);
        if (wasBroken) skill.breakSkill();
        Cast(skill);
        Play(0.25f);
        skill.pause();
        Cast(skill);
        Play(1);
        Assert.Equal((true, 0), (Visible("Flying"), Losses[0]));
        skill.resume();
        Play(0.5f);
        Assert.Equal((false, 100), (Visible("Flying"), Losses[0]));
    }

    [Theory]
    [InlineData("false")]
    [InlineData("true")]
    public void ATreeAnswersEachHitWithItsSkillsBuffs(string atOnce)
    {
        Buff(1, 73, "0.1");
        var skill = Made($"""
            <Tree name="PassiveSkill" startWhenEnabled="false">
              <repeat><all>
                <MyRoleSkillCanAttack roleState="Attacked" isImmediate="{atOnce}"/>
                <MyRoleSkillCheckHP hpPercent="0.8"/>
                <MyRoleSkillPlaySkillAction/>
              </all></repeat>
            </Tree>
            """, "SkillType:9 AttackIsAddBuff:1 AttackBuffList:1|1");
        skill.startBehaviorTree("PassiveSkill");
        for (var hit = 1; hit <= 3; hit++)
        {
            Play(0.1f);
            RoleDamege.getInstance.PVEDamageCompute(_foes[0], _own, null);
            if (atOnce == "false") Play(0.1f);
            Assert.Equal(hit - 1, _foes[0].foeData!.getBuffCount(1));
        }
    }
}
