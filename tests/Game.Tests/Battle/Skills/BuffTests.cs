using static Lantern.Game.Tests.SkillStage;

namespace Lantern.Game.Tests;

public class BuffTests : GameTest
{
    private readonly SkillStage _stage;
    private readonly FoeControl _giver, _holder;

    public BuffTests()
    {
        _stage = new SkillStage();
        (_giver, _holder) = (_stage.Join(0), _stage.Join(1, 5012));
    }

    private List<int> Held => _holder.foeData!.bufferList.ConvertAll(buff => buff.bufferID);

    private void Give(BufferData buff) => _holder.AddBuffer(buff, _giver, _giver.role, null);

    [Theory]
    [InlineData("0.1", 9, 0.1f)]
    [InlineData("0.1,1,0.02", 5, 0.18f)]
    [InlineData("0.1,2,0.02", 5, 0.14f)]
    [InlineData("0.1,0,0.02", 5, 0.1f)]
    [InlineData("0.1,1,0.02,0.3", 20, 0.3f)]
    [InlineData("0.5,1,-0.1,0.2", 10, 0.2f)]
    public void ValuesGrowWithTheLevel(string parameters, int level, float value) =>
        Assert.Equal(value, EffectData.getAdd(parameters.Split(','), level, 0), 4);

    [Fact]
    public void EveryKindThatChangesAnAttributeTakesItBack()
    {
        (RowOf(_holder).Df, RowOf(_holder).ParryDef, RowOf(_holder).Hp) = (40, 10, 500);
        (int Kind, string Parameters)[] effects =
        [
            .. new[] { 1, 3, 12, 31, 47 }.Select(kind => (kind, "50")),
            .. new[] { 4, 5, 6, 7, 8, 9, 25, 27, 30, 38, 45, 66, 67, 71, 72, 73, 76, 77, 80, 82, 83, 86, 92, 99 }.Select(kind =>
                (kind, "0.25")),
            // Values beyond the limits of a fight.
            .. new[] { 6, 7, 38, 40, 66, 67, 80, 82, 83 }.Select(kind => (kind, "1")),
            (95, "CoolRec,0.25"), (95, "Piercing,2.5"), (96, "df,0.5"),
        ];
        var before = Snapshot();
        foreach (var (id, (kind, parameters)) in effects.Index())
        {
            Give(Buff(id + 1, kind, parameters));
            Assert.True(Snapshot() != before, $"kind {kind} changes nothing");
            _holder.RemoveBuffer(id + 1, 0);
            Assert.Equal((kind, before), (kind, Snapshot()));
        }

        string Snapshot() => _holder.foeData!.attribute_FoeData.maxLife + string.Concat(typeof(FoeAttribueDBNode).GetProperties()
            .Where(property => property.Name is not ("oldHp" or "changeHp"))
                .Select(property => $" {property.GetValue(RowOf(_holder)):0.###}"));
    }

    [Theory]
    [InlineData(16, "1,10", "Type:5", 30)]
    [InlineData(65, "0.75,0.3", "Type:5", 120)]
    [InlineData(44, "2,10", "Time:5000", 20)]
    [InlineData(75, "1.5", "", -150)]
    [InlineData(78, "1,0.5", "Time:3500", -200)]
    [InlineData(16, "1,ten", "", 0)]
    [InlineData(14, "0.1", "", 100)]
    [InlineData(24, "1,10", "Time:3500", -30)]
    [InlineData(28, "1,0.01", "Time:3500", -30)]
    [InlineData(29, "1,0.02", "Type:5", 60)]
    [InlineData(36, "1,0.03", "Time:3500", -90)]
    [InlineData(39, "1,15", "Time:3500", -45)]
    [InlineData(41, "1,0.03", "Type:5", 90)]
    [InlineData(46, "1.5,0.04", "Type:5", 80)]
    [InlineData(48, "1,0.05", "Time:3500", -200)]
    [InlineData(51, "1,0.05", "Time:3500", -150)]
    [InlineData(60, "0.7", "", 70)]
    [InlineData(84, "0.2", "", -200)]
    [InlineData(42, "0.5", "", -500)]
    public void LifeChangesOverTheBuffsTime(int kind, string parameters, string columns, float lost)
    {
        RowOf(_holder).Hp = 500;
        Give(Buff(1, kind, parameters, columns));
        Play(9);
        Assert.Equal(500 + lost, Lost(_holder));
        Assert.Empty(Held);
    }

