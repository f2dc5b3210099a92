using Lantern.Server;
using Xunit.Abstractions;

namespace Lantern.Game.Tests;

/// <summary>Plays the levels with drummers of three kinds, and prints who wins and how long it takes.</summary>
public class BalanceTests(ITestOutputHelper output) : BattlePlayThrough
{
    private const int Shield = 2002;

    /// <param name="Spread">How many seconds a tap may lie beside its beat.</param>
    /// <param name="Lapses">The share of bars in which nothing is drummed.</param>
    private sealed record Drummer(string Name, float Spread, float Lapses);

    private static readonly Drummer Steady = new("steady", 0.03f, 0), Average = new("average", 0.15f, 0.15f);
    private static readonly Drummer Poor = new("poor", 0.24f, 0.5f), Silent = new("cards alone", 0, 1);

    // The player's own dice: those of the fight stay as they are.
    private readonly Random _hand = new(1);

    [Theory, InlineData(0), InlineData(1), InlineData(2)]
    public void TheRoadThroughThreeChapters(int skill)
    {
        var drummer = new[] { Steady, Average, Poor }[skill];
        NewRoleInTheWorld();
        foreach (var levelId in Enumerable.Range(1, 3).SelectMany(LevelSelectModelVo.LevelsOf))
        {
            OnServer(FieldEverySoldier);
            if (Wins(drummer, levelId)) continue;
            // Poor drumming must carry a player through the first chapter at least.
            Assert.True(drummer == Poor && levelId > 2000, $"{drummer.Name} drums lose {levelId}");
            break;
        }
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
        var won = Verdict.Value;
        output.WriteLine($"{levelId} level {own.getLevel(),2} {drummer.Name,-11} {(won ? "won " : "lost")} "
            + $"after {Fight.elapsedTime,3:0} s with {own.getClientHP() / own.getClientMaxHP(),4:0%} life");
        UntilReported();
        LeaveLevel();
        return won;
    }

    private static string NextCommand() => PianoInputController._IsdazhaoEnable ? Pad.Ultimate : Pad.Attack;

    /// <summary>The soldiers won so far stand in front, then the first partner, then the player.</summary>
    private static void FieldEverySoldier(Player player)
    {
        var (lineUp, units) = (player.State<LineUpState>(), player.Bag.Goods.Where(goods => goods.ItemId is > 2000 and <= 3011));
        var frontFirst = units.OrderBy(unit => unit.ItemId != Shield).ThenBy(unit => unit.ItemId);
        List<string> army = [.. frontFirst.Select(unit => unit.Uuid).Take(4), "player"];
        lineUp.Main = [.. army, .. Enumerable.Repeat("", 5 - army.Count)];
    }
}
