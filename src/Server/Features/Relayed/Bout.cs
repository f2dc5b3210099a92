using System.Numerics;

namespace Lantern.Server;

internal enum BoutResult { Win = 1, Draw, Loss }

internal enum BoutEnd { LanternsOut = 1, TimeUp, GaveUp }

/// <summary>A robot with its army; the number chooses its puppet.</summary>
internal sealed record Rival(int Number, string Name, int Points, List<Fighter> Army)
{
    /// <summary>The tree that calls its commands.</summary>
    public string Tree { get; init; } = "RobotRival";

    public int Power { get; init; }
}

/// <summary>How a fight ended for the player. A side's score is the number of units that it has knocked out.</summary>
internal sealed record BoutVerdict(BoutResult Result, BoutEnd End, int OwnScore, int RivalScore, List<Fighter> OwnArmy);

/// <summary>
/// One fight of two armies, with their leaders standing by. A leader's life is its lanterns: one goes out when the whole army
/// has fallen, which then gets up again. Who has none left has lost; when time is up, the knock-outs decide.
/// </summary>
internal sealed partial class Bout(Realm realm, Player player, Map map, Rival rival, Action<BoutVerdict> settle)
{
    private const int Lanterns = 2;
    private const int ReadySeconds = 3, FightSeconds = 120;

    // The client shows the fall for two seconds before it counts down.
    private const int ReliveSeconds = 3, RiseSeconds = 4;

    // A fallen army cannot be hit, so staying down would keep a lead until time is up.
    private const int CountedOutSeconds = 20;

    private const int FirstRobotModel = 5201, RobotModels = 8;

    // The leaders stand a whole number of tiles from the middle, since a revival names their place by its tile.
    private const float MiddleX = 1600, GroundY = 41, LeaderDistance = 540, FrontDistance = 95, LastDistance = 420, WidestStep = 150;
    private const float UnitSize = 1.1f;

    private readonly Outfitter _outfitter = new(realm, player);
    private readonly double _endsAt = player.Moment + ReadySeconds + FightSeconds;
    private Side _own = null!, _other = null!;

    public bool IsOver { get; private set; }

    /// <summary>None for a player who fights alone, and so gives up alone.</summary>
    public SurrenderVote? Vote { get; init; }

    public int SecondsLeft => Math.Clamp((int)Math.Ceiling(_endsAt - player.Moment), 0, FightSeconds);

    /// <summary>The place that the camera looks at.</summary>
    public Vector3 Middle => map.MiddleOf(map.TileAt(new Vector3(MiddleX, GroundY, 0)));

    private IEnumerable<Troop> Standing => _own.Standing.Concat(_other.Standing);

    public void Populate()
    {
        var fighters = realm.Feature<LineUp>().Fighters(player);
        var drummer = fighters.Single(fighter => fighter.Kind == FighterKind.Player);
        var own = _outfitter.Equip(player.SpawnDouble(At(-LeaderDistance)), drummer, side: 0, UnitSize);
        _outfitter.DescribeDouble(own, drummer);
        own["PLAYER_ARENA_POINT"] = player.Own["PLAYER_ARENA_POINT"];

        var robot = _outfitter.Equip(player.SpawnRobot(UnitKind.Player, At(LeaderDistance)), drummer, side: 1, UnitSize);
        (robot["ROLE_NAME"], robot["PLAYER_ARENA_POINT"], robot["ROLE_AI"]) = (rival.Name, rival.Points, rival.Tree);
        (own["ROLE_FIGHT"], robot["ROLE_FIGHT"]) = (player.Own.Int("ROLE_FIGHT"), rival.Power);
        (robot["ROLE_MODEL"], robot["ROLE_SKILL"], robot["ROLE_FEVER_SKILL"]) = (FirstRobotModel + rival.Number % RobotModels, "", "");

        (_own, _other) = (new Side(own, [.. fighters.Where(fighter => fighter != drummer)]), new Side(robot, rival.Army));
        foreach (var side in new[] { _own, _other })
        {
            side.Leader["ROLE_HP"] = side.Leader["ROLE_MAX_HP"] = Lanterns;
            side.Leader["ROLE_STATION"] = side.Army.Count + 1;
            Raise(side);
        }
    }