    [Fact]
    public void ALifeThatIsFilledShowsAtOnce()
    {
        _holder.InitAttributeHandler();
        _holder.foeData!.attribute_FoeData.ChangeLife(-500);
        Assert.Equal(0.5f, _holder.role!.roleHpPersent);
        Give(Buff(1, 42, "0.5"));
        Assert.Equal((1500, 1), (RowOf(_holder).Hp, _holder.role.roleHpPersent));
    }

    [Fact]
    public void NobodyDiesOfLentLifeThatIsTakenBack()
    {
        Give(Buff(1, 99, "0.1"));
        RowOf(_holder).Hp = 50;
        Play(4);
        Assert.Empty(Held);
        Assert.Equal(1, RowOf(_holder).Hp);
    }

    /// <summary>On two drums a command takes nearly twice as long, so what it gives lasts twice as long.</summary>
    [Theory, InlineData(true, 3), InlineData(false, 6)]
    public void WhatTwoDrumsCallForHealsUntilItEnds(bool oneButton, int seconds)
    {
        PianoInputVo.OneButton = oneButton;
        var drums = GameData.pianoController = new Node("drums").Add<PianoInputController>();
        drums.RecordTheSameAction(CommondActionType.Fanji);
        RowOf(_holder).Hp = 500;
        _holder.AddBuffer(Buff(1, 24, "1,10", "Time:3400"), _giver, _giver.role, _stage.Skill(_giver, 10, "Skill_support"));
        Play(9);
        Assert.Equal(500 - 10 * seconds, Lost(_holder));
        Assert.Empty(Held);
    }

    [Theory]
    [InlineData(2, "30", "At", 130)]
    [InlineData(26, "0.2", "At", 120)]
    [InlineData(43, "0.3", "At", 130)]
    [InlineData(49, "0.5", "At", 150)]
    [InlineData(50, "0.5", "Df", 20)]
    [InlineData(40, "1", "DefAdd", 0.75f)]
    [InlineData(70, "0.2,10", "coolRec", 0.2f)]
    [InlineData(70, "0.2,11", "coolRec", 0)]
    [InlineData(91, "0.2,10", "CDInc", 0.2f)]
    public void AKindSetsItsAttribute(int kind, string parameters, string attribute, float value)
    {
        _stage.Skill(_holder, 10, "Skill_support");
        RowOf(_giver).Df = 40;
        _giver.copyAttris();
        Give(Buff(1, kind, parameters));
        Assert.Equal(value, Convert.ToSingle(typeof(FoeAttribueDBNode).GetProperty(attribute)!.GetValue(RowOf(_holder))));
    }

    [Theory]
    [InlineData(52, "moveTimeScale")]
    [InlineData(53, "skillRunTimeScale")]
    [InlineData(54, "attackBackTimeScale")]
    [InlineData(55, "timeScale")]
    [InlineData(56, "movebackTimeScale")]
    [InlineData(61, "mass")]
    [InlineData(62, "drag")]
    [InlineData(63, "forcebate")]
    public void AKindScalesTheActorForItsTime(int kind, string member)
    {
        var actor = _holder.role!;
        actor.mass = 1;
        Give(Buff(1, kind, "0.5"));
        Assert.Equal(0.5f, Read());
        Play(3.1f);
        Assert.Equal(1, Read());

        float Read() => (float)(typeof(Role).GetField(member)?.GetValue(actor) ?? typeof(Role).GetProperty(member)!.GetValue(actor))!;
    }

    [Fact]
    public void SizeChangesAndACounterEffectUndoesASlowing()
    {
        var actor = _holder.role!;
        Row("effect", 2, "Type:10 ParaList:0 ConfrontEffectId:3 ConfrontBate:1");
        Row("buff", 2, "Type:1 Effect:2");
        foreach (var buff in new[] { new BufferData(2, 1, 0), Buff(3, 52, "0.5"), Buff(4, 58, "2") }) Give(buff);
        Assert.Equal((1, 2, 2), (actor.moveTimeScale, actor.Node.Scale.Y, actor.modelScale.Y));
        Play(3.1f);
        Assert.Equal((1, 1, 1), (actor.moveTimeScale, actor.Node.Scale.Y, actor.modelScale.Y));
    }

    [Theory]
    [InlineData(81, "2", 200)]
    [InlineData(97, "0.1", 100)]
    [InlineData(88, "0.5", 50)]
    public void AKindFillsTheShield(int kind, string parameters, float shield)
    {
        RowOf(_holder).Hp -= 50;
        Give(Buff(1, kind, parameters, "Type:43"));
        Give(Buff(2, 75, "1.5"));
        Give(Buff(3, 73, "0.1"));
        Assert.Equal(shield, _holder.foeData!.getBuff(1)!.shield);
    }

