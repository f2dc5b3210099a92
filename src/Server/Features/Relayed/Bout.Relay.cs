using System.Globalization;

namespace Lantern.Server;

// What a person's units do is sent to everybody who sees them, the person too, since a client acts only when it is told. Places are
// mirrored, since everybody sees the own side on the left.
internal sealed partial class Bout
{
    /// <summary>Both sides are led by people. Each client then acts for its own army only, and waits for the server's word.</summary>
    public bool IsBetweenPeople => Sides.All(side => side.Champion.Person != null);

    /// <param name="more">What an action adds: the skill, the command, and its target.</param>
    public void Relay(Player player, long unitId, int state, IReadOnlyList<long> more)
    {
        if (Find(unitId) is not { } unit || unit.Side.Speaker != player) return;
        var target = more.Count > 2 ? Find(more[2]) : null;
        foreach (var screen in ListenersTo(player))
        {
            List<object> values = [unit.Figure.On(screen).Id, state, .. more.Take(2).Select(value => (object)(int)value)];
            if (more.Count > 2) values.Add(target?.Figure.On(screen).Id ?? 0L);
            screen.Player.Send("SC_ROLE_NORMAL_ACT", [.. values]);
        }
    }

    /// <summary>A unit sets out for a place. The others are told its state first, since a unit at rest follows no path.</summary>
    public void Walk(Player player, long unitId, double speed, int state, float x)
    {
        if (Moving(player, unitId) is not var (unit, seen)) return;
        foreach (var screen in _screens.Where(screen => screen != seen))
            screen.Player.Send("SC_ROLE_NORMAL_ACT", unit.Figure.On(screen).Id, state);
        unit.Figure.Walk(seen.FromMiddle(unit.Side, x), (short)Math.Clamp(speed, 1, short.MaxValue));
    }

    /// <summary>A unit has come to rest, or does something in its place. With 0 for its place it has not moved.</summary>
    public void Rest(Player player, long unitId, int state, float x)
    {
        if (Moving(player, unitId) is not var (unit, seen)) return;
        if (x != 0) unit.Figure.Stand(seen.FromMiddle(unit.Side, x), except: seen);
        unit.Figure.Tell("ROLE_STATE", state, except: seen);
    }

    /// <summary>A unit has a new place in its army: "x,y,z".</summary>
    public void ChangePlace(Player player, long unitId, string place, bool isLast)
    {
        if (Moving(player, unitId) is not var (unit, seen)) return;
        if (!float.TryParse(place.Split(',')[0], CultureInfo.InvariantCulture, out var x) || !float.IsFinite(x)) return;
        foreach (var screen in ListenersTo(player))
        {
            var point = screen.At(unit.Side, seen.FromMiddle(unit.Side, x));
            screen.Player.Send("SC_EntityChangeInitPos", unit.Figure.On(screen).Id,
                string.Create(CultureInfo.InvariantCulture, $"{point.X},{point.Y},{point.Z}"), isLast ? 1 : 0);
        }
        if (!IsBetweenPeople) unit.Figure.Stand(seen.FromMiddle(unit.Side, x), except: seen);
    }

    /// <summary>A unit grows with the fever, or shrinks back.</summary>
    public void Grow(Player player, long unitId, double factor)
    {
        if (Moving(player, unitId) is var (unit, _)) unit.Figure.Tell("ROLE_MODELSIZE", (float)Math.Clamp(factor, 0.5, 2));
    }

    /// <summary>The screens that have to be told. A player who fights a robot has seen the action already.</summary>
    private IEnumerable<Screen> ListenersTo(Player player) => _screens.Where(screen => IsBetweenPeople || screen.Player != player);

    // The player's own unit stays where it is; its double on the stage moves.
    private (Combatant Unit, Screen Seen)? Moving(Player player, long unitId) =>
        unitId != player.Own.Id && Find(unitId) is { } unit && unit.Side.Speaker == player ? (unit, ScreenOf(player)) : null;
}
