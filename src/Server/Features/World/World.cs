using System.Numerics;

namespace Lantern.Server;

/// <summary>The player in the world: what follows the login, the player's own unit, walking and changing maps.</summary>
public sealed class World : Feature
{
    internal const int FirstPlayerModel = 1000;

    // In seconds; heartbeats come every two or three.
    private const int LongestPause = 10;

    // Any faction but 0 and 1 leaves the drum layout as the player chose it.
    private const int OwnDrumLayout = 2;

    public World(Realm realm) : base(realm)
    {
        On("CS_PlayerLoaded", PlayerLoaded);
        On("CS_GoToMap", GoToMap);
        On("CS_SetMonsterPos", RememberPlace);
        OnUnit("CS_MoveSys_MoveTo", Walk);
        OnUnit("CS_EntityStopMove", _ => { });
    }

    /// <summary>The id of the model, and of the unit row, of the player's race.</summary>
    public static int ModelOf(Player player) => FirstPlayerModel + player.Profile.Race;

    public override void AfterLogin(Player player, LoginStep step)
    {
        if (step == LoginStep.ServerTime) TellTime(player);
        if (step == LoginStep.Bags) player.Bag.SendWhole();
    }

    /// <summary>
    /// Sends the time again after a pause: the client's clock rests while its machine sleeps, and does not notice when the server's is set.
    /// </summary>
    public override void OnHeartbeat(Player player)
    {
        var visit = player.Memory<Visit>();
        if (visit.Loaded && Math.Abs(Realm.Now - visit.HeardAt) > LongestPause) TellTime(player);
        visit.HeardAt = Realm.Now;
    }

    public override void Describe(Player player, Unit own)
    {
        var profile = player.Profile;
        own["UNIT_DBID"] = player.Id;
        own["ROLE_NAME"] = profile.Name;
        own["ROLE_PROFESSION"] = profile.Race;
        own["ROLE_MODEL"] = ModelOf(player);
        own["PLAYER_ATTR_CONFIG_ID"] = ModelOf(player);
        own["ROLE_FACTION"] = OwnDrumLayout;
        own["PLAYER_GOLD"] = profile.Gold;
        own["PLAYER_MONEY"] = profile.Diamonds;
        own["PLAYER_GUILDCONTRIBUTION"] = profile.GuildCoins;
        own["PLAYER_ARENA_COIN"] = profile.ArenaCoins;
        own["PLAYER_BAG_BIG_LIMIT"] =
            TableText.Numbered(Bag.Types.ToDictionary(type => type), type => player.Bag.Capacity(type)).ToString();
    }

    private void TellTime(Player player)
    {
        player.Memory<Visit>().HeardAt = Realm.Now;
        player.Send("SC_GetServerInfo_Ret", (double)Realm.Now);
    }

    private void PlayerLoaded(Request request)
    {
        var player = request.Player;
        var visit = player.Memory<Visit>();
        Refusal.Unless(!visit.Loaded, "the player has loaded already");
        visit.Loaded = true;
        foreach (var step in Enum.GetValues<LoginStep>()) Realm.Tell(feature => feature.AfterLogin(player, step));
        if (player.IsBack) Realm.Tell(feature => feature.OnNewDay(player));
        player.Day = Realm.Today;
        player.Send("SC_PlayerRealLoaded", 0);

        // A unit's first entry raises no property events in the client; this update does.
        player.Own.Resend("PLAYER_GOLD", "PLAYER_MONEY", "PLAYER_POWER", "ROLE_LEVEL", "PLAYER_BAG_BIG_LIMIT", "ROLE_SYNC_INFO_SWITCH_0");
        player.FinishLoading();
    }

    private void GoToMap(Request request)
    {
        var (player, map) = (request.Player, request.Int(0));
        Refusal.Unless(player.Memory<Visit>().Loaded, "the player has not loaded yet");

        // The client asks for the first city whenever it means "home".
        if (map == Maps.City) map = player.Profile.City;
        var isOpen = map == player.Profile.City || Realm.Feature<CityMonsters>().IsOpen(player, Maps.ChapterOf(map));
        Refusal.Unless(Realm.Maps.IsCity(map) && isOpen, $"map {map} is not open");
        if (map != player.Map.Id) player.MoveToCity(map);
    }

    // The arguments: a unit's id, its tile, its point. A report from a battle may arrive after the way home.
    private void RememberPlace(Request request)
    {
        var player = request.Player;
        var point = new Vector3((float)request.Number(3), (float)request.Number(4), 0);
        if (request.Long(0) != player.Id || !player.Map.IsCity || !player.Map.Holds(point)) return;
        player.Profile.Places[player.Map.Id] = new CityPlace(point.X, point.Y);
        player.Place = point;
        Realm.Feature<Strollers>().Walk(player, point);
    }

    // In the city the player's own figure sets out for a point; in a fight any unit may.
    private void Walk(Request request)
    {
        var player = request.Player;
        if (!player.Map.IsCity) Realm.Feature<Bouts>().Walk(request);
        else if (request.Long(0) == player.Id && new Vector3((float)request.Number(7), (float)request.Number(8), 0) is var goal
            && player.Map.Holds(goal))
            Realm.Feature<Strollers>().Walk(player, goal);
    }

    private sealed class Visit
    {
        public bool Loaded { get; set; }
        public long HeardAt { get; set; }
    }
}
