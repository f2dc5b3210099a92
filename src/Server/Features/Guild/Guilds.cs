namespace Lantern.Server;

/// <summary>What the save knows about a role's dealings with guilds, whichever it is in.</summary>
public sealed class GuildRoleState
{
    /// <summary>The day of <see cref="Donations"/>.</summary>
    public int DonatedOn { get; set; }

    /// <summary>By kind: coins, gems, ore.</summary>
    public int[] Donations { get; set; } = new int[3];

    public int ThankedOn { get; set; }

    /// <summary>Its joining has been reported as a deed.</summary>
    public bool HasJoined { get; set; }

    // What other members see while the role is away.
    public int Vip { get; set; }
    [Moment] public long SeenAt { get; set; }
}

/// <summary>A role or a robot as guild lists show it.</summary>
/// <param name="Status">1 while in the world, else the time when last seen.</param>
public sealed record GuildPerson(int Id, string Name, int Level, int Portrait, int Vip, int Power, int ArenaPoints, long Status)
{
    public bool IsOnline => Status == 1;
}

/// <summary>The guilds: who is in which, and what their screens ask. Robots run some and apply to those that players found.</summary>
public sealed partial class Guilds : Feature
{
    private const int OpenFunction = 97;
    private const int LogLines = 100, NoPortrait = -1;

    // How often one member may call another: so many times at once, then once more every so many seconds.
    private const int MostCalls = 10, SecondsForOneCall = 5;

    private readonly Allowance<(int From, int To)> _calls;

    public Guilds(Realm realm) : base(realm)
    {
        _calls = new(realm, MostCalls, SecondsForOneCall);
        AddMembership();
        AddAdministration();
        AddPosts();
    }

    /// <summary>The best first.</summary>
    public IEnumerable<Guild> All => Book.Guilds.OrderByDescending(guild => guild.Level).ThenByDescending(guild => guild.Contribution);

    internal GuildBook Book => CatchUp(Realm.Shared<GuildBook>());

    public Guild? Of(int roleId) => Book.Guilds.Find(guild => guild.Member(roleId) != null);

    /// <summary>Whether one member may call another now: a call opens something on the other's screen.</summary>
    internal bool MayCall(int from, int to) => _calls.TryTake((from, to));

    public int PowerOf(Guild guild) => guild.Members.Sum(member => PersonOf(member.Id).Power);

    public GuildPerson PersonOf(int id)
    {
        if (Realm.Feature<Robots>().Find(id) is { } robot)
            return new GuildPerson(id, robot.Name, robot.Level, robot.Portrait, 0, robot.Power, robot.ArenaPoints, 1);
        var (profile, state) = (Realm.Work.Glance<Profile>(id), Realm.Work.Glance<GuildRoleState>(id));
        var portrait = Realm.Work.Glance<OwnProfileState>(id).PortraitOf(profile);
        var (points, power) = (Realm.Work.Glance<ArenaState>(id).Points, Realm.Work.Glance<StandingState>(id).Power);
        return new GuildPerson(id, profile.Name, profile.Level, portrait, state.Vip, power, points, IsOnline(id) ? 1 : state.SeenAt);
    }

    public override void AfterLogin(Player player, LoginStep step)
    {
        if (step != LoginStep.Badges || !player.Locks.IsOpen(OpenFunction)) return;
        Remember(player);
        if (Of(player.Id) != null) CountJoining(player);
        else AwaitRobots(player);
    }

    /// <summary>
    /// Wraps a handler of the guild screens, whose replies begin with a code. It refuses requests while the feature is locked.
    /// </summary>
    internal Action<Request> Coded(string reply, Action<GuildRequest> handler) => request =>
    {
        var asked = new GuildRequest(request, reply, this);
        asked.Require(request.Player.Locks.IsOpen(OpenFunction), GuildError.Locked);
        Remember(request.Player);
        handler(asked);
    };

    internal Player? Online(int roleId) => Realm.Lobby.Find(roleId);

    internal bool IsRobot(int id) => Realm.Feature<Robots>().Find(id) != null;

    internal bool IsOnline(int id) => IsRobot(id) || Online(id) != null;

    internal TableRow RankRow(int rank) => Tables.Row("guild_posts", rank)!;

    /// <param name="about">The member whose portrait the line shows; none for the guild's flag.</param>
    internal void Write(Guild guild, GuildEvent kind, int? about, object[] values, int reader = 0)
    {
        var portrait = about is { } id ? PersonOf(id).Portrait : NoPortrait;
        var log = LogOf(guild);
        log.Insert(0, new GuildLine(++Book.LastId, kind, Realm.Now, portrait, [.. values.Select(value => $"{value}")], reader));
        if (log.Count > LogLines) log.RemoveRange(LogLines, log.Count - LogLines);
    }

    private List<GuildLine> LogOf(Guild guild)
    {
        var log = Realm.Shared<GuildLog>(guild.Id).Lines;
        log.InsertRange(0, guild.Log);
        guild.Log.Clear();
        return log;
    }

    private void On(string request, string reply, Action<GuildRequest> handler) => On(request, Coded(reply, handler));

    private TableRow LevelRow(Guild guild) => Tables.Row("guild_levels", guild.Level)!;

    private bool HasRoom(Guild guild) => guild.Members.Count < LevelRow(guild).Int("people");

    private string NameOf(int id) => PersonOf(id).Name;

    private void Remember(Player player)
    {
        var state = player.State<GuildRoleState>();
        (state.Vip, state.SeenAt) = (player.Own.Int("PLAYER_VIP"), Realm.Now);
    }

    private static void CountJoining(Player player)
    {
        var state = player.State<GuildRoleState>();
        if (!state.HasJoined) player.Did(Deed.GuildJoined);
        state.HasJoined = true;
    }
}
