namespace Lantern.Game.World;

// Where the unit stands, and the reports that tell the server where it goes.
public partial class Entity
{
    /// <summary>The height at which weather units float.</summary>
    protected const float WeatherHeight = 442;

    public Vector3 m_posPoint3D;

    /// <summary>The facing, as a direction code of <see cref="Scene.pathToDir"/>.</summary>
    public int _dir = 3;

    /// <summary>Whether each change of position is announced to the screen; in a level, those of the player's figure there.</summary>
    public bool isNotityMoveInfo;

    /// <summary>The server's latest order to walk or to stop.</summary>
    public CPath? ServerPath => getProperty(PropIDType.UNIT_POS) as CPath;

    protected static Scene? CurrentScene => SceneManager.curScene;
    protected Vector3 Point => getPoint3D(true);
    protected Vector2 CurrentTile => TileOf(Point);

    public int getDir() => _dir;
    public void setDir(int dir) => _dir = dir;

    public Vector3 getPoint3D(bool isLocalPos = true) => isLocalPos && mRole is { } role ? role.Node.Position : m_posPoint3D;

    /// <summary>The point with its depth, which follows y so that units overlap in the right order.</summary>
    public virtual Vector3 getPoint3DByZ(Vector3 point) => point with { Z = point.Y / 1000 };

    public virtual void setPoint3D(Vector3 point, bool needTrigger = false)
    {
        var placed = getPoint3DByZ(point);
        updatePos(placed);
        if (_roleBaseAI.Alive())
        {
            if (isNotityMoveInfo || (RoleManager.Instance.entity is { isNotityMoveInfo: true } && mRole == RoleProbe.Instance.ccLeader))
                TellPlace(placed);
            _roleBaseAI.EntityMove(placed);
        }
        else
        {
            mRole?.setPoint(placed);
        }
        m_posPoint3D = placed;
    }

    /// <summary>Announces to the screen where the unit stands.</summary>
    public void TellPlace(Vector3 place) =>
        DispatchMethod.dispatchEvent(WorldEvents.UI_PLAYER_MOVETO, new List<object> { (int)place.X, (int)place.Y, getTowards() });

    /// <summary>The x and y of the current point, in scene units.</summary>
    public Vector2 getCurrTile() => new(Point.X, Point.Y);

    /// <summary>The tile on which the server has the unit.</summary>
    public Vector2 getTile() => ServerPath?.getPosByIdx(-1) ?? Vector2.Zero;

    /// <summary>Takes the server's tile as the position and gives it as "x,y,z".</summary>
    public virtual string getPos(bool needY = false)
    {
        if (getTile() == Vector2.Zero) return "0,0,0";
        var place = CentreOf(getTile());
        updatePos(place);
        m_posPoint3D = place;
        return PositionText();
    }

    public Vector3 getWeahtherPos() => getTile() == Vector2.Zero ? Vector3.Zero : CentreOf(getTile()) with { Y = WeatherHeight };

    /// <summary>Tells the map to which tile the unit goes.</summary>
    public void updatePos(Vector3 point) => CurrentScene?.entityUpdate(this, CurrentTile, TileOf(point));

    /// <summary>The direction code of a step; the present facing when there is no step.</summary>
    public int pathToDir(Vector2 from, Vector2 to) => from == to ? _dir : Scene.pathToDir(from, to);

    public List<byte> pathsToDirs(List<Vector2> paths) =>
        [.. paths.Select((tile, step) => (byte)pathToDir(step == 0 ? CurrentTile : paths[step - 1], tile))];

    /// <summary>Tells the server the path that the unit sets out on or, with an empty one, where it stands.</summary>
    public void notifyMoveTo(List<Vector2> path)
    {
        if (CurrentScene is not { } scene) return;
        var tile = CurrentTile;
        if (path.Count == 0)
        {
            var ownId = scene.myRoleEntity?.m_unitID ?? m_unitID;
            Report(WorldEvents.CS_SetMonsterPos,
                [ownId, ownId, (int)tile.X, (int)tile.Y, (double)Point.X, (double)Point.Y, (double)Point.Z]);
            return;
        }

        var directions = pathsToDirs(path);
        if (_isStartClient) path.RemoveAt(0);
        var sides = RoleProbe.Instance;
        Report(WorldEvents.CS_MoveSys_MoveTo,
        [
            m_unitID, scene.getID(), (int)tile.X, (int)tile.Y, directions, _speed, (int)(mRole?.mRoleState ?? RoleState.Idle),
            (double)_targetPoint.X, (double)_targetPoint.Y, (double)_targetPoint.Z,
            sides.getTeamDistance(sides.team1FirstRole) / 60.0, sides.getTeamDistance(sides.team2FirstRole) / 60.0,
        ]);
    }

    protected string PositionText() => $"{m_posPoint3D.X},{m_posPoint3D.Y},{m_posPoint3D.Z}";

    protected static Vector2 TileOf(Vector3 point) => CurrentScene?.scenePoint3DToTile(point) ?? Vector2.Zero;

    protected static Vector3 CentreOf(Vector2 tile) => CurrentScene?.tileToscenePoint3D(tile) ?? Vector3.Zero;

    // Move reports are the only requests of value type 1, whose lists travel as bytes.
    private static void Report(string name, List<object> body) => DispatchMethod.dispatchEvent(name, new MyEventParam(body, "1"), true);
}
