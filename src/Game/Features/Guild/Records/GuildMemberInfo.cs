namespace Lantern.Game.Features.Guild;

/// <summary>A member of the own guild.</summary>
public class GuildMemberInfo : GuildRecord
{
    private const int SecondsPerDay = 86400;

    public int Id => Int("sId");
    public int Icon => Int("icon");
    public string Name => Text("name");
    public int level => Int("levelObg");
    public int post => Int("position");
    public int positionID => Int("positionID");
    public int ContributionToday => Int("contributionToday");
    public int historycontributionTotal => Int("historycontributionTotal");

    /// <summary>A small number while online, else the time when last seen.</summary>
    public int onlineStatus => Int("onlineStatus");
    public bool State => onlineStatus is > 0 and <= SecondsPerDay;
    public string StateDes => CommonFunction.GetTime2(State ? 1 : onlineStatus).In(State ? colour.green : colour.gray);
}

/// <summary>A member's card.</summary>
public class GuildPeraonslInfo : GuildMemberInfo
{
    public int pictureID => Int("pictureID");
    public int lvl => Int("lvl");
    public int vip => Int("vip");
    public int battle => Int("battle");
    public int mark => Int("mark");
    public int guildBattleRank => Int("guildBattleRank");
    public int MaxWarWinCount => Int("MaxWarWinCount");
}

public enum GuildCustomersInfoType { GuildMenber, Friend }

/// <summary>Somebody to whom a post can be offered.</summary>
public class GuildCustomersInfo : GuildRecord
{
    public bool WasInvited { get; set; }
    public int sId => Int(Has("roleSID") ? "roleSID" : "sId");
    public string name => Text("name");
    public string guildName => Text("guildName");
    public int lvl => Int("lvl");
    public int position => Int("position");
    public bool isButton => !WasInvited && Int("bouton") == 0;
}
