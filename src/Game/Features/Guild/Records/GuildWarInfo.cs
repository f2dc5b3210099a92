namespace Lantern.Game.Features.Guild;

/// <summary>The player's figures in the war.</summary>
public class GuildWarInfo : ReplyTable
{
    public int maxWinCount => Int("maxWinCount");
    public int guildContribution => Int("guildContribution");
    public int guildIcon => Int("guildIcon");
    public string guildName => DisplayLanguage.NameOf(this["guildName"]);
    public int icon => Int("icon");
    public string vipdes => $"Vip{Int("vip")}";
    public string leveldes => Contenders.Level(Int("levelObg"));

    /// <summary>The tier of the arena score.</summary>
    public string rankdes => ArenaModelVo.Instance.TierName(Int("rank"));

    /// <summary>The player's post.</summary>
    public string positiondes => colour.PostText(Int("position"));
}
