namespace Lantern.Game.World;

// Walking from tile to tile, timed by the steady clock.
public partial class Entity
{
    /// <summary>How much longer a step across the width of a tile takes than a step to a side neighbour.</summary>
    private const float TileWidthSteps = 1.788f;

    /// <summary>An order that waits for the end of the present step.</summary>
    public record MoveOrder(Vector3 Target, bool IsNotifyServer, int Around, bool IsStartClient, int MoveSkillID, bool Flush);

    /// <summary>The tiles still to walk.</summary>
    public List<Vector2> tempPath = [];
    public Vector2 _tempStartTile;
    public bool _stepMoveFinished = true;
    public Vector3 _tempTargetPoint, _targetPoint;

    /// <summary>Whether the walk clock runs.</summary>
    public bool _positionTimer;

    /// <summary>Milliseconds per straight step; -1 after a stop.</summary>
    public float _speed = 150;
    public long _stepX = 60, _stepY = 30;
    public DateTime _hitTime, beginTime;

    /// <summary>The milliseconds of the walk that have become movement.</summary>
    public double _movingTimeTickCount;
    public int moveDir;
    public bool _isNotifyServer = true;

    /// <summary>How many tiles short of the target the walk ends.</summary>
    public int _around = -1;
    public readonly List<MoveOrder> _moveCmd = [];
    public bool _isStartClient;
    public readonly List<Func<Entity, bool, bool>> _doArriveFuncs = [];

    /// <summary>The milliseconds needed to reach the centre of the first tile.</summary>
    public float miniSpan;

    public bool isStartServerMove { get; set; }
    public bool positionTimer => _positionTimer;
    public bool isStartClient => _isStartClient;
    public float maxSpeed => _speed * TileWidthSteps;

    /// <summary>In a level, walks follow the fight's time: they stand in a pause, and are faster in a faster fight.</summary>
    private static DateTime WalkClock => GameData.CurrentScene == FightType.PVE ? Now.SteadyGame : Now.Steady;

    private bool IsOnOwnSide => mRole?.IsOwnSide == true;
    private float UnitsPerMillisecond => (CurrentScene?._tileWidth ?? 0) / Math.Abs(maxSpeed);

    public float getSpeed() => _speed;
    public void setSpeed(int v) => _speed = v;
    public int getAround() => _around;
    public void setAround(int around) => _around = around;
    public Vector3 getTargetPoint() => _targetPoint;

    public void setTargetPoint(Vector3 v)
    {
        if (v != Vector3.Zero) _targetPoint = v;
    }

    /// <summary>Orders a walk. It starts at once or, in the middle of a step, when that step is done.</summary>
    public bool moveTo(Vector3 targetPoint, bool isNotifyServer = true, int around = -1, bool isStartClient = true,
        int moveSkillID = -1, bool flush = false, bool isArriveTrigger = false)
    {
        if (!flush && (Now.Steady - _hitTime).Ticks < _speed)
        {
            _hitTime = Now.Steady;
            return false;
        }
        if (!_stepMoveFinished)
        {
            _moveCmd.Add(new MoveOrder(targetPoint, isNotifyServer, around, isStartClient, moveSkillID, flush));
            return true;
        }
        _hitTime = Now.Steady;
        return _moveTo(targetPoint, isNotifyServer, around, isStartClient, moveSkillID, false, isArriveTrigger);
    }

    /// <summary>Starts a walk at once.</summary>
    public bool _moveTo(Vector3 targetPoint, bool isNotifyServer = true, int around = -1, bool isStartClient = true,
        int moveSkillID = -1, bool flush = false, bool isArriveTrigger = false)
    {
        if (CurrentScene is { } scene) targetPoint = Vector3.Min(targetPoint, new(scene._mapWidth, scene._mapheight, targetPoint.Z));
        setTargetPoint(targetPoint);
        _around = around;
        if (targetPoint == Vector3.Zero || targetPoint == Point)
        {
            if (!isArriveTrigger) doArrived(false);
            return targetPoint != Vector3.Zero;
        }

        if (_speed <= 0) _speed = getPropertySpeed();
        _speed /= SpeedFactor();
        var (startTile, targetTile) = (CurrentTile, TileOf(targetPoint));
        var path = PathBetween(startTile, targetTile);
        for (; _around >= 1 && path.Count >= _around; _around--)
        {
            path.RemoveAt(path.Count - 1);
            setTargetPoint(CentreOf(path.Count > 0 ? path[^1] : startTile));
        }
        moveDir = (int)(targetTile.X - startTile.X);
        if (path.Count == 0)
        {
            doArrived(false);
            return false;
        }

        _isNotifyServer = isNotifyServer;

        // The report may shorten its list. A unit that waits for the server with an empty path would be taken for arrived.
        if (isNotifyServer) notifyMoveTo(isStartClient ? path : [.. path]);
        _isStartClient = isStartClient;
        tempPath = path;
        if (isStartClient)
        {
            moveToByPath();
            initMove();
        }
        else
        {
            // The walk begins when the server's own path comes back.
            _positionTimer = false;
            _stepMoveFinished = true;
            isStartServerMove = true;
        }
        return true;
    }

    /// <summary>Prepares the walk along <see cref="tempPath"/>.</summary>
    public void moveToByPath()
    {
        var accepted = _roleBaseAI.Alive() && _roleBaseAI.mMoveByServer();
        _tempStartTile = CurrentTile;
        miniSpan = Flat(CentreOf(_tempStartTile) - Point).Length() / UnitsPerMillisecond;
        if (accepted) _positionTimer = true;
    }

