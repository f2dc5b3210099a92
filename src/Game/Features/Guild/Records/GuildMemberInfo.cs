namespace Lantern.Game.Features.Guild;

/// <summary>A member of the player's guild.</summary>
public class GuildMemberInfo : ReplyTable
{
    private const int SecondsPerDay = 86400;

    public int Id => Int("sId");
    public int Icon => Int("icon");
    public string Name => Contenders.Name(this["name"]);
    public int level => Int("levelObg");
    public int post => Int("position");
    public GuildBuyType BuyType => (GuildBuyType)post;
    public string postName => GuildPosts.GetPostName(post);
    public int positionID => Int("positionID");
    public int ContributionToday => Int("contributionToday");
    public int historycontributionTotal => Int("historycontributionTotal");

    /// <summary>A small number while online, else the time when last seen.</summary>
    public int onlineStatus => Int("onlineStatus");
    public bool State => onlineStatus is > 0 and <= SecondsPerDay;
    public string LastSeen => CommonFunction.GetTime2(State ? 1 : onlineStatus == 0 ? (int)SystemTime.time : onlineStatus);
    public string StateDes => LastSeen.In(State ? colour.green : colour.gray);
}

/// <summary>A member's card.</summary>
public class GuildPeraonslInfo : GuildMemberInfo
{
    public int pictureID => Int("pictureID");
    public int lvl => Int("lvl");
    public int vip => Int("vip");
    public int battle => Int("battle");
    public int guildBattleRank => Int("guildBattleRank");
    public int MaxWarWinCount => Int("MaxWarWinCount");

    /// <summary>The arena score, with the name and the emblem of its tier.</summary>
    public int mark => Int("mark");
    public string ArenaName => ArenaModelVo.Instance.TierName(mark);
    public string ArenaIcon => ArenaModelVo.EmblemOf(ArenaModelVo.Instance.GetRankIdByArenaScore(mark));
}
