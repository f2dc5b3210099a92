/*
 * Turns login and economy events into stored notices and on-screen announcement views. A push from
 * the server enters at OnNotice, which files it in BusinessVo and then, by its kind, starts the
 * marquee or raises the achievement event. One view of each kind is held at a time. When the strip
 * has passed, its panel raises the remove event, and OnRemoveBusiness drops the view and starts
 * another while notices remain.
 */
namespace Lantern.Game.Login;

/// <summary>Asks for the notices, files those that the server pushes, and runs business notices across the screen.</summary>
public class BusinessModule : ModuleBase
{
    public BusinessAnnouncementView? businessView;
    public AchievementAnnouncementView? achievementView;

    public override void addEvents()
    {
        Listen(LoginEvents.CD_GetNotice, OnGetNotice);
        Listen(LoginEvents.Backstage_SC_Notice, OnNotice);
        Listen(LoginEvents.Add_Business_Announcement, OnAddBusiness);
        Listen(LoginEvents.Remove_Business_Announcement, OnRemoveBusiness);
        Listen(LoginEvents.Add_Achievement_Announcement, _ => achievementView ??= new());
        Listen(EconomyEvents.Remove_Achievement_Announcement, OnRemoveAchievement);
    }

    public override void revert()
    {
        businessView?.dispose();
        businessView = null;
        OnRemoveAchievement(null);
    }

    private static void OnGetNotice(object? _) => LoginServModule.Send(LoginEvents.CD_GetNotice);

    private void OnNotice(object? list)
    {
        MyDebug.Print(list, "跑马灯内容");
        var push = new Reply(list);
        if (push.Count < 2) return;
        // Filed before the marquee starts, because the panel takes its text from BusinessVo and
        // not from an argument.
        BusinessVo.Instance.SaveNoticeMsg(list);
        var type = (BusinessVo.AnnouncementType)push.Int(0);
        if (type == BusinessVo.AnnouncementType.BusinessAnnouncement)
        {
            ChatSystemVo.Instance.SaveChatData(new ChatInfo
            {
                type = ChatType.System, Text = push.Text(2), Time = CommonFunction.GetTime2((int)SystemTime.time),
            });
            OnAddBusiness(null);
        }
        if (type == BusinessVo.AnnouncementType.AchievementAnnouncement)
            DispatchMethod.dispatchEvent(LoginEvents.Add_Achievement_Announcement);
        DispatchMethod.dispatchEvent(LoginEvents.CC_GET_NOTICE, type);
    }

    // The marquee does not show when the player has switched reminders off.
    private void OnAddBusiness(object? _)
    {
        // While a view is held, ??= leaves it alone and the new notice waits its turn in
        // BusinessVo.
        if (PersonalOptions.IsActivity) businessView ??= new BusinessAnnouncementView();
        else BusinessVo.Instance.RemoveNoticeInfoByType(BusinessVo.AnnouncementType.BusinessAnnouncement, -1);
    }

    private void OnRemoveAchievement(object? _)
    {
        achievementView?.dispose();
        achievementView = null;
    }

    private void OnRemoveBusiness(object? _)
    {
        businessView?.dispose();
        businessView = null;
        // The panel removes its own notice before it raises this event, so the count is of those
        // still waiting. The field must already be null here, or ??= would keep the old view.
        if (BusinessVo.Instance.GetNoticeInfoByType(BusinessVo.AnnouncementType.BusinessAnnouncement).Count > 0) OnAddBusiness(null);
    }
}