    /// <summary>Starts the walk clock.</summary>
    public void initMove(bool isScroScreen = false)
    {
        _movingTimeTickCount = 0;
        beginTime = WalkClock;
        _positionTimer = true;
    }

    public void updateAttribute()
    {
        onMoveTo();
        DispatchMethod.dispatchEvent(WorldEvents.C_EntityUpdate, this);
    }

    /// <summary>Turns the time since the last call into movement.</summary>
    public void onMoveTo(object? obj = null)
    {
        if (!_positionTimer || mRole?.isLaunchAttack == true) return;
        var span = (WalkClock - beginTime).TotalMilliseconds - _movingTimeTickCount;
        if (_speed == -1 || tempPath.Count == 0)
        {
            ApproachTarget(span);
            return;
        }
        if (span < 0)
        {
            // The walk began by the other clock, before the scene changed.
            initMove();
            return;
        }

        span = CompleteSteps(span);
        if (_stepMoveFinished && _moveCmd is [var order, ..])
        {
            _moveCmd.RemoveAt(0);
            moveTo(order.Target, order.IsNotifyServer, order.Around, order.IsStartClient, order.MoveSkillID, order.Flush);
        }
        else if (span > 0)
        {
            WalkWithinStep(span);
        }
    }

    public void stopMove(bool isPlayStop = false, bool isNotifiServer = false)
    {
        _positionTimer = false;
        _stepMoveFinished = true;
        tempPath.Clear();
        moveDir = 0;
        _speed = -1;
        if (!_isStartClient) isStartServerMove = false;
        if (isNotifiServer && IsOnOwnSide) mRole!.sendIdleState(RoleProbe.Instance.RestState);
        _roleBaseAI?.toIdleTime = Now.Game;
    }

    /// <summary>Adds a call for the end of a walk. It gets whether the target was reached, and stays until it returns true.</summary>
    public void pushArrivedCallBack(Func<Entity, bool, bool> func) => _doArriveFuncs.Add(func);

    public void doArrived(bool result)
    {
        // A callback may order the next walk, and so come back here.
        var waiting = _doArriveFuncs.ToList();
        _doArriveFuncs.Clear();
        waiting.RemoveAll(callback => callback(this, result));
        _doArriveFuncs.InsertRange(0, waiting);
    }

    private float SpeedFactor()
    {
        var factor = mRole?.mRoleState switch
        {
            RoleState.Move or RoleState.GodRun => mRole.moveTimeScale,
            RoleState.Dodge => mRole.movebackTimeScale,
            RoleState.AttackBack => mRole.attackBackTimeScale,
            RoleState.SkillRun => mRole.skillRunTimeScale,
            _ => 1,
        };
        return factor > 0 ? factor : 1;
    }

    private float StepDuration(Vector2 from, Vector2 to) => ((to.X - from.X) * (to.Y - from.Y)) switch
    {
        0 => _speed,
        < 0 => maxSpeed / 2,
        _ => maxSpeed,
    };

    /// <summary>Takes the steps that fit into a span off the path, and returns the rest of the span.</summary>
    private double CompleteSteps(double span)
    {
        while (span >= _speed && tempPath is [var next, ..])
        {
            var duration = StepDuration(_tempStartTile, next);
            if (span < duration) break;
            _stepMoveFinished = true;
            _movingTimeTickCount += duration;
            _tempStartTile = next;
            tempPath.RemoveAt(0);
            span -= duration;
        }
        return span;
    }

    private void WalkWithinStep(double span)
    {
        var start = CentreOf(_tempStartTile);
        if (tempPath is not [var next, ..])
        {
            if (mRole != null) WalkToward(start, span);
            return;
        }

        _stepMoveFinished = false;
        _tempTargetPoint = CentreOf(next);
        if (_movingTimeTickCount < miniSpan && !IsAt(start))
        {
            WalkToward(start, span);
            return;
        }
        _stepX = (long)(_tempTargetPoint.X - start.X);
        _stepY = (long)(_tempTargetPoint.Y - start.Y);
        _dir = pathToDir(_tempStartTile, next);
        var share = (float)Math.Min(span / StepDuration(_tempStartTile, next), 1);
        setPoint3D(start + new Vector3(_stepX, _stepY, 0) * share);
    }

    private void ApproachTarget(double span)
    {
        var isOnTheWay = _targetPoint != Vector3.Zero && !IsAt(_targetPoint);
        if (isOnTheWay && span >= 0)
        {
            if (span > 0) WalkToward(_targetPoint, span);
            return;
        }
        if (isOnTheWay) setPoint3D(_targetPoint);
        stopMove();
        doArrived(true);
    }

    // Never past the goal: a unit that overshot would tremble around it and never arrive.
    private void WalkToward(Vector3 goal, double span)
    {
        _movingTimeTickCount += span;
        var reach = (float)span * UnitsPerMillisecond;
        var way = goal - Point;
        setPoint3D(Flat(way).Length() <= reach ? goal : Point + Offset(way, reach));
    }

    protected bool IsAt(Vector3 point) => Flat(point - Point).LengthSquared() < 1e-6f;

    private static Vector3 Flat(Vector3 way) => way with { Z = 0 };

    private static Vector3 Offset(Vector3 way, float length) =>
        Flat(way) == Vector3.Zero ? Vector3.Zero : Vector3.Normalize(Flat(way)) * length;

    private static List<Vector2> PathBetween(Vector2 start, Vector2 target) => CurrentScene?.findPath(start, target) ?? [];
}
