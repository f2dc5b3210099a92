/*
 * Hands the rename request to GuildNamePage, which checks the name and raises it, and adds the
 * price read from the configuration.
 */
namespace Lantern.Game.Features.Guild;

/// <summary>Renames the guild.</summary>
public class FamilyReNamePage() : GuildNamePage(GuildEvents.CS_Request_ModifyGuildName, GuildEvents.FamilyReNamePageDESTROY)
{
    protected override void OnInit()
    {
        base.OnInit();
        ShowPrice(CommonTool.ToInt32(ConfigManager.Instance.GetConfigureNodeByName("GuildNameCost")?.parameter));
    }
}
