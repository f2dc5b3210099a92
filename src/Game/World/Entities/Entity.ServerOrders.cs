namespace Lantern.Game.World;

// Following the server's orders without fighting the walk that the unit is already on.
public partial class Entity
{
    private Vector3 ServerPoint => new(GetFloat("ROLE_POSITION_X"), GetFloat("ROLE_POSITION_Y"), GetFloat("ROLE_POSITION_Z"));
    private bool IsRunning => mRole?.mRoleState is RoleState.Move or RoleState.AttackBack or RoleState.GodRun or RoleState.SkillRun;

    /// <summary>Applies the order in the position property.</summary>
    public void moveToByServer()
    {
        if (_isDead || handerMove || ServerPath is not { } order) return;
        if (!order.IsStop) FollowMoveOrder(order);
        else if (IsWaitingForPath || isCanStop(tempPath, order)) FollowStopOrder();
    }

    /// <summary>The unit will walk once the server has sent its path, which a client that only watches a fight never gets.</summary>
    private bool IsWaitingForPath => isStartServerMove && !_positionTimer;

    /// <summary>Whether a stop order may be applied now; one that the walk is about to meet by itself is not.</summary>
    public bool isCanStop(List<Vector2>? tempPath1, CPath pth)
    {
        if (this is not PlayerEntity && mRole?.mRoleState is RoleState.Attack or RoleState.Skill or RoleState.Dodge) return false;
        if (!pth.IsStop || tempPath1 is not [var next, ..]) return true;
        var goal = pth.Destination;
        if (tempPath1[^1] == goal) return false;
        return pth._len == 1 || !(next == goal || (CurrentTile == goal && Math.Abs(next.X - goal.X) == 1));
    }

    /// <summary>Whether the unit's own walk ends where the order does.</summary>
    public bool isFindPos(List<Vector2>? tempPath1, CPath pth) => (tempPath1 is [.., var last] ? last : CurrentTile) == pth.Destination;

    public bool isMoveing()
    {
        var isWalking = tempPath.Count > 0 && (IsRunning || mRole?.mRoleState == RoleState.Dodge);
        return handerMove || (isWalking && _positionTimer && (_isStartClient || isStartServerMove));
    }

    private void FollowStopOrder()
    {
        var place = ServerPoint;
        if (place.X == 0)
        {
            place = CentreOf(getTile());
        }
        else
        {
            var isHeadingThere = (_stepX >= 1 && Point.X < place.X) || (_stepX < 0 && place.X < Point.X);
            if (isHeadingThere && _positionTimer && IsRunning) return;
        }

        if (mRole is { isLaunchAttack: true } flying) flying.checkLaunchAttackMove(StopAt, place);
        else StopAt(place);
    }

    private void StopAt(Vector3 place)
    {
        stopMove();
        setPoint3D(place);
        doArrived(true);
    }

    private void FollowMoveOrder(CPath order)
    {
        _speed = order._speed;
        var (start, target, exact) = (CurrentTile, order.Destination, ServerPoint);
        if (_isStartClient)
        {
            if (isFindPos(tempPath, order) || IsOnOwnSide || _isMyRole || start.X == target.X) return;
            if (exact.X != 0) setTargetPoint(exact);
        }
        else
        {
            if (start.Y != 0 || exact.X != 0) setTargetPoint(exact);
            if (start == target && !IsWaitingForPath) return;
            isStartServerMove = true;
        }
        tempPath = PathBetween(start, target);
        moveDir = (int)(target.X - start.X);
        moveToByPath();
        initMove();
    }
}
