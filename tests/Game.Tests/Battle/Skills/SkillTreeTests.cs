using static Lantern.Game.Tests.SkillStage;

namespace Lantern.Game.Tests;

/// <summary>The tree's skill marks its targets with buff 1; every unit has a skill 20 that gives itself buff 2.</summary>
public class SkillTreeTests : GameTest
{
    private const string Mark = "<MyRoleSkillPlaySkillAction/>";
    private const string OfEnemies = """isEnemy="true" otherSkillID="20" otherReChooseTarget="false" """;

    private readonly SkillStage _stage;
    private readonly FoeControl _own, _friend, _front, _back;

    public SkillTreeTests()
    {
        _stage = new SkillStage();
        new Node("Delays").Add<DelayFixed>();
        (_own, _friend) = (_stage.Join(0, 2001, -100), _stage.Join(0, 2002, -300));
        (_front, _back) = (_stage.Join(1, 5012, 100), _stage.Join(1, 5013, 300));
        for (var id = 1; id <= 3; id++) Buff(id, 73, "0", $"Time:0 Type:{id}");
        foreach (var unit in Units) _stage.Skill(unit, 20, "Skill_support", "SkillType:9 OurIsAddBuff:1 OurBuffList:2|1 OurTargetType:3");
    }

    private FoeControl[] Units => [_own, _friend, _front, _back];

    /// <summary>The buffs of the four units, separated by "/".</summary>
    private string Held => string.Join('/', Units.Select(unit => string.Concat(unit.foeData!.bufferList.Select(buff => buff.bufferID))));

    private MySkillBase Start(string tasks, string columns = "")
    {
        var tree = $"""<Tree name="PassiveSkill" startWhenEnabled="false">{tasks}</Tree>""";
        var skill = _stage.Skill(_own, 10, Form(10, tree),
            $"SkillType:9 TargetNum:2 SkillCD:2 AttackIsAddBuff:1 AttackBuffList:1|1 {columns}");
        skill.startBehaviorTree(MySkillBase.PassiveTree);
        Play(0.1f);
        return skill;
    }

    private static void Give(FoeControl unit, int id) => unit.AddBuffer(new BufferData(id, 1, 0), null, null, null);

    /// <summary>The back foe is at half its life and holds buff 3.</summary>
    [Theory]
    [InlineData("""<MyRoleSkillCheckHP hpPercent="0.5"/>""", "///3")]
    [InlineData("""<MyRoleSkillCheckHP hpPercent="0.5" isNot="true"/>""", "//1/3")]
    [InlineData("""<MyRoleSkillCheckHP hpPercent="0.5" isEnemy="true" isChangeSkillTarget="true"/>""", "///31")]
    [InlineData("""<MyRoleSkillCheckHP hpPercent="0.5" isEnemy="true" isBuffFindTarget="true" isChangeBuffTarget="true"/>""", "///31")]
    [InlineData("""<MyRoleSkillCheckHP hpPercent="0.4" isEnemy="true"/>""", "///3")]
    [InlineData("""<MyRoleSkillHasBuff buffID="3"/>""", "///3")]
    [InlineData("""<MyRoleSkillEnemyHasBuff buffID="3"/>""", "//1/3")]
    [InlineData("""<MyRoleSkillEnemyHasBuff buffType="Debuff|HOT"/>""", "//1/3")]
    [InlineData("""<MyRoleSkillEnemyHasBuff buffType="Debuff"/>""", "///3")]
    [InlineData("""<MyRoleSkillCanAddBuff isEnemy="true"/>""", "//1/3")]
    [InlineData("""<MyRoleSkillCanAddBuff buffID="4" isEnemy="true"/>""", "///3")]
    [InlineData("""<MyRoleSkillCanAddBuff buffID="4" isEnemy="true" isNot="true"/>""", "//1/3")]
    [InlineData("""<MyRoleSkillRemoveBuff buffID="3" isEnemy="true"/>""", "//1/")]
    [InlineData("""<MyRoleSkillRemoveBuff buffType="HOT" isEnemy="true"/>""", "//1/")]
    [InlineData("""<MyRoleSkillPlaySkillAction skillID="20"/>""", "2//1/3")]
    [InlineData("""<MyRoleSkillPlaySkillAction isAllSkillEnemy="true"/><MyRoleSkillRemoveBuff isEnemy="true"/>""", "//1/3")]
    [InlineData($"""<OtherRoleSkillPlaySkillAction {OfEnemies}/>""", "//21/32")]
    [InlineData($"""<OtherRoleSkillPlaySkillAction {OfEnemies} isChangeSkillRole="true"/>""", "22//1/3")]
    [InlineData($"""<OtherRoleSkillRemoveBuff {OfEnemies} playOtherSkill="true" buffID="3"/>""", "//1/")]
    [InlineData($"""<OtherRoleSkillCheckHP {OfEnemies} hpPercent="0.5"/>""", "//1/3")]
    [InlineData($"""<OtherRoleSkillCheckHP {OfEnemies} hpPercent="0.5" useShareVariable="true"/>""", "///3")]
    [InlineData($"""<OtherRoleSkillEnemyHasBuff {OfEnemies} buffID="3"/>""", "//1/3")]
    [InlineData($"""<OtherRoleSkillHasBuff {OfEnemies} buffID="2"/>""", "///3")]
    [InlineData("""<MyRoleCheckAttacked/>""", "///3")]
    [InlineData("""<MyRoleCheckQuality roleQuality="9999"/>""", "///3")]
    public void ATaskDecidesWhoGetsWhat(string task, string held)
    {
        RowOf(_back).Hp = SkillStage.Life / 2;
        Buff(4, 73, "0", "NoBuffId:3");
        Give(_back, 3);
        Start($"<all>{task}{Mark}</all>");
        Assert.Equal(held, Held);
        Assert.Empty(Errors);
    }

