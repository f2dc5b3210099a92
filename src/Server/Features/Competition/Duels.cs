namespace Lantern.Server;

/// <summary>A fight with a friend that counts for nothing: an invitation, half a minute to line up, and the ring.</summary>
public sealed class Duels : Feature
{
    private const int AnswerSeconds = 22, LineUpSeconds = 30, SecondsToComeBack = 5, RobotThinksFor = 2, RobotLinesUpIn = 3;
    private const int Failed = 0, YouAsk = 1, YouAreAsked = 2, PassesBy = 1;
    private const int No = 0, Yes = 1, Elsewhere = 4;
    private const int TimeIsUp = 0, HasLeft = 1;

    /// <summary>Seconds in the city until a robot friend asks for a duel, and then until one asks again.</summary>
    private const int RobotAsksAfter = 600, RobotAsksAgain = 2700;

    /// <summary>Seconds for which robots leave a player alone who comes home: the last fight may have ended a story.</summary>
    private const int QuietAtHome = 180;

    /// <summary>By how many levels a robot that asks may be above or below the player.</summary>
    private const int FairLevels = 10;

    /// <summary>Seconds until a robot that came at a bad moment asks again.</summary>
    private const int RobotLooksIn = 60;

    /// <summary>Seconds before a player who was refused may ask the same friend again.</summary>
    private const int RefusalSeconds = 30;

    private const int MostInvitations = 5, SecondsForAnInvitation = 20;

    private readonly Allowance<(int From, int To)> _invitations;

    private int _lastNumber;

    public Duels(Realm realm) : base(realm)
    {
        _invitations = new(realm, MostInvitations, SecondsForAnInvitation);
        On("CS_InvitePK", Invite);
        On("CS_WhetherAcceptPK", Answer);
        On("CS_ReadyState", request => Take(request, (duel, party) =>
        {
            party.SetReady(request.Flag(1), Realm.Moment);
            request.Reply("SC_ReadyStateRet", party.IsReady ? 1 : 0);
            Advance(duel);
        }));
        On("CS_QuitPK", Quit);
    }

    public override void OnHeartbeat(Player player)
    {
        if (DuelOf(player) is { } duel) Advance(duel);
        else LetARobotAsk(player);
    }

    public override void OnEnterMap(Player player)
    {
        var mood = player.Memory<Engagement>();
        if (mood.AsksAt > 0) mood.AsksAt = Math.Max(mood.AsksAt, Realm.Moment + QuietAtHome);
    }

    public override void OnLeaveMap(Player player)
    {
        if (DuelOf(player) is { } duel) End(duel, HasLeft, duel.PartyOf(player));
    }

    /// <summary>Whether the player has asked for a duel, is asked for one, or lines up for it.</summary>
    internal static bool IsIn(Player player) => DuelOf(player) != null;

    private static Duel? DuelOf(Player player) => player.Memory<Engagement>().Duel;

    private static void Tell(Duel duel, string reply, params object[] values)
    {
        foreach (var party in duel.Parties) party.Person?.Send(reply, values);
    }

    private static void Take(Request request, Action<Duel, Party> take)
    {
        if (DuelOf(request.Player) is { IsAccepted: true } duel && duel.Id == request.Int(0)) take(duel, duel.PartyOf(request.Player));
    }

    private static bool IsFree(Player player) => player.Map.IsCity && player.Session.Connection.IsOpen && DuelOf(player) == null;

    /// <summary>A robot friend who is about as far as the player may ask for a duel, now and then.</summary>
    internal void LetARobotAsk(Player player, bool atOnce = false)
    {
        var mood = player.Memory<Engagement>();
        if (mood.AsksAt == 0) mood.AsksAt = Realm.Moment + RobotAsksAfter;
        if ((Realm.Moment < mood.AsksAt && !atOnce) || !IsFree(player)) return;
        mood.AsksAt = Realm.Moment + RobotAsksAgain;
        var friends = Realm.Feature<Friends>().Of(player.Id)
            .FindAll(id => Realm.Feature<Robots>().Find(id) is { } robot && Math.Abs(robot.Level - player.Profile.Level) <= FairLevels
                && !Realm.Feature<Friends>().Blocks(player.Id, id));
        if (friends.Count == 0) return;
        var id = friends[Realm.Chance.Next(friends.Count)];
        mood.Duel = new Duel(++_lastNumber, new Party(id, null), new Party(player.Id, player), Realm.Moment);
        player.Send("SC_InvitePKRet", YouAreAsked, id, PassesBy);
    }

