using Lantern.Game.Legacy.Drum;
using Xunit.Abstractions;

namespace Lantern.Game.Tests;

/// <summary>Drums through the 24 plays of the box, each with the army that it expects and nothing but the four drums.</summary>
public class OldFightTests(ITestOutputHelper output) : GameTest
{
    private const int Never = int.MaxValue;

    public static IEnumerable<object[]> Plays => Enumerable.Range(0, 24).Select(level => new object[] { level });

    [Theory, MemberData(nameof(Plays))]
    public void ASteadyDrumWinsEveryPlay(int level) => Assert.Equal(GUICamera.Won, Play(level, Never));

    /// <summary>Whoever loses every fourth command never sees the fever, and still gets on.</summary>
    [Theory, InlineData(0), InlineData(1), InlineData(2), InlineData(3), InlineData(4), InlineData(5)]
    public void ABeginnerWinsTheFirstPlays(int level) => Assert.Equal(GUICamera.Won, Play(level, slipsEvery: 4));

    [Fact]
    public void InFeverTheSpecialMoveHitsEverybodyInSight()
    {
        ZGameClass.setSpaceKey("0", 1);
        OldPlayer.Enter(this, 3);
        for (var command = 0; command < 4; command++)
        {
            OldPlayer.Tap(this, "F", "F", "F", "J");
            Play(2);
        }
        var foes = Stage.Root.Below<PlayersProperty>().FindAll(unit => unit.team != DrumBox.Find<SceneStart>()!.havePlayerProperty[0].team);
        var life = foes.Sum(foe => foe.hp);
        OldPlayer.Tap(this, "U", "U", "F", "J");
        Play(2);
        Assert.True(DrumBox.Find<PlayerControl>()!.isFerver);
        Assert.InRange(foes.Sum(foe => Math.Max(0, foe.hp)), 0, life - 100);
    }

    /// <summary>Supper heals the army, and the wind carries the foes off.</summary>
    [Fact]
    public void TheFlagLearnsThreeMoves()
    {
        OldPlayer.Enter(this, 12);
        DrumBox.Find<GUICamera>()!.TryWin();
        Assert.Equal([1, 1, 1], from slot in Enumerable.Range(0, 3) select ZGameClass.getSpaceKey($"{slot}"));
        Assert.Equal(SpecialMove.Thunder, SkillPlay.Chosen);

        OldPlayer.Enter(this, 12);
        var spear = DrumBox.Find<SceneStart>()!.havePlayerProperty[1];
        spear.ChangeHp(1 - spear.hp);
        Cast(SpecialMove.Supper);
        Assert.True(spear.hp >= spear.maxHp / 2);
        Play(2);

        var foe = DrumBox.Find<StageFoes>()!.foes[0];
        foe.Node.WorldPosition = spear.Node.WorldPosition + new Vector3(4, 0, 0);
        var (life, place) = (foe.hp, foe.Node.WorldPosition.X);
        Cast(SpecialMove.Wind);
        Assert.InRange(foe.hp, life - 60, life - 1);
        Assert.True(foe.Node.WorldPosition.X > place + 1);
    }

    private void Cast(SpecialMove move)
    {
        ZGameClass.SpaceNum = (int)move;
        SkillPlayManager.getInstace()!.ferverHandler(true);
        SkillPlayManager.getInstace()!.skill(null);
        Play(1.6f);
    }

    private int Play(int level, int slipsEvery)
    {
        OldPlayer.Enter(this, level);
        var start = Now.Game;
        OldPlayer.Drum(this, slipsEvery);
        output.WriteLine($"Play {level + 1}: {(ZGameClass.GameState == GUICamera.Won ? "won" : "not won")} after {Now.Game - start:0} s, lives "
            + string.Join(' ', DrumBox.Find<SceneStart>()!.havePlayerProperty.Select(unit => $"{Math.Max(0, unit.hp):0}")));
        return ZGameClass.GameState;
    }
}
