namespace Lantern.Game.Features.Partners;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class PartnersEvents
{
    public const string CC_SWITCH_BUILD_OVER = "CC_SWITCH_BUILD_OVER";
    public const string CS_ADD_BAG_LIMIT = "CS_ADD_BAG_LIMIT";
}