    private void Invite(Request request)
    {
        const string reply = "SC_InvitePKRet";
        var (player, id) = (request.Player, request.Int(0));
        var (robot, friend) = (Realm.Feature<Robots>().Find(id), Realm.Lobby.Find(id));
        // Each has asked the other, which counts as a yes.
        if (DuelOf(player) is { IsAccepted: false } open && open.Inviter.Id == id)
        {
            Answer(open, Yes);
            return;
        }

        // If another invitation is open, to the player or from the player, its window says enough.
        Refusal.Unless(DuelOf(player) == null, "has asked already or is asked");
        var friends = Realm.Feature<Friends>();
        Require(friends.Of(player.Id).Contains(id), FriendError.NotFriends);
        Require(!friends.Blocks(id, player.Id) && !friends.Blocks(player.Id, id), FriendError.Blocked);
        Require(IsFree(player) && (robot != null || friend?.Session.Connection.IsOpen == true), FriendError.Away);
        Require(friend == null || friend.Map.IsCity, FriendError.Fighting);
        Require(friend == null || IsFree(friend), FriendError.Busy);
        Require(player.Memory<Engagement>().RefusedBy.GetValueOrDefault(id) <= Realm.Moment, FriendError.NotNow);
        Require(friend == null || _invitations.TryTake((player.Id, id)), FriendError.NotNow);

        var duel = new Duel(++_lastNumber, new Party(player.Id, player), new Party(id, friend), Realm.Moment);
        foreach (var party in duel.Parties) party.Person?.Memory<Engagement>().Duel = duel;
        request.Reply(reply, YouAsk, id);
        friend?.Send(reply, YouAreAsked, player.Id);

        void Require(bool allowed, FriendError error) => Refusal.Unless(allowed, $"{error}", reply, Failed, (int)error);
    }

    /// <summary>The arguments: who asked, and the answer. An answer above 1 says what keeps the friend busy.</summary>
    private void Answer(Request request)
    {
        if (DuelOf(request.Player) is not { IsAccepted: false } duel || duel.Invited.Person != request.Player) return;
        if (duel.Inviter.Id == request.Int(0)) Answer(duel, request.Int(1));
    }

    private void Answer(Duel duel, int answer)
    {
        if (answer == Yes)
        {
            duel.Accept(Realm.Moment);
            foreach (var party in duel.Parties.Where(party => party.Person != null)) Arena.EndSearch(party.Person!);
        }
        else
        {
            Forget(duel);
        }
        if (answer == No && !duel.IsOverdue(Realm.Moment))
            duel.Inviter.Person?.Memory<Engagement>().RefusedBy[duel.Invited.Id] = Realm.Moment + RefusalSeconds;
        if (answer > Yes && !duel.IsOverdue(Realm.Moment) && duel.Inviter.Person == null)
            duel.Person.Memory<Engagement>().AsksAt = Realm.Moment + RobotLooksIn;
        duel.Inviter.Person?.Send("SC_WhetherAcceptPKRet", answer, duel.Id);
        if (answer == Yes) duel.Invited.Person?.Send("SC_WhetherAcceptPKRet", answer, duel.Id);
        if (answer == Yes && duel.Robot is { } robot) Realm.Feature<Gossip>().Whisper(duel.Person, robot.Id, "duel");
    }

    /// <summary>The argument: the duel, or 0 to take an invitation back, even if it has been accepted by now.</summary>
    private static void Quit(Request request)
    {
        if (DuelOf(request.Player) is { } duel && (request.Int(0) == 0 || request.Int(0) == duel.Id))
            End(duel, HasLeft, duel.PartyOf(request.Player));
    }

