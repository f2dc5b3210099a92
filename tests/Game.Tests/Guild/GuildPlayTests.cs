using Lantern.Server;

namespace Lantern.Game.Tests;

/// <summary>Guilds from the city, by real taps over the real server.</summary>
public class GuildPlayTests : ArenaPlayThrough
{
    private static FamilyVo Store => FamilyVo.Instance;
    private static int Gems => RoleManager.Instance.GetMoney();

    [Fact]
    public void AFounderRunsTheGuildAndFindsItAgain()
    {
        const string notice = "Hi, all\",guildLevel=9,guildID={7}";
        OpenGuilds(level: 40);
        var gems = Gems;
        Press("btnCreate");
        Type("m_newName", "Night Owls");
        Press("btnConfirm");
        Assert.Equal(("Night Owls", 1, gems - 100), (TextOf("m_Name"), Store.m_familyInfo.post, Gems));
        Press("tabMembers");
        Press("btnQuit");
        Assert.Contains("一走就散了", TextOf("m_Des"));
        Press("btnStay");
        Press("tabInfo");
        Press("btnRename");
        Type("m_newName", "Day Owls");
        Press("btnConfirm");
        Assert.Equal(("Day Owls", false, gems - 200), (TextOf("m_Name"), Visible("m_newName"), Gems));
        gems -= 100;
        Press("btnAccept");
        Press("btnEditNotice");
        Type("m_newName", notice);
        Press("btnConfirm");
        Press("btnFlag");
        var flag = (Store.m_familyInfo.Flag + 1) % 25;
        Press(Find("m_flags").Parent!.Children[flag]);
        Press("btnClear");
        Assert.Empty(Store.m_familyInfo.ApplyList);
        Press("btnUpgrade");
        Press("btnConfirm");
        UntilToast("还不够");
        CloseWindow(Find("FamilyUpgrade@01(Clone)"));

        Press("tabPosts");
        Press(Find("FamilyCreateView@01(Clone)").Below<FamilyRelationItem>().First(item => !item.m_GuildRelation.IsHeld).Node);
        Choose(0);
        Press("btnInvite");
        Assert.True(Store.m_GuildRelate.SubordinateList[0].IsHeld);
        Press("tabMembers");
        Press(Find("FamilyCreateView@01(Clone)").Below<FamilyMemberItem>()[1].Node);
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
        JoinRobots(level: 40);
        Assert.Equal((false, true), (Visible("btnRename"), Find("btnUpgrade").Get<Picture>()!.Gray));
        Press("btnUpgrade");
        UntilToast("管不了");
        Press("tabDonate");
        var coins = RoleManager.Instance.GetAttrValue(PropIDType.PLAYER_GUILDCONTRIBUTION);
        Press("btnDonate1");
        Assert.Equal(coins + 10, RoleManager.Instance.GetAttrValue(PropIDType.PLAYER_GUILDCONTRIBUTION));
        Assert.Equal("× 2000", TextOf("m_cost"));

        Press("tabPosts");
        Press(Find("FamilyCreateView@01(Clone)").Below<FamilyRelationItem>().First(item => item.m_GuildRelation.IsOwn).m_identity.Node);
        UntilToast("学徒下面没人");
        Press(Find("FamilyCreateView@01(Clone)").Below<FamilyPosGray>().Single(rank => rank.m_position == 3).Node);
        Press("btnDown");
        Press("btnHelp");
        CloseWindow(Find("FamilyRelationPageTips@01(Clone)"));
        Press("btnVacancies");
        Press("btnBuy");
        Press("btnConfirm");
        Assert.Equal((2, true), (Store.m_familyInfo.post, Store.m_GuildRelate.mine!.IsOwn));
        Press("tabLog");
        Assert.Contains("鼓师", TextOf("m_des"));
        Press("tabWar");
        Press("btnStartTeam");
        UntilToast("64");                       // from this level on
        Press("tabMembers");
        Press("btnQuit");
        Press("btnConfirm");
        Until(() => Visible("btnApply"));
    }

    [Fact]
    public void AnInvitationLeadsIntoItsPostOnlyWhenAccepted()
    {
        GrownRoleInTheWorld(40, goods: (Currency.Diamonds, 1000));
        OnServer(player =>
        {
            foreach (var guild in Server.Feature<Guilds>().All.Take(2))
            {
                guild.Offers.Add(new PostOffer(player.Id, 12));
                Server.Feature<Mail>().Invite(player.Id, "Ming", guild, 12, isMember: false);
            }
        });
        var gems = Gems;
        DispatchMethod.dispatchEvent(SocialEvents.MAIL_MODEL_ADD);
        Play(0.5f);
        OpenInvitation();
        Press("btnRefuse");
        Assert.False(PersonalShowVo.Instance.Info.isHasGuild);
        OpenInvitation();
        Press("btnAccept");
        Press("btnConfirm");
        Assert.Equal((2, 2, gems - 300), (Store.m_familyInfo.ID, Store.m_familyInfo.post, Gems));

        OnServer(player => Server.Feature<Mail>().Invite(player.Id, "Ming", Server.Feature<Guilds>().All.First(), 12, isMember: false));
        OpenInvitation();
        Press("btnAccept");
        Press("btnConfirm");
        UntilToast("过期");
        Until(() => !Visible("btnConfirm") && !Visible("btnAccept"));
    }

