namespace Lantern.Game.Features.Guild;

/// <summary>The guild's level beside the next, and what that needs.</summary>
public class FamilyUpgrade() : GuildPopup(GuildEvents.FamilyUpgradeDESTROY)
{
    [Bound] public List<Label> m_rows = [];

    public static string BonusOf(GuildNodeDB level) => $"+{level.exp * 100:0.#}%";

    private static string NameOf(GuildNodeDB level) => Content.English ? level.english : level.name;

    [Op] public void OnFamilyUpgrade() => GuildScreens.Raise(GuildEvents.CS_Request_Upgrade);

    protected override void OnInit()
    {
        var guild = Store.m_familyInfo;
        var now = ConfigManager.Instance.GetGuildNode(guild.Level)!;
        var next = ConfigManager.Instance.GetGuildNode(guild.Level + 1) ?? now;
        string[] rows =
        [
            $"{NameOf(now)} → {NameOf(next)}", $"{now.people} → {next.people}", $"{BonusOf(now)} → {BonusOf(next)}",
            Need(guild.TotalMembers, next.contribution), Need(guild.Wealth, next.wealth),
        ];
        foreach (var (label, row) in m_rows.Zip(rows)) label.Text = row;

        static string Need(int held, int needed) => $"{held.In(held < needed ? colour.red : colour.green)} / {needed}";
    }
}
