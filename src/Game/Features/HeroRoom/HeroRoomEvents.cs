namespace Lantern.Game.Features.HeroRoom;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class HeroRoomEvents
{
    public const string BrokeRoom = "BrokeRoom";
    public const string C_Hero_Food = "C_Hero_Food";
    public const string HERO_SELECT_MODEL_ADD = "HERO_SELECT_MODEL_ADD";
    public const string HERO_SELECT_MODEL_REMOVE = "HERO_SELECT_MODEL_REMOVE";
    public const string SC_Hero_Food = "SC_Hero_Food";
}