    [Fact]
    public void WhoIsTakenInNeedsNoGuildOfHisOwn()
    {
        OpenGuilds(level: 40);
        Press("btnApply");
        Press("btnCreate");
        Assert.True(Visible("m_newName"));
        Until(() => Store.m_familyInfo.post == 5);
        Play(1);
        Assert.False(Visible("m_newName"));
    }

    [Fact]
    public void ARobotTakesAPostAtOnceAndTheListShowsIt()
    {
        OpenGuilds(level: 40);
        Press("btnCreate");
        Type("m_newName", "Night Owls");
        Press("btnConfirm");
        Press("btnAccept");
        Press("tabMembers");
        var pupil = Store.GetGuildMemberInfo().First(member => member.post == 5).Id;
        DispatchMethod.dispatchEvent(GuildEvents.CS_Request_InviteToTeam, new[] { pupil, 4 });
        Settle();
        Assert.Equal(4, Store.GuildMemberInfoList[pupil].post);
    }

    [Theory, InlineData(true, "挑一个空位子", true), InlineData(true, "挑一个空位子", false), InlineData(false, "管不了", false)]
    public void AFriendIsOfferedAPostByWhoMayRecruit(bool founds, string toast, bool staysOpen)
    {
        if (founds) OpenGuilds(level: 40);
        else JoinRobots(level: 40);
        if (founds)
        {
            Press("btnCreate");
            Type("m_newName", "Night Owls");
            Press("btnConfirm");
        }
        if (staysOpen) Press("tabMembers");
        else DispatchMethod.dispatchEvent(GuildEvents.Family_MODEL_REMOVE);
        RoleManager.Request(SocialEvents.CS_ApplyFriend, 900003);
        DispatchMethod.dispatchEvent(SocialEvents.FRIEND_MODEL_ADD);
        Play(1);
        Press(Find("FriendView@01(Clone)").Below<FriendAllItem>()[0].Node.Search("Guild", part: false)!);
        UntilToast(toast);
        Assert.Equal((founds, !founds, founds), (Store.Guest != null, Visible("FriendView@01(Clone)"), Visible("btnVacancies")));
        Assert.Single(Toasts, text => text.Contains("挑一个空位子") || text.Contains("管不了"));
    }

    [Fact]
    public void AWindowThatIsOpenOverMidnightHasTheNewDonationsAndTheNextWar()
    {
        JoinRobots(level: 64);
        Press("tabDonate");
        for (var round = 0; round < 5; round++) Press("btnDonate2");
        Assert.False(Find("btnDonate2").Get<Button>()!.Enabled);
        Skip(TimeSpan.FromDays(6.5));
        Until(() => Find("btnDonate2").Get<Button>()!.Enabled);
        Press("tabWar");
        Press("btnStartTeam");
        UntilToast("还没开锣");
        Skip(TimeSpan.FromHours(12));
        Play(5);
        Press("btnStartTeam");
        Assert.True(Store.isTmam);
    }

    [Fact]
    public void TheWindowLetsGoOfATeamThatWasLostDuringALongBreak()
    {
        JoinRobots(level: 64);
        Press("tabWar");
        Press("btnStartTeam");
        Assert.False(Visible("btnStartTeam"));
        StopServer();
        StartServer();
        Until(() => Visible("btnStartTeam"), seconds: 30);
        UntilToast("你离开了队伍");
    }

    [Fact]
    public void ATeamFightsIsSettledAndComesBackToItsLobby()
    {
        JoinRobots(level: 64);
        Press("tabWar");
        Press("btnAbout");
        Press("btnRewards");
        CloseWindow(Find("FamilyRewardPage@01(Clone)"));
        Press("btnRanking");
        var board = Node.Named("UI Root")!.Below<RankingPanel>().Single().Node;
        Assert.Contains(board.Below<Label>(), label => label.Text.Contains(Store.m_familyInfo.Name));
        Press(board.Search("close", part: false)!);
        Press("btnStartTeam");
        Press("btnMain");
        UntilToast("三个人");
        Press("seat2");
        Press("btnAll");
        Until(() => Store.GuildWarListInfoList.Count == 3, what: "both seats are taken");
        CloseWindow(Find("FamilyWarAllPage@01(Clone)"));
        Press("btnMain");
        Until(() => Visible("FamilyBattleReady@01(Clone)"));
        Play(1.5f);
        Until(() => Beat.IsPlaying && !Visible("FamilyBattleReady@01(Clone)"));
        Play(3);
        var (gems, wins) = (Gems, Store.GuildWinInfoList.Single(line => line.name == Store.m_familyInfo.Name).win);
        for (var blow = 0; blow < 90 && !Visible("btnContinue"); blow++)
        {
            OnServer(player =>
            {
                foreach (var foe in Bouts.Of(player)?.Sides[1].Standing.ToList() ?? []) foe.Vitals.ChangeLife(-foe.Vitals.maxLife);
            });
            Play(1);
        }
        Play(1);
        Assert.Equal(("胜利", gems + 10), (TextOf("m_sgin"), Gems));
        Assert.EndsWith($"→ {wins + 1}", TextOf("m_GuildWinTimerDes"));
        Press("btnContinue");
        Until(() => Visible("seat1") && !LoadingView.isShow);
        Press("tabInfo");
        Assert.True(Visible("seat1"));
        Stage.Press("Return");
        Until(() => Visible("m_Notice") && !Store.isTmam);
    }

    private void OpenInvitation() =>
        Press(Find("MailPanel@01(Clone)").Below<MailItem>().First(item => item._curMailInfo is { info: not null, isRead: false }).Node);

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

    private void Choose(int entry) => Press(Find("m_UIGrid").Children[entry]);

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
