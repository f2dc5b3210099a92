namespace Lantern.Server;

/// <summary>
/// The messages of relayed fights. A client acts for its own army, and for a robot's; it reports commands, hits and the receivers
/// of buffs. What comes of them is decided in the <see cref="Bout"/>. Reports that come after its verdict are dropped.
/// </summary>
public sealed class Bouts : Feature
{
    // The units of a fight have the same numbers on all screens, above those of all units that a map has by itself.
    private const int FirstNumber = 1 << 24;

    private int _lastNumber = FirstNumber;

    public Bouts(Realm realm) : base(realm)
    {
        On("CS_GetHasTime", request => Report(request, bout => request.Reply("SC_GetHasTime", bout.SecondsLeft)));
        On("CS_Relive", request => Report(request, bout => bout.Relive(request.Player)));
        On("CS_GuildWar_GetHasTime", request => Report(request, bout => request.Reply("SC_GuildWar_GetHasTime", 0, bout.SecondsLeft)));
        On("CS_GuildWar_Relive", request => Report(request, bout =>
        {
            bout.Relive(request.Player);
            request.Reply("SC_GuildWar_ReliveRet", 0);
        }));
        On("CS_BATTLE_COMMOND_GROUP_RESULT", request => Report(request,
            bout => bout.Drummed(request.Player, request.Int(0), request.Int(1))));
        On("CS_Change_Weather", request => Report(request, bout => bout.ChangeWeather(request.Player)));
        OnUnit("CS_Delete", request => Report(request, bout => bout.Delete(request.Player, request.Long(0))));
        OnUnit("CS_ROLE_NORMAL_ACT", request => Report(request, bout =>
        {
            bout.Acted(request.Player, request.Long(0), request.Int(1));
            bout.Relay(request.Player, request.Long(0), request.Int(1), [.. Enumerable.Range(2, request.Count - 2).Select(request.Long)]);
        }));
        OnUnit("CS_ChangeEntityState", request => Report(request, bout =>
            bout.Rest(request.Player, request.Long(0), request.Int(1), (float)request.Number(4))));
        OnUnit("CS_EntityChangeInitPos", request => Report(request, bout =>
            bout.ChangePlace(request.Player, request.Long(0), request.Text(1), request.Flag(2))));
        OnUnit("CS_IsFever", request => Report(request, bout => bout.Grow(request.Player, request.Long(0), request.Number(1))));
        OnUnit("CS_SkillAttackOne", request => Report(request, bout => bout.Strike(request.Player, request.Long(0), request.Int(1),
            UnitIds(request.Text(2)), judgement: request.Int(3), isOneKey: request.Flag(6), taps: request.Count > 7 ? request.Int(7) : 0)));
        OnUnit("CS_Skill_Collision", request => Report(request, bout =>
            bout.Bestow(request.Player, request.Long(0), request.Int(1), UnitIds(request.Text(2)),
                isRepeat: request.Flag(7), isForFoes: request.Flag(8))));

        // [owner, target, buff, …]
        OnUnit("CS_Skill_AddBuff", request => Report(request, bout =>
            bout.Lend(request.Player, request.Long(0), request.Long(1), request.Int(2))));
        OnUnit("CS_Skill_RemoveBuff", request => Report(request, bout =>
            bout.TakeBack(request.Player, request.Long(0), request.Long(1), request.Int(2))));
        OnUnit("CS_Skill_RemoveAllBuff", _ => { });
    }

    internal Rulebook Rules => field ??= new Rulebook(Tables);

    /// <summary>The fight that the player is in; none once it has its verdict.</summary>
    internal static Bout? Of(Player player) => player.Memory<Ring>().Bout is { IsOver: false } bout ? bout : null;

    public override void Describe(Player player, Unit own) => own["PLAYER_PVP_ENERGY"] = Of(player)?.SideOf(player).Energy ?? 0;

    // A player who leaves the map during a fight with other people has given up.
    public override void OnLeaveMap(Player player)
    {
        if (Of(player) is { Audience.Count: > 1 } bout) bout.GiveUp(player);
        player.Memory<Ring>().Bout = null;
    }

    public override void OnHeartbeat(Player player) => Of(player)?.Advance();

    /// <summary>
    /// Moves the people who fight to a map with both armies on it. <paramref name="settle"/> is called once with each person's verdict.
    /// </summary>
    internal void Begin(int map, Champion own, Champion other, BoutKind kind, Action<Side, BoutVerdict> settle)
    {
        var people = new[] { own, other }.Where(champion => champion.Person != null);
        Open(new Bout(Realm, Realm.Maps[map], own, other, kind, [.. people.Select(one => new Seat(one.Person!, one == own))], settle));
    }

    internal static void Open(Bout bout)
    {
        bout.Open();
        foreach (var person in bout.Audience) person.Memory<Ring>().Bout = bout;
        foreach (var person in bout.Audience) person.SendChanges();
    }

    /// <summary>A unit sets out: [unit, map, tile, directions, speed, state, point, …].</summary>
    internal void Walk(Request request) =>
        Report(request, bout => bout.Walk(request.Player, request.Long(0), request.Number(5), request.Int(6), (float)request.Number(7)));

    internal long NewId(UnitKind kind) => ((long)kind << 48) | (uint)++_lastNumber;

    // The fight advances last, since a malformed report has to be refused before anything is sent.
    private static void Report(Request request, Action<Bout> take)
    {
        if (Of(request.Player) is not { } bout) return;
        take(bout);
        bout.Advance();
        foreach (var other in bout.Audience.Where(person => person != request.Player)) other.SendChanges();
    }

    private static List<long> UnitIds(string list) =>
        [.. list.Split(',').Select(id => long.TryParse(id, out var unit) ? unit : 0).Distinct()];

    private sealed class Ring
    {
        public Bout? Bout { get; set; }
    }
}
