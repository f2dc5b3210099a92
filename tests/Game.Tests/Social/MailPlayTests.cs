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
        var (gems, welcome) = (RoleManager.Instance.GetMoney(), MailVo.Instance.mailMap.Values.Single(mail => mail.mailConfigId == Welcome));

        TapWhenShown("Mail/disc");
        Play(0.6f);
        Tap(UIManager.Instance.UIRoot!.Below<MailItem>().Single(row => row._curMailInfo == welcome).Node);
        Play(0.6f);
        TapWhenShown("m_ReceiveBtn");
        Until(() => BagReceive.IsBusy);
        DispatchMethod.dispatchEvent(SocialEvents.ITEM_CS_PICKEMAIL, welcome);
        Settle();
        Assert.Equal((gems + 1000, 1), (RoleManager.Instance.GetMoney(), BagVo.Instance.GetGoodsNum(PartnerBox)));
        Assert.Contains(TaskManager.Instance.MainTaskVOs.Values,
            task => task is { taskDBNode.q_done_event: nameof(Deed.MailOpened), status: TaskStatusType.Done });

        ReturnToTheWorld();
        Assert.True(MailVo.Instance.mailMap.Values.Single(mail => mail.mailConfigId == Welcome).isReceive);
        DispatchMethod.dispatchEvent(SocialEvents.ITEM_CS_PICKEMAIL);
        Settle();
        Assert.False(IsLit);
        DispatchMethod.dispatchEvent(SocialEvents.CS_DELETE_EMAIL);
        Settle();
        Assert.Empty(MailVo.Instance.mailMap);
    }
}
