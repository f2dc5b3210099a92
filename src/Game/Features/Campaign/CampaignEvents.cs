namespace Lantern.Game.Features.Campaign;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class CampaignEvents
{
    public const string HangUpModule_add = "HangUpModule_add";
}