    [Theory]
    [InlineData(18, "Type:4", "0110")]
    [InlineData(19, "Type:4", "1010")]
    [InlineData(74, "Type:12", "1010")]
    [InlineData(21, "Type:4", "1100")]
    [InlineData(22, "Type:41", "1111")]
    public void AControlKindSetsItsOneFlag(int kind, string type, string flags)
    {
        Give(Buff(1, kind, "", type));
        var held = _holder.foeData!.bufferList[0].controlBufferData!;
        bool[] set = [held.isCanMove, held.isCanNomormalAttack, held.isCanSkillAttack, held.isCannotBeAttack];
        Assert.Equal(flags, string.Concat(set.Select(flag => flag ? 1 : 0)));
    }

    [Fact]
    public void APushThrowsTheHolderAwayFromTheGiver()
    {
        var actor = _holder.role!;
        (actor.mass, actor.Node.Position) = (1, new Vector3(100, Role.GroundY, 0));
        Give(Buff(1, 64, "9000,20000,0"));
        Assert.True(actor.isLaunchAttack);
        Play(5);
        Assert.True(actor is { isLaunchAttack: false, X: > 150, Node.Position.Y: Role.GroundY }, $"{actor.Node.Position}");
    }

    [Fact]
    public void TheFallenAreNeitherHealedNorHeldUnlessTheyAreRevived()
    {
        Give(Buff(1, 24, "1,10", "Type:3"));
        (RowOf(_holder).Hp, _holder.foeState) = (0, PVERoleState.Death);
        Buff(2, 19, "", "Type:4 Action:dizzy MagicId:Buff_stun@01");
        var stun = _stage.Skill(_giver, 10, "Skill_support", "AttackIsAddBuff:1 AttackBuffList:2|1");
        stun.PVE_addBufferToEnemy(stun, _holder);
        Give(Buff(3, 75, "1"));
        Play(2);
        Assert.Equal((0, false), (RowOf(_holder).Hp, Held.Contains(2)));
        Give(Buff(4, 84, "0.3"));
        Assert.Equal((300, PVERoleState.Alive), (RowOf(_holder).Hp, _holder.foeState));
    }

    [Theory]
    [InlineData("dizzy", "dizzy", PVERoleType.Role)]
    [InlineData("frozen", "frozen", PVERoleType.Role)]
    [InlineData("dizzy", "frozen", PVERoleType.Role)]
    [InlineData("frozen", "dizzy", PVERoleType.Role)]
    [InlineData("dizzy", "dizzy", PVERoleType.Enemy)]
    [InlineData("frozen", "frozen", PVERoleType.Enemy)]
    public void AHoldLastsUntilTheLastBuffThatBringsItEnds(string shorter, string action, PVERoleType type)
    {
        var actor = _holder.role!;
        (actor.mRoleBaseAI = actor.Node.Add<MirrorSoliderAI>())._entity = actor.mEntity;
        _holder.pveRoleType = type;
        Play(0.1f);
        actor.mAttack();
        Give(Buff(1, 19, "", $"Type:4 Action:{shorter} MagicId:Buff_stun@01 Time:1000"));
        Give(Buff(2, 19, "", $"Type:4 Action:{action} MagicId:Buff_stun@01"));
        Play(2);
        Assert.True(type == PVERoleType.Enemy ? _holder.isDizzy || _holder.isFrozen : !actor.mRoleState.IsAtRest());
        Assert.Equal(action == "frozen", actor.animator!.Speed == 0);
        Play(2);
        Assert.True(actor is { IsResting: true, animator.Speed: > 0 } && actor.mRoleState.IsAtRest());
        Assert.False(_holder.isDizzy || _holder.isFrozen);
    }

    [Fact]
    public void APartnerWhoCannotBeHitIsNotPoisonedEither()
    {
        Give(Buff(1, 29, "1,0.1", "Type:5"));
        Assert.Equal([1], Held);
        _holder.RemoveBuffer(1, 0);
        _holder.role!.mEntity = new HeroEntity("", 9);
        Give(Buff(1, 29, "1,0.1", "Type:5"));
        Assert.Empty(Held);
    }

