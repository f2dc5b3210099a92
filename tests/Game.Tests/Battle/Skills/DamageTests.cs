using static Lantern.Game.Tests.SkillStage;

namespace Lantern.Game.Tests;

public class DamageTests : GameTest
{
    private readonly SkillStage _stage;
    private readonly FoeControl _own, _foe;

    public DamageTests()
    {
        _stage = new SkillStage();
        (_own, _foe) = (_stage.Join(0), _stage.Join(1, 5012));
    }

    private DamageResult Compute(string types = "") => RoleDamege.getInstance.PVEBaseDamageCompute(_own, _foe, 1, false, types, null);

    private void Hit() => RoleDamege.getInstance.PVEDamageCompute(_own, _foe, null);

    [Theory]
    [InlineData("", "Df=50", "", 50, PlayTipsDamageType.darDamage)]
    [InlineData("piercing=80", "Df=50", "", 100, PlayTipsDamageType.darDamage)]
    [InlineData("", "DefAttr=0", "", 100, PlayTipsDamageType.darDamage)]
    [InlineData("", "FirRes=0.9", "0,1,0,0,0,1,1", 25, PlayTipsDamageType.firDamage)]
    [InlineData("", "FirRes=0.9", "1,0,0,0,0,1,1", 100, PlayTipsDamageType.phyDamage)]
    [InlineData("iceDam=-2", "", "", 0, PlayTipsDamageType.darDamage)]
    [InlineData("DamageAdd=0.5", "Df=50", "0,0,0,0,0,0,0", 150, PlayTipsDamageType.pureDamage)]
    [InlineData("atkAdd=0.2", "DefAdd=0.5", "0,0,0,0,0,0,1", 60, PlayTipsDamageType.chaosDamage)]
    [InlineData("", "Df=50", "0,0,0,0,0,1,1,1", 500, PlayTipsDamageType.none)]
    [InlineData("", "Df=50", "0,0,0,0,0,0", 50, PlayTipsDamageType.darDamage)]
    [InlineData("", "Df=50", "0,0,0,0,0,0,0.5", 50, PlayTipsDamageType.darDamage)]
    public void TheFormulaFollowsTheTypeText(string attacker, string target, string types, float damage, PlayTipsDamageType type)
    {
        Set(_own, attacker);
        Set(_foe, target);
        var hit = Compute(types);
        Assert.Equal((damage, type), (MathF.Round(hit.damageValue, 2), hit.damageType));

        static void Set(FoeControl unit, string setting)
        {
            if (setting.Split('=') is [var name, var value] && typeof(FoeAttribueDBNode).GetProperty(name) is { } property)
                property.SetValue(RowOf(unit), Convert.ChangeType(value, property.PropertyType));
        }
    }

    [Fact]
    public void ChancesAreCappedAndACriticalHitKeepsTheParry()
    {
        (RowOf(_foe).Dodge, RowOf(_foe).Parry, RowOf(_foe).ParryPower, RowOf(_own).Cri, RowOf(_own).CriAdd) = (1, 1, 0.5f, 1, 2);
        var hits = Enumerable.Range(0, 2000).Select(_ => Compute()).ToList();
        Assert.InRange(hits.Count(hit => hit.specialType == PlayTipsType.miss), 1420, 1580);
        Assert.Equal([(PlayTipsType.miss, 0), (PlayTipsType.parry, 50), (PlayTipsType.none, 100), (PlayTipsType.Cri, 150),
            (PlayTipsType.Cri, 300)],
            hits.Select(hit => (hit.specialType, (int)hit.damageValue)).Distinct().OrderBy(outcome => outcome.Item2));
    }

    [Theory, InlineData(1, 60, 100), InlineData(3, 60, 60)]
    public void FoesStrikeMoreWeaklyForTwoCommandsOfTwoDrumsAtEverySpeed(int speed, float soon, float later)
    {
        PianoInputVo.OneButton = false;
        Now.Scale = speed;
        var drums = GameData.pianoController = new Node("drums").Add<PianoInputController>();
        drums.RecordTheSameAction(CommondActionType.Attack);
        foreach (var damage in new[] { soon, later })
        {
            Play(6f / speed);
            RowOf(_own).Hp = SkillStage.Life;
            RoleDamege.getInstance.PVEDamageCompute(_foe, _own, null);
            Assert.Equal(damage, Lost(_own));
        }
    }

    [Fact]
    public void OnlyTheArmysDamageIsInTheStatistics()
    {
        _foe.role!.mEntity = null; // as with foes that a level's template brings on
        RoleDamege.getInstance.PVEDamageCompute(_foe, _own, _stage.Skill(_foe, 10, "Skill_support"));
        Assert.Equal(100, Lost(_own));
        Assert.Empty(CombatStatisticsVo.Instance.DamageItemDic);
        RoleDamege.getInstance.PVEDamageCompute(_own, _foe, _stage.Skill(_own, 11, "Skill_support"));
        Assert.Equal(100, Assert.Single(CombatStatisticsVo.Instance.DamageItemDic).Value.totalDamage);

        // Damage that a buff spreads over time counts in full at once.
        _foe.AddBuffer(Buff(1, 89, "3,1", "Type:2"), _foe, null, null);
        RoleDamege.getInstance.PVEDamageCompute(_own, _foe, _stage.Skill(_own, 11, "Skill_support"));
        Assert.Equal(200, Assert.Single(CombatStatisticsVo.Instance.DamageItemDic).Value.totalDamage);
    }

