namespace Lantern.Server;

/// <summary>
/// The messages of relayed fights. The client acts for both armies and reports commands, hits and the receivers of buffs;
/// what comes of them is decided in the player's <see cref="Bout"/>. Reports that come after its verdict are dropped.
/// </summary>
public sealed class Bouts : Feature
{
    public Bouts(Realm realm) : base(realm)
    {
        On("CS_GetHasTime", request => Report(request, bout => request.Reply("SC_GetHasTime", bout.SecondsLeft)));
        On("CS_Relive", request => Report(request, bout => bout.Relive()));
        On("CS_GuildWar_GetHasTime", request => Report(request, bout => request.Reply("SC_GuildWar_GetHasTime", 0, bout.SecondsLeft)));
        On("CS_GuildWar_Relive", request => Report(request, bout => bout.Relive()));
        On("CS_Request_GuildWar_Surrender", request => Report(request, bout => bout.Vote?.Propose(request.Int(0) == 1, request.Player.Moment)));
        On("CS_BATTLE_COMMOND_GROUP_RESULT", request => Report(request, bout => bout.Drummed(request.Int(0), request.Int(1))));
        OnUnit("CS_ROLE_NORMAL_ACT", request => Report(request, bout => bout.Acted(request.Long(0), request.Int(1))));
        OnUnit("CS_SkillAttackOne", request => Report(request, bout =>
            bout.Strike(request.Long(0), request.Int(1), UnitIds(request.Text(2)), isOneKey: request.Flag(6))));
        OnUnit("CS_Skill_Collision", request => Report(request, bout =>
            bout.Bestow(request.Long(0), request.Int(1), UnitIds(request.Text(2)), isRepeat: request.Flag(7))));

        // These are for a second player's screen, and there is none.
        foreach (var report in new[] { "CS_ChangeEntityState", "CS_IsFever", "CS_Skill_RemoveAllBuff" }) OnUnit(report, _ => { });
    }

    /// <summary>The fight that the player is in; none once it has its verdict.</summary>
    internal static Bout? Of(Player player) => player.Memory<Ring>().Bout is { IsOver: false } bout ? bout : null;

    public override void Describe(Player player, Unit own) => own["PLAYER_PVP_ENERGY"] = Of(player)?.Energy ?? 0;

    public override void OnLeaveMap(Player player) => player.Memory<Ring>().Bout = null;

    public override void OnHeartbeat(Player player) => Of(player)?.Advance();

    /// <summary>Moves the player to a map with both armies on it; <paramref name="settle"/> hears the verdict, once.</summary>
    /// <param name="team">Those who must agree to giving up, the player first.</param>
    internal void Begin(Player player, int map, Rival rival, Action<BoutVerdict> settle, IReadOnlyList<TeamSeat>? team = null)
    {
        var bout = new Bout(Realm, player, Realm.Maps[map], rival, settle) { Vote = team == null ? null : new SurrenderVote(player, team) };
        player.MoveTo(map, bout.Middle, bout.Populate);
        player.Memory<Ring>().Bout = bout;
    }

    // Time is caught up with last: a malformed report has to be refused before anything is sent.
    private static void Report(Request request, Action<Bout> take)
    {
        if (Of(request.Player) is not { } bout) return;
        take(bout);
        bout.Advance();
    }

    private static List<long> UnitIds(string list) =>
        [.. list.Split(',').Select(id => long.TryParse(id, out var unit) ? unit : 0).Distinct()];

    private sealed class Ring
    {
        public Bout? Bout { get; set; }
    }
}