    /// <summary>The back foe, which holds buff 3, strikes the tree's unit once.</summary>
    [Theory]
    [InlineData("""<MyRoleSkillCanAttack roleState="Attacked"/>""", "//1/3")]
    [InlineData("""<MyRoleSkillCanAttack roleState="Attacked" needSkillMacth="true"/>""", "///3")]
    [InlineData("""<MyRoleSkillCanAttack roleState="Parry"/>""", "///3")]
    [InlineData("""<MyRoleSkillCanAttack roleState="HasAttack" isEnemy="true" isChangeSkillTarget="true"/>""", "///31")]
    [InlineData("""<MyRoleSkillCanAttackAndHasBuff roleState="HasAttack" isEnemy="true" buffID="3"/>""", "//1/3")]
    [InlineData("""<MyRoleSkillCanAttackAndHasBuff roleState="HasAttack" isEnemy="true" buffID="2"/>""", "///3")]
    [InlineData("""<MyRoleSkillEnemyCanAttack roleState="HasAttack" isEnemy="true"/>""", "//1/3")]
    [InlineData("""<MyRoleSkillEnemy2CanAttack roleState="HasAttack" isEnemy="true" buffID="3"/>""", "///3")]
    [InlineData("""<MyPlayerSkillCanAttack roleState="Attacked"/>""", "///3")]
    [InlineData($"""<OtherRoleSkillCanAttack {OfEnemies} roleState="HasAttack"/>""", "//1/3")]
    public void ANoticeLetsAConditionPassOnce(string condition, string held)
    {
        Give(_back, 3);
        Start($"<repeat><all>{condition}{Mark}</all></repeat>");
        RoleDamege.getInstance.PVEDamageCompute(_back, _own, _back.role!.mSkills[20]);
        Play(0.5f);
        Assert.Equal(held, Held);
        Assert.Empty(Errors);
    }

    [Fact]
    public void TheLastAttackerIsMarkedOnce()
    {
        Start("<repeat><all><MyRoleCheckAttacked/><MyRoleOfEnemyAddBuff/><MyRoleAttackedCountEnd/></all></repeat>");
        _own.role!.attackedByOther(_back.role);
        Play(0.5f);
        Assert.Equal("///1", Held);
    }

    [Theory]
    [InlineData("""<MySkillWait waitTime="1"/>""", 1, 2)]
    [InlineData("""<MySkillWait waitTime="3"/>""", 1, 3)]
    [InlineData("<MyRoleWait/>", 2, 1)]
    public void AWaitLastsTheCooldown(string wait, float pace, float seconds)
    {
        _own.role!.timeScale = pace;
        Start($"<all>{wait}{Mark}</all>");
        Play(seconds - 0.2f);
        Assert.Equal("///", Held);
        Play(0.2f);
        Assert.Equal("//1/", Held);
    }

    [Theory]
    [InlineData("""type="All" """, "1/1/1/1")]
    [InlineData("""type="Enemy" distance="300" OperationTimer="3" """, "//111/")]
    [InlineData("""type="Friend" direction="1" """, "/1//")]
    [InlineData("""type="Enemy" Count="1" """, "//1/")]
    [InlineData("""type="Myself" condition="Without" ConditionBuffId="1" OperationTimer="3" """, "1///")]
    [InlineData("""type="All" condition="Have" ConditionBuffId="2" """, "///")]
    public void TheBuffActionChoosesItsActors(string settings, string held)
    {
        if (!settings.Contains("OperationTimer")) settings += """OperationTimer="1" """;
        GrowOnTheUnit($"""<all><BuffAction BuffID="1" {settings}/><wait waitTime="9"/></all>""");
        Play(2);
        Assert.Equal(held, Held);
    }

    [Fact]
    public void AStageUnitsTreeCastsTheSkillThatItBrings()
    {
        _own.InitRoleActionEvent();
        Row("skill", 30, "SkillPrefab:Skill_shot_arrow@01 SkillType:1 AttackDamage:1 TargetLockedMode:1 AttackDistance:900 SkillCD:2");
        GrowOnTheUnit("""<repeat count="2"><all><SkillAction SkillId="30"/><MyWait/></all></repeat>""");
        Play(1.9f);
        Assert.Equal(100, Lost(_front));
        Play(4);
        Assert.Equal(200, Lost(_front));
        Assert.Empty(Errors);
    }

    [Fact]
    public void AnArmyInFeverGrowsOnceAndShrinksBack()
    {
        GameData.fightType = FightType.PVP;
        GrowOnTheUnit("""<all><MyRobotInFever/><MyRobotInFever/><wait waitTime="2"/><MyRobotOutFever/></all>""");
        Play(1.5f);
        Assert.Equal((true, GameData.feverScale, 1), (GameData.isRobotFever, _friend.Node.Scale.Y, _front.Node.Scale.Y));
        _own.role!.modelScale = _own.Node.Scale = Vector3.One;      // as if the unit had fallen and come back to the stage
        Play(2);
        Assert.Equal((1, 1), (_friend.Node.Scale.Y, _own.Node.Scale.Y));
    }

    private void GrowOnTheUnit(string tasks) =>
        _own.Node.Add<Tree>().Source = TestTemplates.Add("TestTree@01", $"<Tree>{tasks}</Tree>");
}
