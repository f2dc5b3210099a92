namespace Lantern.Game.Tests;

/// <summary>Whether one sees one's army in a full fight. <c>tools/Bench/run sight</c> tells what hides it.</summary>
public class SightTests : FullFightInSight
{
    private const int RainyElite = 20203;

    [Theory]
    [InlineData(1), InlineData(3)]
    public void EffectsNumbersAndSignsLeaveFacesAndLifeBarsInSight(int speed)
    {
        Watch(RainyElite, speed, seconds: 20);
        Assert.InRange(Sight["own face"], 0, 8);
        Assert.InRange(Sight["foe's face"], 0, 10);
        Assert.InRange(Sight["own bar"], 0, 5);
        Assert.InRange(Sight["foe's bar"], 0, 5);
        Assert.InRange(Sight["number"], 0, 5);
        Assert.InRange(Sight["sign"], 0, 5);
    }
}
