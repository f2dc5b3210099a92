using System.Numerics;

namespace Lantern.Server;

// Every player has a map of their own: nobody else's units stand on it.
public sealed partial class Player
{
    // A player unit with this bit in its id is the robot that fights in the player's place.
    internal const long RobotBit = 1L << 31;

    // The client numbers the units that it makes itself from 1.
    private const int FirstUnitNumber = 1000;

    private readonly List<Unit> _units = [];
    private readonly List<long> _departed = [];
    private int _nextUnitNumber = FirstUnitNumber;
    private uint _visit;

    public Unit Own { get; }

    public Map Map { get; private set; }

    /// <summary>Where the player stands in a city, so that others need not read the saved state.</summary>
    internal Vector3 Place { get; set; }

    /// <summary>All units of the map but the player's own.</summary>
    public IReadOnlyList<Unit> Units => _units;

    /// <summary>Puts a new unit on the map. Give it "ROLE_MODEL" before the next message.</summary>
    public Unit Spawn(UnitKind kind, Vector3 point) => Spawn(((long)kind << 48) | (uint)_nextUnitNumber++, kind, point);

    /// <summary>Puts the player's double on the map, which fights in the player's place.</summary>
    public Unit SpawnDouble(Vector3 point) => Spawn((uint)Id | RobotBit, UnitKind.Player, point);

    /// <summary>Puts a unit on the map that others see too, under an id that all of them know.</summary>
    /// <param name="isRobot">The client acts for it, as for the player's double.</param>
    internal Unit Spawn(long id, UnitKind kind, Vector3 point, bool isRobot) => Spawn(isRobot ? id | RobotBit : id, kind, point);

    public void Remove(Unit unit)
    {
        if (_units.Remove(unit) && unit.Announced) _departed.Add(unit.Id);
    }

    /// <summary>
    /// Changes the map in the order that the client needs: old units leave, the player's own moves, new ones come, loading ends.
    /// </summary>
    /// <param name="populate">Spawns units of the new map, besides those that features spawn when they hear of it.</param>
    public void MoveTo(int map, Vector3 point, Action? populate = null)
    {
        _realm.Tell(feature => feature.OnLeaveMap(this));
        _visit = map == Map.Id && !Map.IsCity ? _visit + 1 : 0;
        foreach (var unit in _units.ToArray()) Remove(unit);
        Map = _realm.Maps[map];
        Own.Stand(point);
        SendChanges();
        populate?.Invoke();
        FinishLoading();
    }

    /// <summary>The value of "UNIT_SCENE". A fight that follows another on the same stage has a number of its own.</summary>
    internal long SceneId => Map.SceneId | _visit;

    /// <summary>Goes to a city map: to the place where the player last stood there, else to its square.</summary>
    /// <param name="map">Null for the city in which the player was last.</param>
    public void MoveToCity(int? map = null)
    {
        Profile.City = map ?? Profile.City;
        MoveTo(Profile.City, FindRoom(_realm.Maps[Profile.City]));
    }

    /// <summary>Where the player stood last; if somebody stands there now, the next free place beside them that nothing hides.</summary>
    private Vector3 FindRoom(Map map)
    {
        const int Step = 150, Ahead = 110, Places = 7;
        var kept = Profile.PlaceOn(map);
        var last = map.IsFree(kept) ? kept : map.Start;
        var others = _realm.Lobby.Players.Where(other => other != this && other.Map == map).Select(other => other.Place).ToList();
        var around = from place in Enumerable.Range(0, Places)
                     from ahead in new[] { 0, Ahead }
                     select last + new Vector3(place % 2 == 0 ? Step * place / 2 : -Step * (place + 1) / 2, ahead, 0);
        var point = around.Where(point => point == last || (map.IsFree(point) && map.IsInView(point)))
            .Where(point => !others.Exists(other => Vector3.Distance(other, point) < Step - 1)).FirstOrDefault(last);
        if (point != kept) Profile.Places[map.Id] = new CityPlace(point.X, point.Y);
        return Place = point;
    }

    /// <summary>Lets the features fill the map, then ends the client's loading page.</summary>
    internal void FinishLoading()
    {
        _realm.Tell(feature => feature.OnEnterMap(this));
        Send("SC_EntityLoadFinish", 0, Map.Id);
    }

    /// <summary>Sends the player's own unit, which makes the client open the city.</summary>
    internal void Arrive(bool afterBreak)
    {
        if (!Profile.HasEntered)
        {
            Profile.HasEntered = true;
            _realm.Tell(feature => feature.OnNewRole(this));
        }
        IsBack = afterBreak;
        Map = _realm.Maps[Profile.City];
        Own.Stand(FindRoom(Map));
        SendUnits(reentry: afterBreak);
    }

    private Unit Spawn(long id, UnitKind kind, Vector3 point)
    {
        var unit = new Unit(_realm.Tables, this, id, kind).Stand(point);
        _units.Add(unit);
        return unit;
    }

    /// <summary>Sends the changes of this unit only; all others are sent later.</summary>
    internal void SendOnly(Unit unit)
    {
        var frame = new PropertyFrame((uint)_realm.Now);
        unit.WriteChanges(frame);
        if (frame.Blocks > 0) Session.Send(frame);
    }

    private void SendUnits(bool reentry)
    {
        _realm.Tell(feature => feature.Describe(this, Own));
        var frame = new PropertyFrame((uint)_realm.Now);
        _departed.ForEach(frame.Leave);
        _departed.Clear();
        Own.WriteChanges(frame);
        foreach (var unit in _units) unit.WriteChanges(frame);
        if (reentry) frame.PadForReentry();
        if (frame.Blocks > 0) Session.Send(frame);
    }
}
