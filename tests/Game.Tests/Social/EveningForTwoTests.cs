namespace Lantern.Game.Tests;

/// <summary>An evening of two people on one server, each with a real client.</summary>
public class EveningForTwoTests : TwoPeoplePlayThrough
{
    private static List<PlayerEntity> Others =>
        [.. SceneManager.Current!._entityMapInScene.Values.OfType<PlayerEntity>().Where(person => !person._isMyRole)];

    [Fact]
    public void TheyMeetInTheCity()
    {
        NewContender();
        OnServer(player => player.Grow(15, 1008));
        ReturnToTheWorld();
        Play(4);
        Assert.Equal(3, Others.Count(person => person.isRobot));
        RoleManager.Request(SocialEvents.CS_SendChatMsg, 1, "Hello! Is anybody there, or am I the only one who drums tonight?");
        Play(8);
        Tap("btnPull");
        Play(0.2f);
        Welcome("Guest");
        Until(() => Others is [{ isRobot: false }]);
        Play(1);
        Assert.True(Visible("Passerby"));
        var before = Others[0].getPoint3D();
        Guest.Do("WalkBy", 200f, 60f);
        Play(1);
        Play(4);
        Assert.InRange(Vector3.Distance(before, Others[0].getPoint3D()), 150, 260);
        Assert.Empty(Errors);
        Assert.Empty(Guest.Ask<string[]>("get_Faults"));
    }
}
