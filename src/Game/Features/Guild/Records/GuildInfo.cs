/*
 * Reads a guild's row from its reply, field by field on access, and lets the screens override
 * whether the player may apply.
 */
namespace Lantern.Game.Features.Guild;

/// <summary>A guild of the list.</summary>
public class GuildInfo : ReplyTable
{
    /// <summary>
    /// Null until IsApply is set; from then on this value wins over the reply's "isApply".
    /// </summary>
    private bool? _mayApply;

    public int ID => Int("guildID");
    public int Image => Int("guildIcon");
    public string Name => DisplayLanguage.NameOf(this["guildName"]);
    public int Level => Int("guildLevel");
    public string BossName => Contenders.Name(this["guildPresidentName"]);
    public int Prower => Int("guildTotalBattl");
    public string Curren2 => CountText(Int("guildNumber"), Level);

    /// <summary>The player may apply: no application is waiting.</summary>
    public bool IsApply { get => _mayApply ?? Int("isApply") == 0; set => _mayApply = value; }

    /// <summary>
    /// Without a node for the level the maximum stays blank, as in "12 / ".
    /// </summary>
    public static string CountText(int members, int level) => $"{members} / {ConfigManager.Instance.GetGuildNode(level)?.people}";
}
