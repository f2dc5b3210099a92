/*
 * Carries activity requests to the server and puts the replies into ActivityVo. A list reply
 * rebuilds the activities and asks for the progress of each; a progress reply fills in the steps
 * and tells the views. A claimed reward leads back to a progress request, so the new state of a
 * step comes from the server.
 */
namespace Lantern.Game.Features.Economy;

/// <summary>Asks for the activities and their progress, and claims their rewards.</summary>
public class ActivityModule : ModuleBase
{
    private const int FirstErrorText = 300000, Errors = 5, NoticeId = 99999, NoticeText = 300022;

    private static ActivityVo Store => ActivityVo.Instance;

    public override void addEvents()
    {
        Badge(RedPointType.SevenDayLoginEntry,
            _ => ActivityVo.Instance.HasReward() && !LockFunction.Instance.IsLock(ModuleType.ActivityModule));
        Forward(EconomyEvents.CS_List_Req);
        Forward(EconomyEvents.CS_Type_Req);
        Forward(EconomyEvents.CS_Type_Reward);
        // The claim is forwarded above; this second listener only reports it to the SDK.
        Listen(EconomyEvents.CS_Type_Reward, datas => SDKDataManager.seven_day_activity(datas as IList<int> ?? []));
        OnReply(EconomyEvents.SC_List_ReqRet, OnList);
        OnReply(EconomyEvents.SC_Type_ReqRet, OnProgress);
        OnReply(EconomyEvents.SC_Type_RewardRet, OnReward);
    }

    private static void OnList(Reply reply)
    {
        Store.Forget();
        // Each activity takes three entries: id, start and seconds left. An incomplete group at
        // the end is dropped, so 7 entries give 2 activities.
        foreach (var entry in CommonTool.getInfoByString(reply.Text(0)).Chunk(3).Where(entry => entry.Length == 3))
        {
            var activity = new ActivityInfo(ColumnText.IntOrZero(entry[0]));
            activity.SetTimes(entry[1], ColumnText.IntOrZero(entry[2]));
            // Stored before its progress is requested, because OnProgress looks the activity up
            // and skips one that is not there.
            Store.activityList[(ActivityType)activity.id] = activity;
            DispatchMethod.dispatchEvent(EconomyEvents.CS_Type_Req, activity.id);
        }
        // The announcement entry is added here only if the server did not list one and there are
        // login notices to show.
        if (Store.GetActivityInfo(ActivityType.LOGINANNOUNCEMENT) != null
            || BusinessVo.Instance.GetNoticeInfoByType(BusinessVo.AnnouncementType.LoginAnnouncement).Count == 0) return;
        Store.activityList[ActivityType.LOGINANNOUNCEMENT] = new(NoticeId) { name = Store.GetText(NoticeText) };
    }

    private void OnProgress(Reply reply)
    {
        // A 0 in the first field marks a refusal, with the reason in the second. Codes 1 to 5 pick
        // the texts 300000 to 300004; other codes show nothing.
        if (reply.Int(0) == 0)
        {
            if (reply.Int(1) is >= 1 and <= Errors and var code) this.CreateTipsText(FirstErrorText + code - 1);
            return;
        }
        Store.curActivityType = (ActivityType)reply.Int(0);
        Store.GetActivityInfo(Store.curActivityType)?.SetProgress(reply);
        ActivityVo.UpdateRedPoint();
        DispatchMethod.dispatchEvent(EconomyEvents.CC_ACTIVITY_INFO);
    }

    private static void OnReward(Reply reply)
    {
        if (reply.Int(0) != 1)
        {
            MyDebug.LogError("OnSC_Type_RewardRet ERROR");
            return;
        }
        var tip = reply.Int(4) == 1 ? DisplayLanguage.Pick("背包已满，奖励通过邮件发放", "Your bag is full: the gift comes by mail.") : null;
        RewardList.Announce(reply.Table(3).Items(), tip);
        // Asks for the progress of the activity named in field 1, as nothing here changes the step
        // itself.
        DispatchMethod.dispatchEvent(EconomyEvents.CS_Type_Req, reply.Int(1));
    }
}
