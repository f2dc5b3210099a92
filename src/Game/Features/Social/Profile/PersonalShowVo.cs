namespace Lantern.Game.Features.Social;

/// <summary>Holds the player's own profile, the facts of the account and the analytics tracker.</summary>
[Lasts(One.Login)]
public class PersonalShowVo : Singleton<PersonalShowVo>
{
    public readonly PersonalInfo Info = new();

    /// <summary>The portrait that was asked for last; it counts once the server agrees.</summary>
    public int m_head;
    public bool isFirstInfo = true;
    /// <summary>The role as it was at the first profile of this login.</summary>
    public SubmitExtendDataInfo? m_submitExtendDataInfo;
    public string UserID = "";
    public long roleCTime;

    public DataEyeInfo m_DataEyeInfo => DataEyeInfo.Current;

    public PersonalInfo GetInfo() => Info;
    public void SetGuildId(int id) => Info.FamilyId = id;

    public void SetInfo(List<object> values)
    {
        Info.Resolve(values);
        DispatchMethod.dispatchEvent(ChapterPersonal.Updata);
        if (!isFirstInfo) return;
        isFirstInfo = false;
        SubmitExtendData();
    }

    /// <summary>Notes the role as it is now, for reports about it.</summary>
    private void SubmitExtendData()
    {
        var server = LoginPanel.loginServerInfo;
        m_submitExtendDataInfo = new SubmitExtendDataInfo
        {
            UserID = UserID,
            roleName = Info.Name,
            roleCTime = roleCTime,
            roleLevelMTime = roleCTime,
            roleLevel = Info.Lv == "" ? "1" : Info.Lv,
            zoneId = server.serverId,
            zoneName = server.areaname,
        };
    }
}
