namespace Lantern.Game.Tests;

/// <summary>Which units get help in a level, and what a unit keeps when it is dazed, falls or is thrown.</summary>
public class HelpInLevelTests : BattlePlayThrough
{
    private const string OnlyItself = "OurTargetType:3 OurIsAddBuff:1 OurBuffList:1|1";

    public HelpInLevelTests()
    {
        NewRoleInTheWorld();
        OpenLevel(1005);
        EnterLevel(1005);
        SkillStage.ReplaceRows();
    }

    private static Role Drummer => Fight.mys.First(own => own.IsPlayerUnit);
    private static Role Soldier => Fight.mys.First(own => own.mEntity is SoldierEntity);
    private static Role Partner => Fight.mys.First(own => own.mEntity is HeroEntity);
    private static Role Foe => Fight.enemys[0];

    [Theory]
    [InlineData(1, 0.5f, false)]
    [InlineData(0.7f, 0.9f, true)]
    [InlineData(0.6f, 0.1f, false)]
    [InlineData(0.3f, 0.1f, true)]
    public void AHealerHealsWhoIsHurtAndADrummerInDangerFirst(float drummers, float soldiers, bool isDrummerHealed)
    {
        SkillStage.Buff(1, 84, "0.05", "Type:9 EndFlag:7");
        var heal = Teach(Partner, "OurTargetType:2 OurTargetFlag:4 OurIsAddBuff:1 OurBuffList:1|1");
        (RowOf(Drummer).Hp, RowOf(Soldier).Hp) = (drummers * LifeOf(Drummer).maxLife, soldiers * LifeOf(Soldier).maxLife);
        heal.sendFriendAddBuffTargets(false, false, false);
        Assert.Equal(isDrummerHealed, LifeOf(Drummer).GetLifePercent() > drummers + 0.04f);
        Assert.Equal(!isDrummerHealed, LifeOf(Soldier).GetLifePercent() > soldiers + 0.04f);
    }

    [Fact]
    public void APartnersOwnStrengtheningReachesTheStrengthThatItStrikesWith()
    {
        var (card, usual) = (Partner.getMySkillBase(Partner.mEntity!.getActiveSkill())!, RowOf(Drummer).Cri);
        Until(() => Drummer.hasBuff(card.mSkillDBNode!.Id), seconds: 10);
        Assert.True(RowOf(Drummer).Cri > usual);

        GameData.fightType = FightType.PVP;
        Assert.Equal([Partner], card.getOurForBuff());
    }

    [Theory, InlineData(1), InlineData(2), InlineData(3)]
    public void ACastIsAsManyTimesFasterAsTheBattle(int speed)
    {
        var skill = Teach(Soldier, "SkillType:1 AttackDamage:999",
            """<node bind="mOnePart"><MySkillPart mBeginType="enemy" mDamageTimes="1.8"/></node>""");
        Play(0.1f); // until the speed button has applied its setting
        Fight.setFightScale(speed);
        var (target, begun) = (Foe, Now.Real);
        skill.playEnterWithEnemyID(target.Vo.id, 1);
        Until(() => target.foeControl!.foeData!.attribute_FoeData.GetLifePercent() < 0.9f, seconds: 3);
        Assert.Equal(1.8f / speed, Now.Real - begun, 0.05f);
    }

    [Fact]
    public void ACastAddsToAPileOnce()
    {
        SkillStage.Buff(1, 73, "0", "Type:9 Pileqty:5 Time:9000");
        var skill = Teach(Soldier, "SkillType:1 AttackDamage:0 AttackIsAddBuff:1 AttackBuffList:1|1",
            """<node bind="mOnePart"><MySkillPart mBeginType="enemy" mDamageTimes="0.2"/></node>""");
        var target = skill.getTargetsByEnemy()![0].foeControl!;
        for (var casts = 1; casts <= 2; casts++)
        {
            Soldier.foeControl!.playAOEskill(skill, skill.clone);
            Play(0.5f);
            Assert.Equal(casts, target.foeData!.getBuffCount(1));
        }
    }

