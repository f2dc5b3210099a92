using Xunit.Abstractions;

namespace Lantern.Game.Tests;

/// <summary>Plays the levels with drummers of three kinds, and prints who wins and how long it takes.</summary>
public class BalanceTests(ITestOutputHelper output) : BattlePlayThrough
{
    /// <param name="Spread">How many seconds a tap may lie beside its beat.</param>
    /// <param name="Lapses">The share of bars in which nothing is drummed.</param>
    private sealed record Drummer(string Name, float Spread, float Lapses);

    private static readonly Drummer Steady = new("steady", 0.03f, 0), Average = new("average", 0.15f, 0.15f), Poor = new("poor", 0.24f, 0.5f);
    private static readonly Drummer Silent = new("cards alone", 0, 1);

    // The player's own dice: those of the fight stay as they are.
    private readonly Random _hand = new(1);

    public static TheoryData<int> FirstChapters => [.. Enumerable.Range(1, 3).SelectMany(chapter => Enumerable.Range(chapter * 1000 + 1, 8))];

    [Theory, MemberData(nameof(FirstChapters))]
    public void SteadyDrumsWinAtTheFoesOwnLevel(int levelId)
    {
        NewRoleInTheWorld();
        OpenLevel(levelId);
        var wins = new[] { Steady, Average, Poor }.Select(drummer =>
        {
            OnServer(player => player.Profile.Level = ConfigManager.Instance.getLevelByDBNode(levelId)!.level);
            return Wins(drummer, levelId);
        }).ToList();
        Assert.True(wins[0]);
        Assert.Empty(Errors);
    }

    [Fact]
    public void ANewPlayerCannotLeaveTheThirdLevelToTheCards()
    {
        NewRoleInTheWorld();
        Assert.True(Wins(Silent, 1001));
        Assert.True(Wins(Poor, 1002));
        Assert.False(Wins(Silent, 1003));
        Assert.True(Wins(Average, 1003));
    }

    [Fact]
    public void TheSameTapsGiveTheSameFight()
    {
        NewRoleInTheWorld();
        var stories = Enumerable.Range(0, 2).Select(_ =>
        {
            ReturnToTheWorld();
            EnterLevel(1001);
            Chance.Seed(7);
            FightOut("F F J");
            return (Fight.elapsedTime, Fight.mys.Sum(own => own.mEntity!.getClientHP()));
        }).ToList();
        Assert.Equal(stories[0], stories[1]);
    }

    private bool Wins(Drummer drummer, int levelId)
    {
        EnterLevel(levelId);
        while (Verdict == null)
        {
            if (_hand.NextSingle() < drummer.Lapses) Play(2);
            else Drum(NextCommand(), drummer.Spread * (2 * _hand.NextSingle() - 1));
        }
        var own = Fight.mys.Find(role => role.IsPlayerUnit)!.mEntity!;
        output.WriteLine($"{levelId} level {own.getLevel(),2} {drummer.Name,-11} {(Verdict.Value ? "won " : "lost")} after {Fight.elapsedTime,3:0} s, "
            + $"life {own.getClientHP() / own.getClientMaxHP(),4:0%}, foes {FoeLife / Fight.enemys.Sum(foe => foe.mEntity!.getClientMaxHP()),4:0%}");
        var won = Verdict.Value;
        UntilReported();
        LeaveLevel();
        return won;
    }

    private static string NextCommand() => PianoInputController._IsdazhaoEnable ? Pad.Ultimate : Pad.Attack;
}
