namespace Lantern.Game.Tests;

/// <summary>Holds on the foes of a real level.</summary>
public class HoldTests : BattlePlayThrough
{
    private const int Boss = 4008, RealCharge = 200534;

    [Fact]
    public void AHoldWearsOffAndThenNoneTakesForAWhile()
    {
        NewRoleInTheWorld();
        OpenLevel(Boss);
        EnterLevel(Boss);
        var (chief, own) = (Fight.enemys[0].foeControl!, Fight.mys[0].foeControl!);
        var held = new List<bool>();
        for (var tries = 0; tries < 20; tries++)
        {
            chief.AddBuffer(new BufferData(RealCharge, 1, 0), own, chief.role, null);
            Play(0.5f);
            held.Add(!chief.IsCanNomormalAttack);
        }
        // Held for nearly two of ten seconds.
        Assert.InRange(held.Count(isHeld => isHeld), 2, 5);
        Assert.True(held[0]);
        Assert.False(held[6]);
    }
}
