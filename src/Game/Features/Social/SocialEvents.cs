namespace Lantern.Game.Features.Social;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class SocialEvents
{
    public const string Backstage_CS_Exchange = "Backstage_CS_Exchange";
    public const string ChatSystem_MODEL_ADD = "ChatSystem_MODEL_ADD";
    public const string FRIEND_MODEL_ADD = "FRIEND_MODEL_ADD";
    public const string ITEM_SC_EMAILUPDATE = "ITEM_SC_EMAILUPDATE";
    public const string MAIL_MODEL_ADD = "MAIL_MODEL_ADD";
}
