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
    public void LifeChangesOverTheBuffsTime(int kind, string parameters, string columns, float lost)
    {
        RowOf(_holder).Hp = 500;
        Give(Buff(1, kind, parameters, columns));
        Play(9);
        Assert.Equal(500 + lost, Lost(_holder));
        Assert.Empty(Held);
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
        Assert.Equal((0.2f, 1, true), (RowOf(_holder).AtkAdd, Held.Count, Visible("Buff_shield@01(Clone)")));
        Play(0.4f);
        Assert.Equal((0, 0, false), (RowOf(_holder).AtkAdd, Held.Count, Visible("Buff_shield@01(Clone)")));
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
        Assert.Equal((true, 66), (_holder.isDizzy, row.SkillRunDistance));
        Play(3.1f);
        Assert.Equal((false, 202), (_holder.isDizzy, row.SkillRunDistance));
        _holder.foeData.Dispose();
        Assert.Equal(101, row.SkillRunDistance);
    }

    [Fact]
    public void EveryDesignedSkillHasItsTemplateAndEveryKindOfGiftComesAndGoes()
    {
        var holder = _holder.role!;
        (holder.mRoleBaseAI = holder.Node.Add<MirrorSoliderAI>())._entity = holder.mEntity;
        var rows = SkillSystem.getInstance.GetAllMonsterDBNode()!;
        Assert.All(rows.Select(row => row.SkillPrefab).Distinct(), template => Assert.True(Content.HasTemplate(template), template));

        var gifts = rows.Where(row => row.AttackIsAddBuff + row.OurIsAddBuff > 0).Select(row => new BufferData(row.Id, 1, 0));
        foreach (var gift in gifts.Where(gift => gift.bufferData!.getTime() > 0 || gift.bufferData.MagicId != "")
            .DistinctBy(gift => (gift.effectList.Single().Type, gift.bufferData!.MagicId)))
        {
            var row = gift.bufferData!;
            Give(gift);
            Assert.True(row.MagicId == "" || Visible(row.MagicId + "(Clone)"), row.MagicId);
            Assert.Equal(row.Action == "", _holder.IsCanNomormalAttack);
            Play(row.getTime() / 1000f + 1.2f);
            Assert.True(Held.Count + holder.GetBufferList().Count == 0 && !Visible(row.MagicId + "(Clone)"), $"buff {row.Id} stays");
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
