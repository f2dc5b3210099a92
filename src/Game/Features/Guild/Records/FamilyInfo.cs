namespace Lantern.Game.Features.Guild;

/// <summary>The player's own guild.</summary>
public class FamilyInfo : ReplyTable
{
    private const string NoticeStart = ",guildNotice=\"", NoticeEnd = "\",guildLevel";

    public int ID => Int("guildID");
    public new int Flag { get; set; }
    public int Level { get; set; }
    public string Name { get; set; } = "";
    public string Notice { get; set; } = "";
    public int Wealth => Int("guildMoney");
    public string Chairman => Contenders.Name(this["guildPresidentName"]);
    public int Rank => Int("rank");
    public int post => Int("position");
    public int Curren => Int("guildNumber");
    public string Curren2 => GuildInfo.CountText(Curren, Level);

    /// <summary>The contribution of the whole guild, and the player's own.</summary>
    public int TotalMembers => Int("guildContribution");
    public int MyMembers => Int("playerGuildContribution");

    /// <summary>Seconds until the war opens, and until it closes.</summary>
    public int CoolDown0 => (int)(Int("beginWarTime") - SystemTime.time);
    public int CoolDown1 => (int)(Int("endWarTime") - SystemTime.time);
    public bool isOpen => CoolDown0 <= 0;
    public bool isClose => CoolDown1 <= 0;

    /// <summary>The notice is a member's free text, so it is cut out before the rest is decoded.</summary>
    public static FamilyInfo Resolve(string text)
    {
        var (start, end) = (text.IndexOf(NoticeStart, StringComparison.Ordinal), text.LastIndexOf(NoticeEnd, StringComparison.Ordinal));
        var hasNotice = start >= 0 && end >= start + NoticeStart.Length;
        var info = Read(hasNotice ? text[..start] + text[(end + 1)..] : text).As<FamilyInfo>();
        info.Notice = hasNotice ? text[(start + NoticeStart.Length)..end] : "";
        (info.Flag, info.Level, info.Name) = (info.Int("guildIcon"), info.Int("guildLevel"), DisplayLanguage.NameOf(info["guildName"]));
        return info;
    }
}

/// <summary>Somebody who wants to join.</summary>
public record GuildApplyInfo(int ID, int level, string PlayerName);
