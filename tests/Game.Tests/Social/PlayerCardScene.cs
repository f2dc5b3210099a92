namespace Lantern.Game.Tests;

/// <summary>The card of somebody met in the city.</summary>
public class PlayerCardScene : TestScene
{
    private const string Card = "{{rank=12,battle=48210,name=Ming,lvl=34,facName=Night Owls,picture=2,vip=3,roleSID=77}}";

    protected override void Open()
    {
        ChatItem2.Open(Card, "{1,3011,34,0,2001,34,1,3022,20,0,2003,12}", buttons: 0);
        Play(0.1f);
    }

    [Theory]
    [InlineData(0, "你还没有戏班。")]
    [InlineData(1, "对方有戏班了。")]
    public void WhoeverIsAFriendIsAskedIntoTheGuild(int guild, string answer)
    {
        PersonalShowVo.Instance.SetGuildId(guild);
        Assert.Equal("加好友", TextOf("btnAddFriend/text"));
        FriendModuleVo.Instance.Getdic(FriendType.FRIEND)[77] = new FriendAllInfo();
        DispatchMethod.dispatchEvent(FriendPanel.UI_Reload);
        Assert.Equal("请进戏班", TextOf("btnAddFriend/text"));
        Tap("btnAddFriend");
        Assert.Equal(answer, UIManager.Instance.UIRoot!.Children
            .First(node => node.Name.StartsWith("TipsText@", StringComparison.Ordinal)).Below<Label>(true)[0].Text);
    }

    [Fact]
    public void ALevelShowsAStarForEachTenThatAreFull()
    {
        var stars = Find("m_grid").Below<ChatItemStar>(true);
        Assert.Equal([3, 3, 1, 1], stars.Select(row => row.m_listGo.Count(star => star.Shown)));
        Assert.Equal(32, stars.First().Node.Position.X);
    }
}
