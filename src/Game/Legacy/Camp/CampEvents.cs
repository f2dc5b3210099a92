namespace Lantern.Game.Legacy;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class CampEvents
{
    public const string CS_GetPlayerSoldiers = "CS_GetPlayerSoldiers";
    public const string EUIP_UPDATE = "EUIP_UPDATE";
    public const string SC_GetPlayerSoldiersResult = "SC_GetPlayerSoldiersResult";
}
