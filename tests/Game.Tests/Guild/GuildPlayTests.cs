using Lantern.Server;

namespace Lantern.Game.Tests;

/// <summary>Guilds from the city, by real taps over the real server.</summary>
public class GuildPlayTests : PlayThrough
{
    private static FamilyVo Store => FamilyVo.Instance;
    private static int Gems => RoleManager.Instance.GetMoney();

    [Fact]
    public void AFounderRunsTheGuildAndFindsItAgain()
    {
        const string notice = "Hi, all\",guildLevel=9,guildID={7}";
        OpenGuilds(level: 20);
        Shot("list");
        var gems = Gems;
        Press("btnCreate");
        Type("m_newName", "Night Owls");
        Shot("create");
        Press("btnConfirm");
        Assert.Equal(("Night Owls", 1, gems - 100), (TextOf("m_Name"), Store.m_familyInfo.post, Gems));
        Press("btnAccept");
        Press("btnNotice");
        Type("m_newName", notice);
        Press("btnConfirm");
        Shot("info");
        Press("btnFlag");
        Shot("flags");
        var flag = (Store.m_familyInfo.Flag + 1) % 25;
        Press(Find("m_flags").Parent!.Children[flag]);
        Press("btnClear");
        Assert.Empty(Store.ApplyList.Items);
        Press("btnUpgrade");
        Shot("upgrade");
        Press("btnConfirm");
        UntilToast("还不够");
        CloseWindow(Find("FamilyUpgrade@01(Clone)"));

        Press("tabPosts");
        Press(Find("FamilyCreateView@01(Clone)").Below<FamilyRelationItem>().First(item => !item.m_GuildRelation.IsHeld).Node);
        Shot("menu");
        Choose(1);
        Shot("recruit");
        Press("btnInvite");
        Assert.True(Store.m_GuildRelate.SubordinateList[0].IsHeld);
        Press("tabMembers");
        Press(Find("FamilyCreateView@01(Clone)").Below<FamilyMemberItem>()[1].Node);
        Choose(2);
        Press(Find("m_light").Parent!);
        Choose(2);
        Press("btnConfirm");
        Assert.Equal((1, gems - 250), (Store.m_familyInfo.Curren, Gems));

        Reboot();
        ReturnToTheWorld();
        OpenWindow();
        Assert.Equal((notice, flag, 1), (TextOf("m_Notice"), Store.m_familyInfo.Flag, Store.m_familyInfo.Level));
    }

    [Fact]
    public void AnApplicantIsTakenInGivesBuysAPostAndLeaves()
    {
        JoinRobots(level: 20);
        Assert.False(Visible("btnRename"));
        Press("tabDonate");
        Shot("donate");
        var coins = RoleManager.Instance.GetAttrValue(PropIDType.PLAYER_GUILDCONTRIBUTION);
        Press("btnDonate1");
        Assert.Equal(coins + 10, RoleManager.Instance.GetAttrValue(PropIDType.PLAYER_GUILDCONTRIBUTION));
        Assert.Equal("× 2000", TextOf("m_cost"));
        Play(4);

        Press("tabPosts");
        Shot("tree");
        Press("btnVacancies");
        Shot("vacancies");
        Press("btnBuy");
        Shot("buy");
        Press("btnConfirm");
        Assert.Equal((2, true), (Store.m_familyInfo.post, Store.m_GuildRelate.mine!.IsOwn));
        Press("tabLog");
        Shot("log");
        Assert.Contains("鼓师", TextOf("m_des"));
        Press("tabMembers");
        Shot("members");
        Press("FamilyMemberItem@01(Clone)");
        Choose(0);
        Shot("card");
        CloseWindow(Find("FamilyPersonalInfo@01(Clone)"));
        Press("btnQuit");
        Stage.Press("Return");
        Until(() => Visible("btnApply"));
    }

    [Fact]
    public void ATeamFightsIsSettledAndComesBackToItsLobby()
    {
        JoinRobots(level: 30);
        Press("tabWar");
        Shot("war");
        Press("btnRewards");
        Shot("rewards");
        CloseWindow(Find("FamilyRewardPage@01(Clone)"));
        Press("btnStartTeam");
        Press("btnMain");
        UntilToast("三个人");
        foreach (var seat in new[] { "seat2", "seat1" })
        {
            Press(seat);
            Shot("invite");
            Press("btnAll");
            Until(() => !Visible("btnAll"));
        }
        Press("btnMain");
        Shot("team");
        Until(() => Visible("FamilyBattleReady@01(Clone)"));
        Play(1.5f);
        Shot("ready");
        Until(() => Beat.IsPlaying && !Visible("FamilyBattleReady@01(Clone)"));
        Play(3);
        Shot("fight");
        Until(() => Visible("btnContinue"), 150);
        Play(1);
        Shot("result");
        Assert.Equal("失败", TextOf("m_sgin"));
        Press("btnContinue");
        Until(() => Visible("seat1") && !LoadingView.isShow);
        Press("tabInfo");
        Assert.True(Visible("seat1"));
        Stage.Press("Return");
        Until(() => Visible("m_Notice") && !Store.isTmam);
    }

    private void Shot(string n) => SavePicture($"/tmp/gshots/{n}.png");

    private void OpenGuilds(int level)
    {
        GrownRoleInTheWorld(level, goods: [(Currency.Diamonds, 1000), (Currency.Gold, 5000)]);
        OpenWindow();
    }

    private void OpenWindow()
    {
        Press("openNavigation");
        Press("Guild");
    }

    private void JoinRobots(int level)
    {
        OpenGuilds(level);
        Press("btnApply");
        Until(() => Store.m_familyInfo.post == 5);
    }

    private void Choose(int entry) => Press(Find("m_items").Parent!.Children[entry]);

    private void Press(string name)
    {
        Until(() => Visible(name), what: name);
        Press(Find(name));
    }

    private void Press(Node node)
    {
        Tap(node);
        Settle();
        Play(0.6f);
    }
}
