using Lantern.Server;

namespace Lantern.Game.Tests;

public sealed class MailPlayTests : PlayThrough
{
    private const int Welcome = 1, PartnerBox = 600010;

    private static bool IsLit => RedPointManager.Instance!.GetRedPoint(RedPointType.MailEntry) == 1;

    [Fact]
    public void TheWelcomeGiftIsTakenOnceAndFinishesTheFirstTask()
    {
        GrownRoleInTheWorld(2, wonThrough: 1001);
        Assert.True(IsLit);
        var gems = RoleManager.Instance.GetMoney();
        var welcome = MailVo.Instance.mailMap.Values.Single(mail => mail.mailConfigId == Welcome);

        TapWhenShown("Mail/disc");
        Play(0.6f);
        Tap(UIManager.Instance.UIRoot!.Below<MailItem>().Single(row => row._curMailInfo == welcome).Node);
        Play(0.6f);
        TapWhenShown("m_ReceiveBtn");
        Until(() => BagReceive.IsBusy);
        DispatchMethod.dispatchEvent(SocialEvents.ITEM_CS_PICKEMAIL, welcome);
        Settle();
        Assert.Equal((gems + 300, 1), (RoleManager.Instance.GetMoney(), BagVo.Instance.GetGoodsNum(PartnerBox)));
        Assert.Contains(TaskManager.Instance.MainTaskVOs.Values,
            task => task is { taskDBNode.q_done_event: nameof(Deed.MailOpened), status: TaskStatusType.Done });

        ReturnToTheWorld();
        Assert.True(MailVo.Instance.mailMap.Values.Single(mail => mail.mailConfigId == Welcome).isReceive);
        DispatchMethod.dispatchEvent(SocialEvents.ITEM_CS_PICKEMAIL);
        Settle();
        Assert.False(IsLit);
        new MailPanel().OnClickGetAll();
        UntilToast("没有可以领的东西");
        DispatchMethod.dispatchEvent(SocialEvents.CS_DELETE_EMAIL);
        Settle();
        Assert.Empty(MailVo.Instance.mailMap);
    }

    [Fact]
    public void ALetterThatAsksForAVisitStandsOnTopAndPaysAfterwards()
    {
        GrownRoleInTheWorld(2, wonThrough: 1001);
        var visited = new List<string>();
        Device.LinkOpened.Add(visited.Add);
        OnServer(player => Server.Feature<Mail>().Send(player.Id, 31, null, "http#//localhost/door"));
        Settle();
        TapWhenShown("Mail/disc");
        Play(0.6f);
        Tap(UIManager.Instance.UIRoot!.Below<MailItem>()[0].Node);
        TapWhenShown("m_GoToBtn");
        Until(() => Visible("m_ReceiveBtn"));
        Assert.Equal(["http://localhost/door"], visited);
    }

    [Fact]
    public void LettersThatLieThereFollowTheLanguage()
    {
        GrownRoleInTheWorld(2, wonThrough: 1001);
        var guild = new Guild { Id = 7, Name = "布谷班 Cuckoos" };
        OnServer(player => Server.Feature<Mail>().Invite(player.Id, "Ming", guild, 12, isMember: false));
        TapWhenShown("Mail/disc");
        Play(0.6f);
        Assert.True(Shows("欢迎来到灯影班"));
        DisplayLanguage.Choose(AppConfig.LanguageType.English);
        UIManager.Instance.ReopenAll();
        Play(1);
        Assert.True(Shows("Welcome to the Company") && !Shows("欢迎来到灯影班"));
        Assert.Contains("join Cuckoos", MailVo.Instance.GetMailList().Single(mail => mail.info != null).content);

        bool Shows(string text) => Find("MailPanel@01(Clone)").Below<Label>().Exists(label => label.Text.Contains(text));
    }

    [Fact]
    public void AGuildsMailOpensItsInvitationAndACutRecordIsDropped()
    {
        GrownRoleInTheWorld(2, wonThrough: 1001);
        var record = "90 0 0 0 0 0 0 0 family[space]8[space]Old[sp_a_ce]Mo[space]Owls[space]7[space]0[space]5[space]40[space]end 0 - "
            + $"1 {int.MaxValue} 0 0 0 0 0 0 - 0 0";
        MailVo.Instance.UpdateMail($"2 @x {record} @x 91 0 0 1 0 1 99999999 @");
        var mail = MailVo.Instance.GetMail(90)!;
        Assert.Null(MailVo.Instance.GetMail(91));
        Assert.Equal(new MailGuildInviteInfo(7, "Owls", "Old Mo", 5, 40, 90), mail.info);
        Assert.StartsWith("Old Mo 请你加入戏班 Owls", mail.content);

        TapWhenShown("Mail/disc");
        Play(0.6f);
        var row = UIManager.Instance.UIRoot!.Below<MailItem>().Single(row => row._curMailInfo == mail);
        Assert.NotNull(row.m_typeIcon.Image);
        Tap(row.Node);
        Until(() => UIManager.Instance.GetView(UIBaseType.MailReward) is FamilyInvitePage);
    }
}
