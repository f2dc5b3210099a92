namespace Lantern.Game.Tests;

/// <summary>The fifth land was won, and its captain takes a seat.</summary>
public class FrontRowScene : TestScene
{
    protected override void Open()
    {
        SampleCampaign.Begin();
        LevelSelectModelVo.Instance.setCurChapterId(5);
        LevelSelectModelVo.Instance.setCurLevelId(5008);
        TurninnVideo.Open(ConfigManager.Instance.getLevelByDBNode(5008)!.clearVideo, null, 15);
    }

    [Fact]
    public void TheNewestGuestComesLast()
    {
        Play(0.1f);
        var row = Find("guest1").Parent!.Get<FrontRow>()!;
        Assert.Equal(4, row.guests.Count(guest => guest.Shown));
        Play(2);
        Assert.Equal(5, row.guests.Count(guest => guest.Shown));
        Tap("btn");
        Assert.False(Visible("guest1"));
    }
}
