using Lantern.Server;

namespace Lantern.Game.Tests;

/// <summary>An evening of two people on one server, each with a real client.</summary>
public class EveningForTwoTests : TwoPeoplePlayThrough
{
    private static List<PlayerEntity> Others =>
        [.. SceneManager.curScene!._entityMapInScene.Values.OfType<PlayerEntity>().Where(person => !person._isMyRole)];

    private static List<string> Lines => [.. Find("ChatSystemView@01(Clone)").Below<ChatRow>()
        .Select(line => line.Node.Below<Label>().Single(label => label.Node.Name == "Text").Text)];

    private int GuestId => Guest.Ask<int>("get_MyId");

    [Fact]
    public void TheyMeetInTheCityWhereRobotsWalkBefore()
    {
        NewContender();
        Play(4);
        Assert.Empty(Others);
        OnServer(player => player.Grow(15, 1008));
        ReturnToTheWorld();
        Play(4);
        Assert.Equal(3, Others.Count(person => person.isRobot));
        Welcome("Guest");
        Until(() => Others is [{ isRobot: false }]);
        Play(1);
        Assert.Equal("Guest", TextOf("personName"));
        Guest.Send(SocialEvents.CS_Rename, "Owlish");
        Until(() => TextOf("personName") == "Owlish");
        var before = Others[0].getPoint3D();
        Guest.Do("WalkBy", 200f, 60f);
        Play(5);
        Assert.InRange(Vector3.Distance(before, Others[0].getPoint3D()), 150, 260);

        LoseTheGuest();
        Until(() => Others.Count == 3, seconds: 10);
        Assert.Empty(Errors);
    }

    [Fact]
    public void TheyBecomeFriendsFoundAGuildAndTalkInEveryChannel()
    {
        NewContender(level: 40);
        OnServer(player =>
        {
            player.Grow(40, 2008);
            player.Bag.Add(Currency.Diamonds, 1000);
        });
        ReturnToTheWorld();
        Welcome("Guest");
        Server.Act(GuestId, player => player.Grow(40, 2008));
        Until(() => Others is [{ isRobot: false, mRole: not null }]);
        Play(2);

        // By a tap on the figure.
        Tap(Others[0].mRole!.Node.Search("Touch")!);
        TapWhenShown("btnAddFriend");
        Settle();
        Guest.Send(SocialEvents.CS_AgreeFriend, 0);
        Until(() => FriendModuleVo.Instance.CheckIsFriend(GuestId));
        Until(() => TextOf("btnAddFriend/text") == "请进戏班");

        RoleManager.Request(GuildEvents.CS_Requset_CreateGuild, "Night Owls");
        Until(() => PersonalShowVo.Instance.Info.isHasGuild);
        TapWhenShown("btnAddFriend");
        Until(() => Visible("btnVacancies"));
        Settle();
        Guest.Send(GuildEvents.CS_Request_InviteToGuild, Store.m_familyInfo.ID, 1, 0, 5, 11111);
        Until(() => Store.m_familyInfo.Curren == 2 || Refreshed());
        CloseAll();

        Talk(ChatType.World, "To all!", "1|To all back!");
        Talk(ChatType.Guild, "To the guild!", "2|To the guild back!");
        Talk(ChatType.PrivateChat, "To you!", "3|To you back, with so many words that they need more than a single row of the talk!");
        Assert.Empty(Errors);
        Assert.Empty(Guest.Ask<string[]>("get_Faults"));
    }

    [Fact]
    public void AnInvitationWaitsForTheEndOfATalkAndWhoeverLeavesTheDuelHasLostIt()
    {
        NewContender();
        Welcome("Guest");
        RoleManager.Request(SocialEvents.CS_ApplyFriend, GuestId);
        Settle();
        Guest.Send(SocialEvents.CS_AgreeFriend, 0);
        Until(() => FriendModuleVo.Instance.CheckIsFriend(GuestId));

        PlotDialogueView.CreatePlotDialogue(6, 0, 0);
        Guest.Send(SocialEvents.CS_InvitePK, SocketMsgList.getInstance._dbId);
        Play(4);
        Assert.False(Visible("m_accept"));
        Shoot("duel-waits");
        Until(() => Guest.Ask<bool>("HasRead", "对方现在不方便，过一分钟再请。"), seconds: 20);
        Guest.Send(SocialEvents.CS_InvitePK, SocketMsgList.getInstance._dbId);
        Play(4);
        while (UIManager.Instance.HasView(UIBaseType.DialogueView))
        {
            Tap("dialogueFrame");
            Play(0.3f);
        }
        Until(() => Visible("m_accept"));
        Assert.InRange(int.Parse(TextOf("m_labelTime")), 10, 17);
        Shoot("duel-asks", after: 0.5f);
        TapWhenShown("m_accept");
        Until(() => Guest.Ask<bool>("Sees", "btnReady"));
        Play(0.6f);
        Guest.Do("Press", "btnReady");
        TapWhenShown("btnReady");
        Until(() => Visible(ArenaReadyPanel.Template + "(Clone)"));
        Until(() => Beat.IsPlaying);
        Shoot("duel");
        Guest.Do("Vanish");
        LoseTheGuest();
        Until(() => Settlement != null, seconds: 25);
        Shoot("duel-won", after: 4);
        Assert.Equal(PVPBattleResultBaseInfo.Win, Settlement!.result);
        LeaveTheRing();
        Assert.Empty(Errors);
    }

    private static FamilyVo Store => FamilyVo.Instance;

    private bool Refreshed()
    {
        RoleManager.Request(GuildEvents.CS_Requset_GuildData);
        Settle();
        return false;
    }

    private void CloseAll()
    {
        DispatchMethod.dispatchEvent(GuildEvents.Family_MODEL_REMOVE);
        Play(0.5f);
    }

    /// <summary>One line each; the guest's begins with its channel.</summary>
    private void Talk(ChatType channel, string own, string answer)
    {
        if (channel == ChatType.PrivateChat) ChatSystemMoudle.Whisper(GuestId, "Guest", 1);
        else DispatchMethod.dispatchEvent(SocialEvents.ChatSystem_MODEL_ADD, channel);
        Settle();
        Play(0.5f);
        Type("Input", own);
        Tap("btnSend");
        Settle();
        var words = answer[2..];
        Guest.Do("Send", SocialEvents.CS_SendChatMsg, channel == ChatType.PrivateChat
            ? [(int)channel, words, SocketMsgList.getInstance._dbId]
            : new object[] { (int)channel, words });
        Until(() => Lines.Count >= 2 && Lines[^1] == words, what: $"the guest's answer in {channel}: {string.Join('|', Lines)}");
        Assert.Contains(own, Lines);
        Play(0.5f);
    }
}
