namespace Lantern.Game.Tests;

/// <summary>Each road of content/templates/battle/roads, played with the foes of 2001.</summary>
public class RoadTests : WalkInLevelTest
{
    private const string March = "commands = '1,2,3,4,5,6'", HoldOut = "kind = 'H', foes = 'b b E t'";

    private static FoeControl Unit(string template) => Engine.Stage.Current.Root.Below<FoeControl>().First(unit => unit.Node.Name.StartsWith(template));

    private static string Road(string name) => $"""<include template="Road{name}@01"/>""";

    private static void Beat(IEnumerable<FoeControl> foes)
    {
        foreach (var foe in foes) WoundTo(foe, 0);
    }

    [Fact]
    public void ARingBringsThreeAndThenTheOthers()
    {
        EnterRoad(Road("Ring"));
        var foes = Foes;
        Play(6);
        Assert.Equal([1760f, 1900, 2040], foes.Take(3).Select(foe => foe.X));
        Assert.DoesNotContain(foes.Skip(3), foe => foe.IsInPlay);
        Beat(foes.Take(3));
        Until(() => foes.Skip(3).All(foe => foe.IsInPlay));
        Beat(foes);
        Assert.True(FightOut(commands: ""));
        Assert.Empty(Errors);
    }

    [Fact]
    public void AFlagIsReachedByMarchingAndByNothingElse()
    {
        EnterRoad(Road("Flag"), $"{March}, wins = 'flag'");
        Play(1);
        Beat(Foes);
        Play(3);
        Assert.Null(Verdict);
        Assert.True(FightOut(Pad.March));
        Play(1);
        Assert.Equal("reached", OnStage<LevelEnd>().Single().m_flagAnimation!.Motion);
        Assert.Empty(Errors);
    }

    [Fact]
    public void FoesStrikeThePileUntilItFallsAndThenTheArmy()
    {
        EnterRoad(Road("Pile"), HoldOut);
        var pile = Unit("Pile");
        Until(() => LifeOf(pile).GetLifePercent() < 1);
        var army = ArmyLife;
        Play(4);
        Assert.Equal(army, ArmyLife);

        WoundTo(pile, 0);
        Play(8);
        Assert.True(ArmyLife < army);
        Assert.False(pile.Alive());
        Assert.Equal(0, Registry.puzzleCount);
        Assert.Empty(Errors);
    }

    [Fact]
    public void DefendCoversThePileAndItCountsWhenItStandsToTheEnd()
    {
        EnterRoad(Road("Pile"), HoldOut, playerLevel: 40);
        var pile = Unit("Pile");
        LifeOf(pile).foeAttribute.Hp = LifeOf(pile).maxLife *= 9;
        Play(1);
        Assert.Empty(pile.foeData!.bufferList);
        Drum(Pad.Defend);
        Until(() => pile.foeData.bufferList.Count > 0, seconds: 4);
        Assert.True(FightOut());
        Assert.Equal(1, Registry.puzzleCount);
        Assert.Empty(Errors);
    }
}
