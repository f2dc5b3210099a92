namespace Lantern.Game.World;

// Walking by hand on the main map: in the steered direction, round small obstacles and up to large ones.
public partial class Entity
{
    /// <summary>The most milliseconds that a unit walks in one frame, so that a slow frame can't carry it over a wall.</summary>
    private const long LongestHandStep = 100;

    /// <summary>How far beyond an obstacle free ground is looked for, and how many tiles the way round it may have.</summary>
    private const int DetourReach = 180, LongestDetour = 7;

    private List<Vector2> _detour = [];
    private Vector3 _detourWay;

    /// <summary>Whether the player steers the unit.</summary>
    public bool handerMove;

    /// <summary>Gives the steered direction, in scene units.</summary>
    public Func<Vector3>? func;

    public void setDirHandler(Func<Vector3>? provider) => (func, _detour) = (provider, []);

    public Vector3 getHandleDir() => func?.Invoke() ?? Vector3.Zero;

    public void onHandleMove()
    {
        if (!handerMove || CurrentScene is not { } scene) return;
        var milliseconds = (float)Math.Min((Now.Steady - beginTime).TotalMilliseconds, LongestHandStep);
        beginTime = Now.Steady;
        var direction = getHandleDir();
        if (direction == Vector3.Zero || milliseconds <= 0) return;

        if (_speed <= 0) _speed = getPropertySpeed();
        var step = Offset(direction, milliseconds * UnitsPerMillisecond);
        setMoveAnimationByDir(direction);
        if (Vector3.Dot(Offset(direction, 1), _detourWay) < 0.8f) _detour.Clear();
        if (_detour is [var next, ..])
        {
            var way = Flat(CentreOf(next) - Point);
            if (way.Length() <= step.Length()) _detour.RemoveAt(0);
            setPoint3D(Point + Offset(way, MathF.Min(way.Length(), step.Length())), true);
        }
        else if (getMoveNextTile(step, CurrentTile).All(probe => IsMoveTileStatue(scene, step, probe)))
        {
            setPoint3D(Point + step, true);
        }
        else if (scene.IsBlocked(TileOf(Point + step)))
        {
            PlanDetour(scene, Offset(direction, 1));
        }
    }

    // A lamp post should not stop the player: where free ground lies close behind it, the walk bends round.
    private void PlanDetour(Scene scene, Vector3 way)
    {
        var beyond = Enumerable.Range(1, DetourReach / scene._tileHeight).Select(stride => TileOf(Point + way * stride * scene._tileHeight))
            .FirstOrDefault(tile => tile != CurrentTile && !scene.IsBlocked(tile));
        if (beyond == Vector2.Zero) return;
        if (PathBetween(CurrentTile, beyond) is { Count: <= LongestDetour } path) (_detour, _detourWay) = (path, way);
    }

    /// <summary>The offsets at which a walk leaves a tile. A level walk leaves through a corner, so it has two.</summary>
    public List<Vector3> getMoveNextTile(Vector3 dir, Vector2 tile)
    {
        if (CurrentScene == null) return [];
        var side = Math.Sign(dir.X);
        List<Vector3> strides = dir.Y == 0
            ? [new(2 * side, 1, 0), new(2 * side, -1, 0)]
            : [new(side * Math.Abs(dir.X / dir.Y), Math.Sign(dir.Y), 0)];
        var rounds = 1;
        while (strides.Any(stride => TileOf(Point + stride * rounds) == tile)) rounds++;
        return strides.ConvertAll(stride => stride * rounds);
    }

    /// <summary>Whether a step may be taken. A unit that stands on a blocked tile looks as far as the probe, so it can walk out.</summary>
    public virtual bool IsMoveTileStatue(Scene scene, Vector3 step, Vector3 probe)
    {
        var ahead = scene.IsBlocked(CurrentTile) ? probe : step;
        return !scene.IsBlocked(TileOf(Point + ahead));
    }

    public void setMoveAnimationByDir(Vector3 dir) =>
        PlayFacing(dir, dir.Y > 0 ? RoleMotionType.Frun : RoleMotionType.Brun, RoleMotionType.move);

    public void setIdleAnimationByDir(Vector3 dir) =>
        PlayFacing(dir, dir.Y > 0 ? RoleMotionType.Fidle : RoleMotionType.Bidle, RoleMotionType.idle);

    // A puppet that is drawn only from the side has no motions for front and back.
    private void PlayFacing(Vector3 dir, RoleMotionType motion, RoleMotionType fromTheSide)
    {
        if (mRole is not { } role) return;
        role.playMotion(role.animator?.Has(motion.ToString()) == false ? fromTheSide : motion, 1, true);
        if (dir.X != 0) _roleBaseAI?.scale = Math.Sign(dir.X);
    }
}
