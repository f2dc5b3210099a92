namespace Lantern.Game.Tests;

/// <summary>Tapping the units of the stage.</summary>
public class UnitChoiceTests : WalkInLevelTest
{
    [Fact]
    public void ATappedUnitIsMarkedAndStandsInFrontAfterTheNextChange()
    {
        Enter(Camp, playerLevel: 14);
        Play(2);
        var sides = RoleProbe.Instance;
        var own = sides.mTeam1.Where(role => !role.IsPlayerUnit).OrderByDescending(role => role.X).ToList();
        var last = own[^1];

        Tap(last);
        Assert.True(last.isChoice && last.mBlood!.Shown);
        Assert.Equal(last, sides.wantFirstRole);
        Tap(last);
        Assert.Equal((false, LifeBars.ShowOwn), (last.isChoice, last.mBlood!.Shown));
        Assert.Null(sides.wantFirstRole);

        // The mark moves to a foe, and no unit is wanted in front any more.
        Tap(last);
        Tap(sides.mTeam2.First(foe => foe.foeControl is { IsInPlay: true, myGearType: GearType.None }));
        Assert.Null(sides.wantFirstRole);

        Tap(last);
        sides.changePos(sides.ccLeader!, out _, isChange: true, isDead: false, needChangePosBuff: true, firstIndex: 1);
        Assert.False(last.isChoice);
        Play(2);
        Assert.Equal(last, own.MaxBy(role => role.X));
        Assert.Empty(Errors);
    }

    private void Tap(Role unit)
    {
        var stage = ScreenElements.getInstance!;
        var breast = unit.Node.WorldPosition + Vector3.UnitY * unit.Height / 2;
        Stage.Current.Tap(stage.mCameraMove!.ToScreen(breast).AsVector2());
    }
}