    [Fact]
    public void ADazedUnitAnswersNothingAndAnswersAgainAfterwards()
    {
        SkillStage.Buff(1, 73, "0", "Type:9 Time:300");
        Teach(Soldier, "SkillType:9 " + OnlyItself, """
            <Tree name="PassiveSkill" startWhenEnabled="false">
              <repeat><all><MyRoleSkillCanAttack roleState="Attacked"/><MyRoleSkillPlaySkillAction/></all></repeat>
            </Tree>
            """).startBehaviorTree(MySkillBase.PassiveTree);
        Assert.True(Answers());
        Play(0.5f);

        Soldier.foeControl!.AddBuffer(SkillStage.Buff(2, 19, "", "Type:4 Action:dizzy MagicId:Buff_stun@01 Time:1000"),
            null, Soldier, null);
        Assert.False(Answers());
        // Pausing the battle does not end the hold.
        Fight.pauseFight();
        Fight.resumeFight();
        Assert.False(Answers());
        Until(() => !Soldier.IsHeld);
        Assert.False(Soldier.hasBuff(1));
        Assert.True(Answers());

        bool Answers()
        {
            RowOf(Soldier).Hp = LifeOf(Soldier).maxLife;
            RoleDamege.getInstance.PVEDamageCompute(Foe.foeControl, Soldier.foeControl, null);
            Play(0.1f);
            return Soldier.hasBuff(1);
        }
    }

    [Fact]
    public void ASoldierWhoRisesKeepsHisPassives()
    {
        var passive = Soldier.mGetSkill((int)SkillEnum.SkillType.PassiveSkill)!.mSkillDBNode!.Id;
        var bonus = RowOf(Soldier).atkAdd;
        Assert.True(Soldier.hasBuff(passive) && bonus > 0);
        LifeOf(Soldier).ChangeLife(-LifeOf(Soldier).maxLife);
        Until(() => !Soldier.hasBuff(passive), seconds: 1);
        Until(() => !Soldier.mEntity!.isClientDead(), seconds: 20);
        Assert.Equal((true, bonus), (Soldier.hasBuff(passive), RowOf(Soldier).atkAdd));
    }

    [Fact]
    public void ABuffOfRevivalSparesTheDrummerOneFall()
    {
        SkillStage.Buff(2, 84, "0.25", "Type:9 EndFlag:7");
        var second = SkillStage.Buff(1, 73, "0", "Type:42 Time:0 EndFlag:2 EndBuffId:2");
        var knack = Teach(Drummer, "SkillDescID:140002");
        Drummer.foeControl!.AddBuffer(second, Soldier.foeControl, Drummer, knack);
        LifeOf(Drummer).ChangeLife(-LifeOf(Drummer).maxLife);
        Play(0.1f);
        Assert.Equal((null, 0.25f, false), (Verdict, LifeOf(Drummer).GetLifePercent(), Drummer.hasBuff(1)));
        Assert.Contains(StageNote.Shown, note => note.text.EndsWith(SkillIcon.DescriptionOf(knack.mSkillDBNode!)));
        LifeOf(Drummer).ChangeLife(-LifeOf(Drummer).maxLife);
        Until(() => Verdict == false, seconds: 1);
    }

    [Fact]
    public void AThrowLiftsAFoeButNoLeaderAndPutsItBackInItsPlace()
    {
        var leader = Fight.enemys.MaxBy(foe => LifeOf(foe).maxLife)!;
        var summon = Fight.enemys.First(foe => foe != leader);
        var place = summon.Node.Position;
        foreach (var foe in new[] { leader, summon })
            foe.foeControl!.AddBuffer(SkillStage.Buff(1, 64, "0,20000,0", "Type:9 EndFlag:7"), Soldier.foeControl, foe, null);
        Assert.Equal((false, true), (leader.isLaunchAttack, summon.isLaunchAttack));
        Play(0.3f);
        Assert.True(summon.Node.Position.Y > place.Y + 20, $"{summon.Node.Position}");
        Until(() => !summon.isLaunchAttack, seconds: 5);
        Assert.Equal(place.AsVector2(), summon.Node.Position.AsVector2());
        var casts = summon.playSkillID;
        Until(() => summon.playSkillID > casts, seconds: 5);
    }

    private static FoeAttributeData LifeOf(Role role) => role.foeControl!.foeData!.attribute_FoeData;

    private static FoeAttribueDBNode RowOf(Role role) => LifeOf(role).foeAttribute;

    private static MySkillBase Teach(Role actor, string columns, string body = "")
    {
        SkillStage.Row("skill", 10,
            $"SkillPrefab:{SkillStage.Form(10, body)}@01 TargetLockedMode:1 TargetNum:1 DamageAreaMode:1 {columns}");
        actor._loadServerSkill(10);
        actor._LoadSkill(10, false, false);
        return actor.mSkills[10];
    }
}