    private void Advance(Duel duel)
    {
        var now = Realm.Moment;
        if (duel.Parties.FirstOrDefault(party => party.IsGone(now) || Realm.Lobby.Find(party.Id) != party.Person) is { } gone)
        {
            End(duel, HasLeft, gone);
        }
        else if (!duel.IsAccepted)
        {
            if (duel.Invited.Person == null && now >= duel.Since + RobotThinksFor) Answer(duel, Yes);
            else if (duel.IsOverdue(now)) Answer(duel, Elsewhere);
        }
        else
        {
            if (now >= duel.Since + RobotLinesUpIn) duel.Robot?.SetReady(true, now);
            if (duel.Parties.All(party => party.IsReady)) Begin(duel);
            else if (duel.Parties.FirstOrDefault(party => party.SecondsTaken(now) >= LineUpSeconds) is { } late) End(duel, TimeIsUp, late);
        }
    }

    private void Begin(Duel duel)
    {
        Forget(duel);
        var arena = Realm.Feature<Arena>();
        var friend = duel.Robot is { } robot
            ? arena.ChampionOf(Realm.Feature<Robots>().Find(robot.Id)!)
            : Champion.Of(duel.Invited.Person!);
        arena.Fight(Champion.Of(duel.Person), friend, (player, rival, verdict) =>
        {
            Arena.TellResult(player, rival, verdict, player.State<ArenaState>().Points, player.Profile.ArenaCoins, rise: [0]);
            if (duel.Robot is { } loser)
                Realm.Feature<Gossip>().Whisper(player, loser.Id, verdict.Result == BoutResult.Win ? "duelLost" : "duelWon");
        });
    }

    /// <summary>Ends a duel before its fight, because of one of the two.</summary>
    private static void End(Duel duel, int reason, Party who)
    {
        Forget(duel);
        if (duel.IsAccepted)
        {
            Tell(duel, "SC_QuitPKRet", reason, who.Id);
            return;
        }
        duel.Inviter.Person?.Send("SC_WhetherAcceptPKRet", who == duel.Invited ? Elsewhere : No, duel.Id);
        duel.Invited.Person?.Send("SC_WhetherAcceptPKRet", No, duel.Id);
    }

    private static void Forget(Duel duel)
    {
        foreach (var party in duel.Parties) party.Person?.Memory<Engagement>().Duel = null;
    }

    private sealed class Engagement
    {
        public Duel? Duel { get; set; }

        /// <summary>When a robot friend asks next.</summary>
        public double AsksAt { get; set; }

        /// <summary>Until when a friend who refused may not be asked again.</summary>
        public Dictionary<int, double> RefusedBy { get; } = [];
    }

    /// <param name="person">None for a robot.</param>
    private sealed class Party(int id, Player? person)
    {
        private double _takenBefore, _since;
        private double? _lostAt;

        public int Id => id;
        public Player? Person => person;
        public bool IsReady { get; private set; }

        /// <summary>How long it has lined up; the time in which it was ready does not count.</summary>
        public double SecondsTaken(double now) => _takenBefore + (IsReady ? 0 : now - _since);

        /// <summary>The connection is lost, and not just for a moment.</summary>
        public bool IsGone(double now)
        {
            _lostAt = person is { Session.Connection.IsOpen: false } ? _lostAt ?? now : null;
            return now >= _lostAt + SecondsToComeBack;
        }

        public void Begin(double now) => _since = now;

        public void SetReady(bool isReady, double now) => (_takenBefore, _since, IsReady) = (SecondsTaken(now), now, isReady);
    }

    private sealed class Duel(int id, Party inviter, Party invited, double now)
    {
        public int Id => id;
        public Party Inviter => inviter;
        public Party Invited => invited;
        public Party[] Parties => [inviter, invited];
        public Party? Robot => Array.Find(Parties, party => party.Person == null);

        /// <summary>The player who asked or, if a robot asked, who was asked.</summary>
        public Player Person => inviter.Person ?? invited.Person!;
        public bool IsAccepted { get; private set; }

        /// <summary>When it was proposed, and then when it was accepted.</summary>
        public double Since { get; private set; } = now;

        /// <summary>Nobody has answered the invitation in time, which does not count as a refusal.</summary>
        public bool IsOverdue(double moment) => !IsAccepted && moment >= Since + AnswerSeconds;

        public Party PartyOf(Player player) => inviter.Person == player ? inviter : invited;

        public void Accept(double moment)
        {
            (IsAccepted, Since) = (true, moment);
            foreach (var party in Parties) party.Begin(moment);
        }
    }
}
