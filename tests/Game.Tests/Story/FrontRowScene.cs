namespace Lantern.Game.Tests;

/// <summary>The fifth land was won, and its captain takes a seat.</summary>
public class FrontRowScene : TestScene
{
    protected override void Open()
    {
        SampleCampaign.Begin();
        GoTo(5, 5008);
        TurningItem2.IsNotSratCanCreateVideo = true;
        TurninnVideo.PlayClearVideoInTheCity();

        // By the time the city is shown, the map has moved on to the next land.
        GoTo(6, 6001);
        DispatchMethod.dispatchEvent(MainCityEvents.MAIN_MODEL_FINISH);
    }

    private static void GoTo(int chapter, int level)
    {
        LevelSelectModelVo.Instance.setCurChapterId(chapter);
        LevelSelectModelVo.Instance.setCurLevelId(level);
    }

    [Fact]
    public void TheNewestGuestComesLast()
    {
        Play(0.1f);
        var row = Find("guest1").Parent!.Get<FrontRow>()!;
        Assert.Equal(4, row.guests.Count(guest => guest.Shown));
        Play(2);
        Assert.Equal((5, false), (row.guests.Count(guest => guest.Shown), Visible("btn")));     // he is still climbing into his seat
        Play(1.5f);
        Tap("btn");
        Assert.False(Visible("guest1"));
    }
}
