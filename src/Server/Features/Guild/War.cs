namespace Lantern.Server;

/// <summary>One side of a war: a guild's team, by its seats.</summary>
internal sealed record WarSide(int GuildId, string Name, int Flag, IReadOnlyList<Champion> Team)
{
    public IEnumerable<Player> People => Team.Select(champion => champion.Person).OfType<Player>();

    public Champion At(int seat) => Team.First(champion => champion.Colours!.Seat == seat);
}

/// <summary>
/// A war under way. Its teams meet on one stage in turns, seat against seat, while the others look on. The knock-outs of all turns decide.
/// </summary>
internal sealed class War
{
    private const int TurnSeconds = 40, RobotsTurnSeconds = 20;
    private const double PauseSeconds = 2;

    private static readonly BoutKind Turn = new(HasTowers: true, HasWeather: true, TurnSeconds);

    private readonly Realm _realm;
    private readonly Map _map;
    private readonly WarSide[] _sides;
    private readonly SurrenderVote[] _votes;
    private readonly Queue<int> _seats;
    private readonly HashSet<Player> _gone = [];
    private readonly Action<War, int> _settle;
    private readonly int[] _knockOuts = new int[2];
    private readonly double _beganAt;
    private Bout _bout = null!;
    private double? _pauseEndsAt;

    /// <param name="settle">Called once with the result: above 0 if the first side has won, below 0 if the other has.</param>
    public War(Realm realm, Map map, WarSide own, WarSide other, Action<War, int> settle)
    {
        (_realm, _map, _sides, _settle, _beganAt) = (realm, map, [own, other], settle, realm.Moment);
        _votes = [.. _sides.Select(side =>
            new SurrenderVote([.. side.Team.Select(one => new Voter(one.Id, one.Colours!.Seat, one.Person))]))];

        // People come first, so that nobody waits to drum behind robots.
        _seats = new(Enumerable.Range(1, WarTeam.CaptainsSeat).OrderBy(seat => _sides.All(side => side.At(seat).Person == null)));
        Begin(_seats.Dequeue());
    }

    public IReadOnlyList<WarSide> Sides => _sides;
    public bool IsOver { get; private set; }
    public BoutEnd HowItEnded { get; private set; }

    /// <summary>The players are being moved to the next turn, which does not count as leaving the war.</summary>
    public bool IsBetweenTurns { get; private set; }

    /// <summary>Those who are still there, with the number of their side.</summary>
    public IEnumerable<(Player Person, int Side)> People =>
        _sides.SelectMany((side, index) => side.People.Select(person => (person, index))).Where(one => !_gone.Contains(one.person));

    private double Clock => _realm.Moment - _beganAt;

    public void Advance()
    {
        if (IsOver) return;
        foreach (var (person, _) in People.Where(one => _realm.Lobby.Find(one.Person.Id) != one.Person).ToList()) Leave(person);
        if (IsOver) return;
        _bout.Advance();

        // After the last turn there is nothing left to give up.
        var isPlayed = _bout.IsOver && _seats.Count == 0;
        for (var side = 0; side < 2 && !IsOver && !isPlayed; side++)
        {
            // A team without people votes only once the turn is over.
            if (_bout.IsOver || _sides[side].People.Any()) _votes[side].Advance(Clock, lead: Fallen(side) - Fallen(1 - side));
            if (_votes[side].IsCarried) End(side == 0 ? -1 : 1, BoutEnd.GaveUp);
        }
        if (IsOver || !_bout.IsOver) return;
        if (_pauseEndsAt == null) TellScore();
        _pauseEndsAt ??= Clock + PauseSeconds;
        if (Clock < _pauseEndsAt) return;
        if (_seats.TryDequeue(out var seat))
        {
            (_knockOuts[0], _knockOuts[1]) = (Fallen(0), Fallen(1));
            Begin(seat);
        }
        else
        {
            End(Math.Sign(Fallen(1) - Fallen(0)), BoutEnd.TimeUp);
        }
    }

    public void Vote(Player player, bool yes)
    {
        if (!IsOver) _votes[People.First(one => one.Person == player).Side].Vote(player, yes, Clock);
    }

    /// <summary>A player has left for good. A turn that is still to come is played without them.</summary>
    public void Leave(Player player)
    {
        if (IsOver || !_gone.Add(player)) return;
        if (!People.Any()) End(-1, BoutEnd.GaveUp);
    }

    /// <summary>How many of a side's units were knocked out so far. A player who has given up a turn has lost the whole army.</summary>
    private int Fallen(int side) =>
        _knockOuts[side] + _bout.Sides[side].Fallen + (_bout.Sides[side].HasGivenUp ? _bout.Sides[side].Troops.Count : 0);

    /// <summary>At the end of a turn: the knock-outs made by the player's own side, and by the other.</summary>
    private void TellScore()
    {
        foreach (var (person, side) in People) person.Send("SC_GuildWar_ScoreChange", 0, Fallen(1 - side), Fallen(side));
    }

    private void Begin(int seat)
    {
        (_pauseEndsAt, IsBetweenTurns) = (null, true);
        var (own, other) = (Present(_sides[0].At(seat)), Present(_sides[1].At(seat)));
        var kind = own.Person == null && other.Person == null ? Turn with { Seconds = RobotsTurnSeconds } : Turn;
        _bout = new Bout(_realm, _map, own, other, kind, [.. People.Select(one => new Seat(one.Person, one.Side == 0))], (_, _) => { });
        foreach (var (index, side) in _sides.Index())
            foreach (var companion in side.Team.Where(one => one.Colours!.Seat != seat)) _bout.Accompany(companion, isOwn: index == 0);
        Bouts.Open(_bout);
        IsBetweenTurns = false;

        Champion Present(Champion champion) =>
            champion.Person != null && _gone.Contains(champion.Person) ? champion with { Person = null } : champion;
    }

    private void End(int lead, BoutEnd end)
    {
        (IsOver, HowItEnded) = (true, end);
        _bout.Stop();
        _settle(this, lead);
    }
}