    /// <summary>Does all that has become due: buffs tick and end, fallen armies are counted, the robot's gets up, time runs out.</summary>
    public void Advance()
    {
        foreach (var troop in Standing.ToList()) AdvanceBuffs(troop);
        CountFall(_other);
        CountFall(_own);
        if (!IsOver) Vote?.Advance(player.Moment, isBehind: _own.Fallen > _other.Fallen);
        if (!IsOver && (Vote is { IsCarried: true } || player.Moment >= _own.RisesAt + CountedOutSeconds)) GiveUp();
        if (IsOver) return;
        if (player.Moment >= _other.RisesAt) Raise(_other);
        if (player.Moment < _endsAt) return;
        var lead = _other.Fallen - _own.Fallen;
        End(lead > 0 ? BoutResult.Win : lead == 0 ? BoutResult.Draw : BoutResult.Loss, BoutEnd.TimeUp);
    }

    public void Relive()
    {
        Refusal.Unless(player.Moment >= _own.RisesAt, "the army is not waiting to get up");
        Raise(_own);
    }

    public void GiveUp() => End(BoutResult.Loss, BoutEnd.GaveUp);

    private void CountFall(Side side)
    {
        if (IsOver || side.RisesAt != null || side.Standing.Any()) return;
        var lanterns = side.Leader.Int("ROLE_HP") - 1;
        (side.Leader["ROLE_HP"], side.RisesAt) = (lanterns, player.Moment + RiseSeconds);
        if (lanterns == 0)
        {
            End(side == _own ? BoutResult.Loss : BoutResult.Win, BoutEnd.LanternsOut);
        }
        else if (side == _own)
        {
            var tile = map.TileAt(Middle - Vector3.UnitX * LeaderDistance);
            player.Send("SC_PreRelive", ReliveSeconds, 0, (int)tile.X, (int)tile.Y);
        }
    }

    private void End(BoutResult result, BoutEnd end)
    {
        IsOver = true;
        settle(new BoutVerdict(result, end, _other.Fallen, _own.Fallen, _own.Army));
    }

    /// <summary>Puts a side's army on the map, fresh, in place of the fallen one.</summary>
    private void Raise(Side side)
    {
        foreach (var troop in side.Troops) player.Remove(troop.Unit);
        side.Troops.Clear();
        side.RisesAt = null;
        var step = Math.Min(WidestStep, (LastDistance - FrontDistance) / Math.Max(side.Army.Count - 1, 1));
        foreach (var (place, fighter) in side.Army.Index())
        {
            var (kind, distance) = (fighter.Kind == FighterKind.Partner ? UnitKind.Hero : UnitKind.Soldier, FrontDistance + place * step);
            var unit = side == _own ? player.Spawn(kind, At(-distance)) : player.SpawnRobot(kind, At(distance));
            _outfitter.Equip(unit, fighter with { Station = place + 1 }, side.Leader.Int("ROLE_DIR"), UnitSize);
            unit["ROLE_IDENTITY"] = side.Leader.Id;
            side.Troops.Add(new Troop(unit, side, _outfitter.NumbersOf(fighter)));
        }
    }

    private Vector3 At(float fromMiddle) => new(Middle.X + MathF.Round(fromMiddle), GroundY, 0);

    private sealed class Side(Unit leader, List<Fighter> army)
    {
        public Unit Leader { get; } = leader;
        public List<Fighter> Army { get; } = army;
        public List<Troop> Troops { get; } = [];
        public IEnumerable<Troop> Standing => Troops.Where(troop => troop.Life > 0);

        /// <summary>How many of its units were knocked out so far.</summary>
        public int Fallen { get; set; }

        /// <summary>From when the fallen army may get up; none while it stands.</summary>
        public double? RisesAt { get; set; }
    }

    private sealed class Troop(Unit unit, Side side, TableRow numbers)
    {
        public Unit Unit { get; } = unit;
        public Side Side { get; } = side;
        public TableRow Numbers { get; } = numbers;
        public List<Buff> Buffs { get; } = [];
        public (Stance Kind, double Until) Stance { get; set; }
        public int Life => Unit.Int("ROLE_HP");

        public double Bonus(Effect effect) => Buffs.Where(buff => buff.Effect == effect).Sum(buff => buff.Size);

        /// <summary>One of the unit's own rates with what its buffs add.</summary>
        public double Rate(string property, Effect effect) => Convert.ToDouble(Unit[property]) + Bonus(effect);
    }
}
