namespace Lantern.Game.Tests;

public sealed class FriendPlayTests : PlayThrough
{
    private static Dictionary<int, FriendAllInfo> Friends => FriendModuleVo.Instance.Getdic(FriendType.FRIEND);

    [Fact]
    public void ARobotBecomesAFriendReturnsAGiftAndIsRemovedOnItsCard()
    {
        GrownRoleInTheWorld(18);
        var stamina = RoleManager.Instance.GetPower();
        TapAndHear("Friends/disc", "AddFriendList");
        TapAndHear("apply", "FriendList", "m_give");
        TapAndHear("m_collect");
        Assert.Equal(stamina + 2, RoleManager.Instance.GetPower());

        ReturnToTheWorld();
        TapAndHear("Friends/disc");
        Assert.Single(Friends);
        Assert.True(Visible("m_given") && Visible("m_collected"));
        TapAndHear("Guild");
        UntilToast("先加入一个戏班");

        TapAndHear("m_headBtn", "btnBlock");
        var blocked = Assert.Single(FriendModuleVo.Instance.blacklist);
        TapAndHear("btnRemoveFriend");
        Stage.Press("Return");
        Settle();
        Play(0.5f);
        Assert.Empty(Friends);
        Assert.False(Visible(ChatItem2.Template + "(Clone)"));
        CloseWindow(Find("FriendView@01(Clone)"));
        TapAndHear("m_HeadBtn", "btnBlackList");
        TapAndHear("btnUnblock");
        Assert.Empty(FriendModuleVo.Instance.blacklist);
        Assert.True(Visible("m_nobody"));
        DispatchMethod.dispatchEvent(SocialEvents.CC_ClosePersonalShow);
        Play(0.5f);
        TapAndHear("Friends/disc", "AddFriendList");
        Type("InputFind", $"{blocked.Key}");
        TapAndHear("find", "apply");
        Assert.Equal([blocked.Key], Friends.Keys);
    }

    private void TapAndHear(params string[] buttons)
    {
        foreach (var button in buttons)
        {
            TapWhenShown(button);
            Settle();
            Play(0.5f);
        }
    }
}
