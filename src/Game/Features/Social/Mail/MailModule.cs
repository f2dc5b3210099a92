namespace Lantern.Game.Features.Social;

/// <summary>Keeps the mailbox as the server tells it. Its requests are raised with one mail, or with none for all that qualify.</summary>
public class MailModule : ModuleBase
{
    private const int NothingToTakeText = 11410014, NoRoomText = 11410016, GoneText = 11410015;

    private static MailVo Store => MailVo.Instance;

    public override void addEvents()
    {
        Badge(RedPointType.MailEntry, _ => (MailVo.Instance.CheckAllMailReadingState() || MailVo.Instance.IsOneKeyGet)
            && !LockFunction.Instance.IsLock(ModuleType.MailModule));
        Listen(SocialEvents.MAIL_MODEL_ADD, MailModelAdd);
        Listen(SocialEvents.MAIL_MODEL_REMOVE, MailModelRemove);
        OnNews(SocialEvents.ITEM_SC_EMAILUPDATE, OnMailUpdate);
        OnNews(SocialEvents.ITEM_SC_EMAILADD, OnMailAddResult);
        OnNews(SocialEvents.ITEM_SC_DELETEMAIL, OnMailRemoveResult);
        Listen(SocialEvents.ITEM_CS_PICKEMAIL, OnPickMail);
        Listen(SocialEvents.CS_READ_EMAIL, ReadMailCS);
        Listen(SocialEvents.CS_DELETE_EMAIL, DeleteMailCS);
        OnReply(SocialEvents.ITEM_SC_PICKEMAIL_RET, OnPickMailResult);
        OnReply(SocialEvents.SC_READ_EMAIL, ReadMailSC);
        Listen(AppEvents.BREAK_PAGE_REMOVE, goesOn =>
        {
            // After a long break the whole mailbox is sent again. Meanwhile mails may have been deleted on another computer.
            if (goesOn is false) Store.mailMap.Clear();
        });
    }

    private static void MailModelAdd(object? _) => UIManager.Instance.OpenPanel(MailPanel.Template);

    private static void MailModelRemove(object? _) => UIManager.Instance.ClosePanel(MailPanel.Template);

    private static void OnMailUpdate(Reply push) => Store.UpdateMail(push.Text(0));

    private static void OnMailAddResult(Reply push) => Store.AddMail(push.Text(0));

    private static void OnMailRemoveResult(Reply push) => Store.RemoveMail(push.Int(0));

    private static void ReadMailCS(object? one) => Ask(SocialEvents.CS_READ_EMAIL, one, mail => !mail.isRead);

    private static void DeleteMailCS(object? one) => Ask(SocialEvents.CS_DELETE_EMAIL, one, mail => mail.IsFinished);

    private static void ReadMailSC(Reply reply)
    {
        if (reply.Int(1) == 1) Store.ResetMailInfoRead(reply.Int(0));
    }

    // A single id is followed by a comma.
    private static void Ask(string request, object? one, Predicate<MailInfo> qualifies)
    {
        var mails = one is MailInfo mail ? [mail] : Store.GetMailList().FindAll(qualifies);
        RoleManager.Request(request, string.Join(',', mails.Select(each => each.mailId)) + (mails.Count == 1 ? "," : ""));
    }

    private static void OnPickMail(object? one)
    {
        Ask(SocialEvents.ITEM_CS_PICKEMAIL, one, mail => !mail.IsFinished);
        DataEyeInfo.Current.Count(DataEyeReasonType.邮件奖励领取, TriggerType.邮件奖励领取次数);
    }

    private void OnNews(string name, Action<Reply> keep) => OnPush(name, news =>
    {
        keep(news);
        DispatchMethod.dispatchEvent(SocialEvents.UI_UPDATE_MAIL_ALL);
        DispatchMethod.dispatchEvent(SocialEvents.UI_UPDATE_MAIL_POINT);
    });

    // Which goods were taken is read from the mails, which the server sends again.
    private void OnPickMailResult(Reply reply)
    {
        if (reply.Int(1) is var code and > 0) this.CreateTipsText(code switch { 1 => GoneText, 2 => NothingToTakeText, _ => NoRoomText });
        if (reply.Text(2) == "") return;
        RewardList.Announce(reply.Table(2).Items());
        DispatchMethod.dispatchEvent(SocialEvents.CC_REFRESH_PROP);
        foreach (var id in reply.Text(0).Split(','))
        {
            if (Store.ResetMailInfoRead(ColumnText.IntOrZero(id)) is { } mail)
                DispatchMethod.dispatchEvent(SocialEvents.UI_UPDATE_MAIL_ONE, mail);
        }
        DispatchMethod.dispatchEvent(SocialEvents.UI_UPDATE_MAIL_ALL);
    }
}
