namespace Lantern.Game.Features.Guild;

/// <summary>Founds a guild.</summary>
public class FamilyCreatePage() : GuildNamePage(GuildEvents.CS_Requset_CreateGuild, GuildEvents.DestroyFamilyCreatePage)
{
    [Bound] public Label m_needLevel = null!;

    protected override void OnInit()
    {
        var terms = ConfigManager.Instance.GetGuildNode(1)!;
        ShowPrice(terms.consumption);
        m_needLevel.Text =
            Contenders.Level(terms.playerlevel).In(RoleManager.Instance.GetLevel() < terms.playerlevel ? colour.redInk : colour.bold);
    }
}
