namespace Lantern.Game.Features.Guild;

/// <summary>The player's figures in the war.</summary>
public class GuildWarInfo : ReplyTable
{
    public int maxWinCount => Int("maxWinCount");

    /// <summary>The arena score.</summary>
    public int rank => Int("rank");
    public int guildContribution => Int("guildContribution");
}
