namespace Lantern.Game.Features.Guild;

/// <summary>Founds a guild.</summary>
public class FamilyCreatePage() : GuildNamePage(GuildEvents.CS_Requset_CreateGuild, GuildEvents.DestroyFamilyCreatePage)
{
    protected override void OnInit() => ShowPrice(ConfigManager.Instance.GetGuildNode(1)!.consumption);
}
