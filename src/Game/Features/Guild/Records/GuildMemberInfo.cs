namespace Lantern.Game.Features.Guild;

/// <summary>A member of the own guild.</summary>
public class GuildMemberInfo : ReplyTable
{
    private const int SecondsPerDay = 86400;

    public int Id => Int("sId");
    public int Icon => Int("icon");
    public string Name => Contenders.Name(this["name"]);
    public int level => Int("levelObg");
    public int post => Int("position");
    public int positionID => Int("positionID");
    public int ContributionToday => Int("contributionToday");
    public int historycontributionTotal => Int("historycontributionTotal");

    /// <summary>A small number while online, else the time when last seen.</summary>
    public int onlineStatus => Int("onlineStatus");
    public bool State => onlineStatus is > 0 and <= SecondsPerDay;
    public string StateDes => CommonFunction.GetTime2(State ? 1 : onlineStatus == 0 ? (int)SystemTime.time : onlineStatus).In(State ? colour.green : colour.gray);
}

public enum GuildCustomersInfoType { GuildMenber, Friend }
