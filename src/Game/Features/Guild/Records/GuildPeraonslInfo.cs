/*
 * Adds the figures of a member's card to what GuildMemberInfo reads, each taken from the reply as
 * a number on access.
 */
namespace Lantern.Game.Features.Guild;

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
