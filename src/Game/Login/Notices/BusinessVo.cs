/*
 * Keeps the notices in one list per kind, in order of arrival, which serves as the marquee's queue
 * and as the source of the login page. SaveNoticeMsg appends what the server pushes, while
 * GetLoginNoticeFromLocal replaces the whole login list.
 */
namespace Lantern.Game.Login;

/// <summary>The notices that have arrived, by kind.</summary>
[Lasts(One.Login)]
public class BusinessVo : Singleton<BusinessVo>
{
    public enum AnnouncementType { None, BusinessAnnouncement, AchievementAnnouncement, SystemAnnouncement, LoginAnnouncement }

    private const string LocalNotice = "ulua/files/data/loginnotice";

    public readonly Dictionary<AnnouncementType, List<NoticeInfo>> noticeDatas = [];

    /// <summary>
    /// A kind without an entry gives a new empty list that is not stored, so anything added to it
    /// would be lost.
    /// </summary>
    public List<NoticeInfo> GetNoticeInfoByType(AnnouncementType type) => noticeDatas.GetValueOrDefault(type) ?? [];

    /// <summary>Removes one notice, or with -1 all of the kind.</summary>
    public void RemoveNoticeInfoByType(AnnouncementType type, int index)
    {
        var list = GetNoticeInfoByType(type);
        if (index == -1) list.Clear();
        else if (index < list.Count) list.RemoveAt(index);
    }

    public void SaveNoticeMsg(object? list)
    {
        var notice = new NoticeInfo(list);
        // A push of fewer than six values leaves totalCount at 0 and is dropped here.
        if (notice.totalCount != 0) noticeDatas[notice.type] = [.. GetNoticeInfoByType(notice.type), notice];
    }

    /// <summary>Makes the notice that ships with the game the only login notice.</summary>
    public void GetLoginNoticeFromLocal()
    {
        ResourcesManager.LoadOrAddPath(LocalNotice);
        var text = LoadManager.getInstance.getDataByLoadVo(LocalNotice)?.getTargetOfMono<string>() ?? "";
        // The text "A\nB\nC" gives the title A and the content "B\nC\n"; an empty text leaves the
        // notices as they were.
        if (text.Split('\n', StringSplitOptions.RemoveEmptyEntries) is not [var title, .. var lines]) return;
        noticeDatas[AnnouncementType.LoginAnnouncement] =
        [
            new NoticeInfo
            {
                type = AnnouncementType.LoginAnnouncement, totalCount = 1, isFromLocal = true,
                title = title, tabTitle = title, content = string.Concat(lines.Select(line => line + "\n")),
            },
        ];
    }
}