    [Fact]
    public void IceStandsWhereABlowHasCarriedTheFigure()
    {
        Play(0.1f);
        _holder.role!.mAttack();
        Play(0.25f);
        Give(Buff(1, 19, "", "Type:4 Action:frozen MagicId:Buff_stun@01"));
        Play(0.2f);
        var figure = _holder.role.animator!.Node.Find("figure")!.WorldPosition.X;
        Assert.True(Math.Abs(figure - _holder.role.Node.WorldPosition.X) > 20);
        Assert.Equal(figure, _holder.role.deBuffs[0].mEffectTarget!.WorldPosition.X, 1f);
    }

    [Fact]
    public void ASecondApplicationRefreshesAndAPauseHoldsTheEnd()
    {
        var buff = Buff(1, 73, "0.2", "Level:1 MagicId:Buff_shield@01");
        Give(buff);
        Play(2);
        Give(buff);
        _holder.pauseBuff();
        Play(5);
        _holder.resumeBuff();
        Play(2.8f);
        Assert.Equal((0.2f, 1, true), (RowOf(_holder).atkAdd, Held.Count, Visible("Buff_shield@01(Clone)")));
        Play(0.4f);
        Assert.Equal((0, 0, false), (RowOf(_holder).atkAdd, Held.Count, Visible("Buff_shield@01(Clone)")));
    }

    [Fact]
    public void WhatAWeatherDoesGoesWithTheUnitWithoutTurningOrGrowingWithIt()
    {
        Give(Buff(1, 73, "0.2", "Level:1 MagicId:Buff_thunder@01"));
        Play(0.1f);
        var (unit, effect) = (_holder.Node, Find("Buff_thunder@01(Clone)"));
        var way = effect.WorldPosition - unit.WorldPosition;
        (unit.Position, unit.Angles, unit.Scale) = (unit.Position + 300 * Vector3.UnitX, 180 * Vector3.UnitY, unit.Scale * 2);
        Play(0.1f);
        Assert.Equal((way.X, Vector3.One), (MathF.Round(effect.WorldPosition.X - unit.WorldPosition.X, 2), effect.WorldScale));
        Assert.False(effect.IsWithin(unit));
        Play(6);
        Assert.False(Visible("Buff_thunder@01(Clone)"));
    }

    [Fact]
    public void BuffsPileExcludeFollowAndDispel()
    {
        Buff(2, 73, "0.1", "Type:2 EndBuffId:3 CanBeDispelled:1");
        Buff(3, 73, "0.1", "Type:3");
        var piling = Buff(1, 73, "0.1", "Level:2 Pileqty:2 MaxBuffId:2");
        for (var i = 0; i < 3; i++) Give(piling);
        Give(Buff(4, 73, "0.1", "Level:1"));
        Give(Buff(5, 73, "0.1", "Type:9 NoBuffId:2"));
        Give(Buff(6, 73, "0.1", "Type:9 HasBuffId:77"));
        Assert.Equal([1, 2, 1], Held);
        Give(Buff(7, 73, "0.1", "Type:9 DispelBuffType:1,2"));
        Assert.Equal([1, 1, 7, 3], Held);
    }

    [Theory]
    [InlineData("SubType:7 BuffActionTimes:2", 0, 0, 0.5f)]
    [InlineData("EndFlag:3 BuffActionTimes:2", 0.5f, 0, 0)]
    [InlineData("EndFlag:8 BuffActionTimes:3", 0.5f, 0.5f, 0)]
    public void HitsTakenSetABuffOffOrEndIt(string columns, float first, float second, float third)
    {
        var skill = _stage.Skill(_giver, 10, "Skill_support");
        _holder.AddBuffer(Buff(1, 73, "0.5", columns), _giver, _holder.role, skill);
        foreach (var bonus in new[] { first, second, third })
        {
            RoleDamege.getInstance.PVEDamageCompute(_giver, _holder, skill);
            Assert.Equal(bonus, RowOf(_holder).atkAdd);
        }
    }

    [Fact]
    public void EachBuffCountsItsOwnHits()
    {
        Give(Buff(1, 73, "0.5", "EndFlag:3 BuffActionTimes:3"));
        Strike();
        Give(Buff(2, 73, "0.5", "Type:9 EndFlag:3"));
        Strike();
        Assert.Equal([1], Held);
        Strike();
        Assert.Empty(Held);

        void Strike() => RoleDamege.getInstance.PVEDamageCompute(_giver, _holder, null);
    }

