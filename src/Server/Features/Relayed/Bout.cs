namespace Lantern.Server;

internal enum BoutResult { Win = 1, Draw, Loss }

internal enum BoutEnd { LanternsOut = 1, TimeUp, GaveUp, CountedOut }

/// <summary>How a fight ended for one of its sides. A side's score is the number of units that it has knocked out.</summary>
internal sealed record BoutVerdict(BoutResult Result, BoutEnd End, int OwnScore, int RivalScore, List<Fighter> OwnArmy);

/// <summary>
/// One fight of two armies, with their leaders standing by. A leader's life is its lanterns: one goes out when the whole army has fallen,
/// which then gets up again, and one when the tower falls. A side without lanterns has lost; when time is up, the knock-outs decide.
/// </summary>
internal sealed partial class Bout
{
    private const int LanternsAtFirst = 2;
    private const int ReadySeconds = 3;

    // The client shows the fall for two seconds before it counts down.
    private const int ReliveSeconds = 3, RiseSeconds = 4;

    // An army that is called back so many seconds too early gets up at once: the client's clock differs from the server's by a frame. If a
    // player alone has lost the connection for a moment, the fight's clock has stood still meanwhile, while the client has counted on.
    // After a longer break the call may come earlier still. Then the army gets up when it may, since the client calls only once.
    private const double FrameSeconds = 0.1, ShortBreakSeconds = 3;

    // A fallen army cannot be hit, so staying down would keep a lead until time is up.
    private const int CountedOutSeconds = 20;

    // The seconds that the client counts down, from the moment in which its button opens.
    private const int ShownCount = CountedOutSeconds - 1;

    // How many seconds the fight waits for a person whose connection is lost.
    private const int AbsenceSeconds = 15;

    // A line that fails without a word stays open for a while. The client, too, gives it up after so many seconds of silence.
    private const int SilenceSeconds = 10;

    // The others are told of a lost line only when it does not come back at once.
    private const int NoticeSeconds = 2, LineIsDownTip = 10030;

    private readonly Realm _realm;
    private readonly Map _map;
    private readonly BoutKind _kind;
    private readonly Action<Side, BoutVerdict> _settle;
    private readonly IReadOnlyList<Seat> _audience;
    private readonly List<Screen> _screens = [];
    private readonly Side _own, _other;
    private readonly double _beganAt;
    private double _seenAt;

    /// <param name="audience">All people who see the fight, including those who fight. A person's client also acts for robots.</param>
    /// <param name="settle">Called once with the verdict for each side that a person leads.</param>
    public Bout(Realm realm, Map map, Champion own, Champion other, BoutKind kind, IReadOnlyList<Seat> audience,
        Action<Side, BoutVerdict> settle)
    {
        (_realm, _map, _kind, _audience, _settle, Chance) = (realm, map, kind, audience, settle, realm.Chance);
        Audience = [.. audience.Select(seat => seat.Person)];
        var speaker = own.Person ?? other.Person ?? audience[0].Person;
        (_own, _other) = (new Side(own, speaker), new Side(other, other.Person ?? speaker));
        _beganAt = Moment;
        foreach (var side in Sides) Form(side);
    }

    public Rulebook Rules => _realm.Feature<Bouts>().Rules;
    public Random Chance { get; set; }
    public bool IsOver { get; private set; }

    /// <summary>Seconds since the fight was called.</summary>
    public double Clock => Moment - _beganAt;

    public int SecondsLeft => Math.Clamp((int)Math.Ceiling(ReadySeconds + _kind.Seconds - Clock), 0, _kind.Seconds);

    public IReadOnlyList<Player> Audience { get; }

    public IReadOnlyList<Side> Sides => [_own, _other];

    // For a player alone, the clock stands still while the connection is broken. A fight with others goes by the server's clock.
    private double Moment => _audience is [var only] ? only.Person.Moment : _realm.Moment;

    /// <summary>The side that the player sees on the left.</summary>
    public Side SideOf(Player player) => _audience.First(seat => seat.Person == player).IsOwn ? _own : _other;

    public bool IsLedBy(Player player) => SideOf(player).Champion.Person == player;

    private Side Against(Side side) => side == _own ? _other : _own;

    private Screen ScreenOf(Player player) => _screens.First(screen => screen.Player == player);

