namespace Lantern.Game.Features.Guild;

/// <summary>Founds a guild.</summary>
public class FamilyCreatePage() : GuildNamePage(GuildEvents.CS_Requset_CreateGuild, GuildEvents.DestroyFamilyCreatePage)
{
    [Bound] public Label m_needLevel = null!;

    /// <summary>The terms of a new guild.</summary>
    private static GuildNodeDB m_GuildNodeDB => ConfigManager.Instance.GetGuildNode(1)!;

    protected override void OnInit()
    {
        base.OnInit();
        ShowPrice(m_GuildNodeDB.consumption);
        m_needLevel.Text =
            Contenders.Level(m_GuildNodeDB.playerlevel)
                .In(RoleManager.Instance.GetLevel() < m_GuildNodeDB.playerlevel ? colour.redInk : colour.bold);
    }
}
