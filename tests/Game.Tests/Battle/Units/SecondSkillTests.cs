namespace Lantern.Game.Tests;

/// <summary>What foes of a road throw beside their blows.</summary>
public class SecondSkillTests : WalkInLevelTest
{
    [Theory]
    [InlineData(901101), InlineData(901201), InlineData(901301), InlineData(901401)]
    public void AThrowIsAnnouncedHitsWhoStandsThereAndCanBeDodged(int skill)
    {
        TestTemplates.Add("Still@Tree", "<Tree><Idle/></Tree>");
        EnterRoad("""<use template="FoeNode@01" from="1900" tree="Still@Tree"/>""");
        Play(4);
        var (foe, front) = (Foes[0], Fight.mys.Where(own => own.mEntity is not HeroEntity).MaxBy(own => own.X)!);
        foe.foeData!.TreeAddSkill(skill);
        for (var dodges = 0; dodges < 2; dodges++)
        {
            var life = ArmyLife;
            foe.Attack(skill, false, false);
            Play(2);
            Assert.Equal(life, ArmyLife);
            if (dodges == 1) foreach (var own in Fight.mys) own.setRoleState(RoleState.Dodge);
            Play(2);
            Assert.Equal(dodges == 0, ArmyLife < life);
        }
        Assert.Empty(Errors);
    }
}