    /// <summary>Does all that has become due: buffs tick and end, fallen armies are counted, a robot's gets up, time runs out.</summary>
    public void Advance()
    {
        foreach (var side in Sides.Where(IsLeft).ToList()) GiveUp(side);
        if (IsOver) return;

        // While all lines are down, nobody can call an army back.
        foreach (var side in Sides.Where(side => side.Champion.Person != null && !side.IsCalled))
            side.RisesAt += Math.Max(0, Clock - _seenAt - LongestLook);
        foreach (var unit in Sides.SelectMany(side => side.Standing).ToList()) unit.Advance();
        CountFall(_other);
        CountFall(_own);
        foreach (var side in Sides)
            if (!IsOver && !side.IsCalled && Clock >= side.RisesAt + CountedOutSeconds) GiveUp(side, BoutEnd.CountedOut);
        if (IsOver) return;
        ClearTheSky();
        foreach (var side in Sides.Where(side => side.Champion.Person == null)) SeeThatItFights(side);
        _seenAt = Clock;
        if (IsOver) return;
        foreach (var side in Sides)
            if ((side.Champion.Person == null || side.IsCalled) && Clock >= side.RisesAt) Raise(side);
        if (Clock >= ReadySeconds + _kind.Seconds) End(Math.Sign(_other.Fallen - _own.Fallen), BoutEnd.TimeUp);
    }

    public void Relive(Player player)
    {
        var (side, early) = (SideOf(player), _audience.Count == 1 ? ShortBreakSeconds : FrameSeconds);
        Refusal.Unless(IsLedBy(player) && side.RisesAt != null, "the army is not waiting to get up");

        // The player may have changed the line-up meanwhile.
        if (Champion.Of(player).Army is [_, ..] army) side.Champion = side.Champion with { Army = army };
        if (Clock >= side.RisesAt - early) Raise(side);
        else side.IsCalled = true;
    }

    public void GiveUp(Player player)
    {
        if (IsLedBy(player)) GiveUp(SideOf(player));
    }

    public void OnFall(Combatant fallen)
    {
        if (fallen == fallen.Side.Tower) PutOut(fallen.Side);
        else fallen.Side.Fallen++;
    }

    /// <summary>The person who leads the side is gone, and others are waiting. A player alone is waited for.</summary>
    private bool IsLeft(Side side)
    {
        if (_audience.Count == 1 || side.Champion.Person is not { } person) return false;
        if (IsHeard(person)) (side.AwaySince, side.IsMissed) = (null, false);
        else side.AwaySince ??= Clock;
        if (!side.IsMissed && Clock >= side.AwaySince + NoticeSeconds)
        {
            side.IsMissed = true;
            foreach (var other in Audience.Where(IsHeard)) other.Send(Companion.Tip, LineIsDownTip);
        }
        return _realm.Lobby.Find(person.Id) != person || Clock >= side.AwaySince + AbsenceSeconds;
    }

    private static bool IsHeard(Player person) =>
        person.Session.Connection is { IsOpen: true, Silence.TotalSeconds: < SilenceSeconds };

    /// <summary>Ends without a verdict.</summary>
    public void Stop() => IsOver = true;

    private void GiveUp(Side side, BoutEnd end = BoutEnd.GaveUp)
    {
        side.HasGivenUp = !IsOver;
        End(side == _own ? -1 : 1, end);
    }

    private void CountFall(Side side)
    {
        if (IsOver || side.RisesAt != null || side.Standing.Any()) return;
        side.RisesAt = Clock + RiseSeconds;
        PutOut(side);
        if (IsOver || side.Champion.Person is not { } person) return;
        var tile = ScreenOf(person).TileAt(side, _kind.LeaderDistance);
        if (side.Champion.Colours != null) person.Send("SC_GuildWar_PreRelive", RiseSeconds, (int)tile.X, (int)tile.Y, ShownCount);
        else person.Send("SC_PreRelive", ReliveSeconds, 0, (int)tile.X, (int)tile.Y, ShownCount);
    }

    /// <summary>One of the leader's lanterns goes out.</summary>
    private void PutOut(Side side)
    {
        if (IsOver) return;
        side.Leader.Figure["ROLE_HP"] = --side.Lanterns;
        if (side.Lanterns == 0) End(side == _own ? -1 : 1, BoutEnd.LanternsOut);
    }

    /// <param name="lead">Above 0 when the own side has won, below when the other has.</param>
    private void End(int lead, BoutEnd end)
    {
        if (IsOver) return;
        IsOver = true;
        Tell(_own, lead);
        Tell(_other, -lead);

        void Tell(Side side, int won)
        {
            var result = won > 0 ? BoutResult.Win : won == 0 ? BoutResult.Draw : BoutResult.Loss;
            if (side.Champion.Person != null)
                _settle(side, new BoutVerdict(result, end, Against(side).Fallen, side.Fallen, side.Champion.Army));
        }
    }
}
