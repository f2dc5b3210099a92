/*
 * Turns a record of the guild's log into a sentence that can be shown. The plain properties read
 * the record's fields on each access, while Time, flag, BaseString and m_des stay empty or 0 until
 * Resovle has run. Resovle picks the pattern by the line's type and fills it with the values of
 * "data", whose order and number depend on that type.
 */
namespace Lantern.Game.Features.Guild;

public enum GuildDynamicType { Upgrade = 1, Report, Join, Kick, Leave, Notice, Relieve, Promotion, Tax, Win, InviteToTeam }

/// <summary>A line of the guild's log.</summary>
public class GuildDynamicInfo : ReplyTable
{
    private const int Sentences = 560000;

    public int id => Int("id");

    /// <summary>A portrait; -1 for the guild's flag.</summary>
    public int incon => Int("icon");
    public GuildDynamicType dynamicType => (GuildDynamicType)Int("dynamicType");
    public List<string> data => Table("data").Values;

    public string Time { get; private set; } = "";

    /// <summary>The guild's flag as it was when the line came.</summary>
    public int flag { get; private set; }

    /// <summary>The sentence, and its pattern.</summary>
    public string m_des { get; private set; } = "";
    public string BaseString { get; private set; } = "";

    public static string DesName(string name) => $" {Contenders.Name(name).In(colour.bold)} ";

    /// <summary>Puts the line into words.</summary>
    public void Resovle()
    {
        (Time, flag) = (CommonFunction.GetTime2(Int("dynamicTime")), FamilyVo.Instance.m_familyInfo.Flag);
        // Text ids follow the type's number: Kick is 4, so its pattern is 560004.
        BaseString = this.GetText(Sentences + (int)dynamicType);
        // Each case also demands enough values, so a line with too few, or of an unknown type,
        // becomes "" instead of failing on an index. Values are reordered where the sentence needs
        // it: Leave brings the rank first, but the name is filled in first. A notice is shown as
        // it came, without the pattern.
        m_des = (dynamicType, data) switch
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
    }

    /// <summary>
    /// The rank comes as text; its number picks both the ink and the post's name.
    /// </summary>
    private static string Post(string rank)
    {
        var post = ColumnText.IntOrZero(rank);
        return colour.PostInk(post, GuildPosts.GetPostName(post));
    }

    private string Say(params object[] values) => string.Format(BaseString, values);
}
