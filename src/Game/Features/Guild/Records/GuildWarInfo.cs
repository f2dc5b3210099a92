namespace Lantern.Game.Features.Guild;

/// <summary>The player's figures in the war.</summary>
public class GuildWarInfo : ReplyTable
{
    public int maxWinCount => Int("maxWinCount");

    /// <summary>The arena score.</summary>
    public int rank => Int("rank");
    public int guildContribution => Int("guildContribution");
    public int guildIcon => Int("guildIcon");
    public string guildName => DisplayLanguage.NameOf(this["guildName"]);
    public int icon => Int("icon");
    public int vip => Int("vip");
    public int levelObg => Int("levelObg");

    /// <summary>The rank of the player's post.</summary>
    public int position => Int("position");
}
