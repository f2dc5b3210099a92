namespace Lantern.Game.Tests;

public class LivesTests : GameTest
{
    [Theory]
    [InlineData(3, 1250, 5, 9, 10), InlineData(19, 1250, 20, 0, 0), InlineData(-4, 0, 0, 10, 0), InlineData(3, -5000, 3, 10, 0)]
    public void ALifeGrowsEveryTenMinutes(int saved, int secondsAgo, int life, int minute, int second)
    {
        Assert.Equal(20, ReadEntity.getLife().life);
        ReadEntity.setLife(new LifeVo { life = saved });
        Prefs.Set("lifePreSecondKey", $"{long.Parse(Prefs.Text("lifePreSecondKey")) - secondsAgo}");
        ReadEntity.getLife();
        var lives = ReadEntity.getLife();
        Assert.Equal((life, minute, second), (lives.life, lives.minute, lives.second));
    }
}