    [Fact]
    public void OneRollPicksExactlyOneShare()
    {
        for (var id = 1; id <= 3; id++) Buff(id, 73, "0.1");
        var data = _stage.Skill(_giver, 10, "Skill_support", "AttackBuffList:1|0.3,2|30,3|70").skillData;
        var counts = new int[3];
        for (var i = 0; i < 1000; i++)
        {
            data.randomAllBuffWeight();
            foreach (var (place, buff) in data.attackBufferList.Index()) counts[place] += buff.RandomBuffer(1) ? 1 : 0;
        }
        Assert.Equal(1000, counts[1] + counts[2]);
        Assert.All(counts[..2], count => Assert.InRange(count, 250, 350));
    }

    [Fact]
    public void AHoldOfAnyTypeLetsGoAndAScaledRowIsRestored()
    {
        _holder.pveRoleType = PVERoleType.Enemy;
        Row("skill", 10, "SkillRunDistance:101");
        _holder.foeData!.TreeAddSkill(10);
        var row = _holder.foeData.getSkill(10)!.skillDBNode!;
        Give(Buff(1, 59, "0.33", "Action:dizzy"));
        Give(Buff(2, 59, "2", "Time:9000"));
        Assert.Equal((true, 66), (_holder.isDizzy, row.skillRunDistance));
        Play(3.1f);
        Assert.Equal((false, 202), (_holder.isDizzy, row.skillRunDistance));
        _holder.foeData.Dispose();
        Assert.Equal(101, row.skillRunDistance);
    }

    [Fact]
    public void EveryDesignedSkillHasItsTemplateAndEveryKindOfGiftComesAndGoes()
    {
        var holder = _holder.role!;
        (holder.mRoleBaseAI = holder.Node.Add<MirrorSoliderAI>())._entity = holder.mEntity;
        var rows = SkillSystem.getInstance.GetAllMonsterDBNode()!;
        Assert.All(rows.Select(row => row.skillPrefab).Distinct().Except([""]),
            template => Assert.True(Content.HasTemplate(template), template));

        var gifts = rows.Where(row => row.attackIsAddBuff + row.ourIsAddBuff > 0).Select(row => new BufferData(row.Id, 1, 0))
            .Where(gift => gift.bufferData!.endBuffId == "" && _holder.canAddEffect(gift.bufferData)); // the others need a blow to begin
        foreach (var gift in gifts.Where(gift => gift.bufferData!.getTime() > 0 || gift.bufferData.magicId != "")
            .DistinctBy(gift => (gift.effectList[0].Type, gift.bufferData!.magicId)))
        {
            var row = gift.bufferData!;
            Give(gift);
            Assert.True(row.magicId == "" || Visible(row.magicId + "(Clone)"), row.magicId);
            Assert.Equal(row.Action == "", _holder.IsCanNomormalAttack);
            Play(row.getTime() / 1000f + 1.2f);
            // A buff without a time ends with a blow instead.
            if (row.getTime() == 0) _holder.RemoveBuffer(row.Id, 0);
            Assert.True(Held.Count + holder.GetBufferList().Count == 0 && !Visible(row.magicId + "(Clone)"), $"buff {row.Id} stays");
            Assert.True(holder.IsResting && holder.mRoleState.IsAtRest(), $"buff {row.Id} leaves {holder.mRoleState}");
        }
        Assert.Empty(Errors);
    }

    [Fact]
    public void ViewsFollowTheServersWord()
    {
        GameData.fightType = FightType.PVP;
        var target = _holder.role!;
        for (var id = 1; id <= 3; id++) Buff(id, 73, "0.1", "MagicId:Buff_shield@01");
        var skill = _stage.Skill(_giver, 10, "Skill_support", "AttackIsAddBuff:1 AttackBuffList:1|1,2|1,3|1");
        skill.sendEnemyAddBuffTargetsWithTarget(target, true);
        Assert.Equal($"{target.Vo.id},", Assert.Single(Sent("CS_Skill_Collision")).Values[2]);
        Assert.False(Visible("Buff_shield@01(Clone)"));

        BuffFactory.getInstance.mBuffUpdate(target, [new(1, 5), new(2, 3), new(9, 5)]);
        Assert.Equal([true, false, true, false], new[] { 1, 2, 3, 9 }.Select(target.hasBuff));
        Play(3.1f);
        Assert.Equal((true, false, true), (target.hasBuff(1), target.hasBuff(3), Visible("Buff_shield@01(Clone)")));
        BuffFactory.getInstance.mBuffUpdate(target, [new(1, 0)]);
        Assert.Equal((false, false), (target.hasBuff(1), Visible("Buff_shield@01(Clone)")));
    }
}
