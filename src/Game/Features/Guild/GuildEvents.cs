namespace Lantern.Game.Features.Guild;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class GuildEvents
{
    public const string BattleUIPVPUpdateQueue = "BattleUIPVPUpdateQueue";
    public const string CS_GuildWar_GetHasTime = "CS_GuildWar_GetHasTime";
    public const string FamilyBattleReadyUI_UPDATE = "FamilyBattleReadyUI_UPDATE";
    public const string Family_MODEL_ADD = "Family_MODEL_ADD";
}
