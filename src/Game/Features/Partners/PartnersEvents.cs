namespace Lantern.Game.Features.Partners;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class PartnersEvents
{
    public const string CS_ADD_BAG_LIMIT = "CS_ADD_BAG_LIMIT";
}
