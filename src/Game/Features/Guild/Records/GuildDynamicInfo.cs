namespace Lantern.Game.Features.Guild;

public enum GuildDynamicType { Upgrade = 1, Report, Join, Kick, Leave, Notice, Relieve, Promotion, Tax, Win, InviteToTeam }

/// <summary>A line of the guild's log.</summary>
public class GuildDynamicInfo : ReplyTable
{
    private const int Sentences = 560000;

    public int id => Int("id");

    /// <summary>A portrait; -1 for the guild's flag.</summary>
    public int incon => Int("icon");

    /// <summary>The guild's, as it was when the line was read.</summary>
    public new int Flag { get; set; }
    public GuildDynamicType dynamicType => (GuildDynamicType)Int("dynamicType");
    public string Time => CommonFunction.GetTime2(Int("dynamicTime")).In(colour.green);
    public List<string> data => Table("data").Values;

    public string m_des => (dynamicType, data) switch
    {
        (GuildDynamicType.Notice, [var notice, ..]) => notice,
        (GuildDynamicType.Report or GuildDynamicType.Tax, [var who, var first, var second, ..]) => Say(DesName(who), first, second),
        (GuildDynamicType.Kick, [var rank, var who, var otherRank, var other, ..]) =>
            Say(Post(rank), DesName(who), Post(otherRank), DesName(other)),
        (GuildDynamicType.Leave, [var rank, var who, ..]) => Say(DesName(who), Post(rank)),
        (GuildDynamicType.Promotion, [var who, var rank, ..]) => Say(DesName(who), Post(rank)),
        (GuildDynamicType.InviteToTeam, [var who, _, _, var rank, ..]) => Say(DesName(who), Post(rank)),
        (GuildDynamicType.Upgrade or GuildDynamicType.Join or GuildDynamicType.Relieve or GuildDynamicType.Win, [var who, ..]) =>
            Say(DesName(who)),
        _ => "",
    };

    public static string DesName(string name) => $" {Contenders.Name(name).In(colour.othersName)} ";

    private static string Post(string rank) => colour.PostText(ColumnText.IntOrZero(rank));

    private string Say(params object[] values) => this.GetText(Sentences + (int)dynamicType, 0, values);
}