    [Fact]
    public void TheShieldThatEndsFirstIsUsedFirst()
    {
        _foe.AddBuffer(Buff(1, 97, "0.08", "Type:43"), _foe, null, null);
        _foe.AddBuffer(Buff(2, 97, "0.05", "Type:43"), _foe, null, null);
        (_foe.foeData!.getBuff(1)!.buffEndTime, _foe.foeData.getBuff(2)!.buffEndTime, RowOf(_foe).Shields) = (9, 4, 10);
        Assert.Equal((0, 100), Compute() is var hit ? (hit.damageValue, hit.rawDamageValue) : default);
        Assert.Equal((1, 30, 10),
            (Assert.Single(_foe.foeData.bufferList).bufferID, _foe.foeData.bufferList[0].shield, RowOf(_foe).Shields));
        Hit();
        Assert.Equal(60, Lost(_foe));
    }

    [Fact]
    public void AHitTellsBothUnitsAndAFallenOneIsNotHit()
    {
        List<object> heard = [];
        foreach (var unit in new[] { _own, _foe }) MyFightEventListener.Get(unit.Node).onChangeState += (_, notice) => heard.Add(notice[0]);
        Hit();
        _foe.foeState = PVERoleState.Death;
        Hit();
        Assert.Equal([RoleState.HasAttack, RoleState.Attacked, RoleState.HasAttackNotContainDodge, RoleState.AttackedNotContainDodge],
            heard);
        Assert.Equal(100, Lost(_foe));
    }

    [Theory]
    [InlineData(34, "0.5", true, 150, 0)]
    [InlineData(35, "7,1,3", true, 107, 0)]
    [InlineData(33, "20", false, 120, 20)]
    [InlineData(90, "0,0.3", false, 130, 0)]
    [InlineData(22, "", false, 0, 0)]
    [InlineData(32, "0.25", false, 125, 25)]
    [InlineData(34, "0.5,0,0,9,3", true, 100, 0)]
    [InlineData(34, "0.5", false, 100, 0)]
    [InlineData(69, "10,0.5", true, 100, 0)]
    [InlineData(35, "seven", true, 100, 0)]
    public void BuffsChangeAHit(int kind, string parameters, bool onAttacker, float foeLoses, float ownLoses)
    {
        (onAttacker ? _own : _foe).AddBuffer(Buff(1, kind, parameters, "Type:41"), _own, null, null);
        Hit();
        Assert.Equal((foeLoses, ownLoses), (Lost(_foe), Lost(_own)));
    }

    [Theory]
    [InlineData(15, "0.4", 50, 480)]
    [InlineData(37, "0.5", 66.67f, 500)]
    [InlineData(69, "10,0.5", 75, 500)]
    public void TheAttackersBuffsDrainPierceAndStrengthenOneSkill(int kind, string parameters, float foeLoses, float ownLacks)
    {
        (RowOf(_foe).Df, RowOf(_own).Hp) = (50, 500);
        _own.AddBuffer(Buff(1, kind, parameters, "EndFlag:4"), _own, null, null);
        RoleDamege.getInstance.PVEDamageCompute(_own, _foe, _stage.Skill(_own, 10, "Skill_support"));
        Assert.Equal((foeLoses, ownLacks), (Lost(_foe), Lost(_own)));
        Assert.Empty(_own.foeData!.bufferList);
    }

    [Fact]
    public void TheHitOfABuffGrowsWithItsCopies()
    {
        var skill = _stage.Skill(_own, 10, "Skill_support");
        _foe.AddBuffer(Buff(1, 98, "2|0.5|0.1,9|9"), _foe, null, null);
        var strike = Buff(2, 60, "1", "Level:1 Pileqty:5");
        var losses = Enumerable.Range(0, 3).Select(_ =>
        {
            RowOf(_foe).Hp = SkillStage.Life;
            _foe.AddBuffer(strike, _own, _foe.role, skill);
            return Lost(_foe);
        });
        Assert.Equal([150, 165, 180], losses.ToList());
    }

    [Fact]
    public void ACounterOnABalancedAttackerComesInItsTicks()
    {
        _foe.AddBuffer(Buff(1, 87, "0.4"), _foe, null, null);
        _own.AddBuffer(Buff(2, 89, "4,0.5"), _own, null, null);
        Hit();
        Assert.Equal((100, 0), (Lost(_foe), Lost(_own)));
        Play(2.5f);
        Assert.Equal(40, Lost(_own));
    }

    [Fact]
    public void ACounterIsBasedOnTheDamageTakenAndTwoCountersEnd()
    {
        RowOf(_foe).Df = 50;
        _foe.AddBuffer(Buff(1, 87, "0.4"), _foe, null, null);
        Hit();
        Assert.Equal((50, 20), (Lost(_foe), Lost(_own)));
        _own.AddBuffer(Buff(1, 87, "0.4"), _own, null, null);
        Hit();
        Assert.Equal((104, 40), (Lost(_foe), Lost(_own)));
    }

    [Fact]
    public void ABalancedHitComesInTicks()
    {
        _foe.AddBuffer(Buff(1, 89, "4,0.5"), _foe, null, null);
        Hit();
        Assert.Equal(0, Lost(_foe));
        Play(1.1f);
        Assert.Equal(50, Lost(_foe));
        Play(3);
        Assert.Equal(100, Lost(_foe));
    }
}
