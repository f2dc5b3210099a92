using Xunit.Abstractions;

namespace Lantern.Game.Tests;

/// <summary>The player is never asked for two commands at once.</summary>
public class DemandTests(ITestOutputHelper output) : LevelRehearsal
{
    private readonly Demands _demands = new();

    public override void Frame()
    {
        base.Frame();
        _demands.Look();
    }

    protected override void Tell(string line) => output.WriteLine(line);

    // Great blows, and with them: a riddle that calls for commands, and the sun; a cloud, the ninth arm and a rest; ink, and a storm; foes
    // on a road who throw; a riddle on two drums and at triple speed.
    [Theory]
    [InlineData(7008), InlineData(7008, true, 1), InlineData(7008, false, 3), InlineData(5005, true, 3), InlineData(5008)]
    [InlineData(8008), InlineData(20708), InlineData(20705, false, 2)]
    public void NobodyAsksForACommandWhileAnotherIsWanted(int level, bool onTwoDrums = false, int speed = 1)
    {
        NewRoleInTheWorld();
        LocalDateManager.SetIntById("FightScale", speed);
        ComeTo(level);
        Try(Drummer.Average with { OnTwoDrums = onTwoDrums }, level);
        Assert.True(_demands.Moments == 0, $"{_demands}");
        Assert.Empty(Errors);
    }

    /// <summary>Its sign shows a second after its beginning, or later if somebody plays an extra turn meanwhile.</summary>
    [Fact]
    public void NobodyElseAsksBetweenTheBeginningOfAGreatBlowAndItsSign()
    {
        NewRoleInTheWorld();
        ComeTo(20206);
        EnterLevel(20206);
        Until(() => Prompter.IsThreatening, 40);
        Fight.pauseFightSkill();
        Play(4);
        Assert.True(Prompter.IsThreatening);
        Fight.resumeFightSkill();
        Until(() => Drummer.IsWarned, 2);
        Assert.True(Prompter.IsThreatening);
    }

    /// <summary>The others stand, and want nothing.</summary>
    [Fact]
    public void ARequestEndsWithTheFoeThatMakesIt()
    {
        NewRoleInTheWorld();
        ComeTo(30106);
        EnterLevel(30106);
        Until(() => Prompter.IsAsking);
        var life = Fight.enemys.Single(foe => foe.mSkills.Values.Any(IsKnock)).foeControl!.foeData!.attribute_FoeData;
        life.ChangeLife(-life.maxLife);
        Play(0.5f);
        Assert.False(Prompter.IsAsking);
        Assert.Null(Verdict);

        static bool IsKnock(MySkillBase skill) => skill.Node.Name.Contains("habit_knock");
    }
}
