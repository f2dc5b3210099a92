namespace Lantern.Game.Battle.Actors;

// The knock-up: the actor is thrown, flies in front of the others and lands on the ground line.
public partial class Role
{
    private const float FlightDepth = -150;

    /// <summary>Seconds after which a throw that has not moved the actor counts as landed.</summary>
    private const float ShortestFlight = 2;

    public bool isLaunchAttack;
    public Vector3 lauchPos;
    public float launchAttackTime = -1;
    public float launchPosZ;
    public float drag = 1;

    /// <summary>Below 0 the actor cannot be knocked up.</summary>
    public float mass = -1;

    /// <summary>Multiplies the knock-up force of this actor's hits.</summary>
    public float forcebate = 1;

    private Capsule? _flightCapsule;

    public void launchAttack(Vector3 force)
    {
        if (mass < 0)
            return;
        if (currentUsingSkill.Alive())
            currentUsingSkill.breakSkill();
        mEntity?.stopMove(true, true);
        isLaunchAttack = true;
        setRoleState(RoleState.launchAttack);
        TakeOff(force);
    }

    /// <summary>Hands the actor's body over to gravity.</summary>
    public void TakeOff(Vector3 force)
    {
        if (launchPosZ == 0)
            launchPosZ = Node.Position.Z;
        lauchPos = Node.Position = Node.Position with { Z = FlightDepth };
        launchAttackTime = Now.Game;
        _flightCapsule ??= Node.Add<Capsule>();
        if (mCharacterController is { } walker)
        {
            walker.Enabled = false;
            (_flightCapsule.Radius, _flightCapsule.Height, _flightCapsule.Centre) = (walker.Radius, walker.Height, walker.Centre);
        }
        _flightCapsule.Solid = _flightCapsule.Enabled = true;
        var body = Node.Need<Body>();
        (body.Gravity, body.Collides, body.Drag, body.Mass, body.Frozen) = (true, true, drag, mass, Vector3.UnitZ);
        body.Push(force);
    }

    /// <summary>Lands the actor once its flight has come to rest, then hands <paramref name="position"/> to the callback.</summary>
    public void checkLaunchAttackMove(stopMoveDelegate? stopMove = null, Vector3 position = default)
    {
        if (!isLaunchAttack || !TouchDown())
            return;
        if (mRoleState != RoleState.Death)
        {
            setRoleState(RoleState.Idle);
            mCharacterController?.Enabled = true;
        }
        isLaunchAttack = false;
        mRoleBaseAI?.beBehavior = false;
        stopMove?.Invoke(position);
        RankAfterLanding();
    }

    /// <summary>Puts a thrown body that has come to rest back on the ground line; false while it flies.</summary>
    public bool TouchDown()
    {
        var way = Vector3.Abs(Node.Position - lauchPos);
        var hasFlown = way.X > 1 || way.Y > 1 || way.Z > 1 || Now.Game - launchAttackTime > ShortestFlight;
        if (!hasFlown || Node.Get<Body>() is not { } body)
            return false;

        // Beyond the end of the stage's floor the ground line stops the fall.
        if (body.Velocity.Y < 0 && Node.Position.Y < GroundY - 1)
            body.Velocity = Vector3.Zero;
        if (body.Velocity != Vector3.Zero)
            return false;

        Node.Position = new Vector3(X, GroundY, 0);
        launchPosZ = 0;
        launchAttackTime = -1;
        _flightCapsule?.Enabled = false;
        body.Collides = body.Gravity = false;
        return true;
    }

    /// <summary>An actor that was thrown behind its leader gives up its place.</summary>
    private void RankAfterLanding()
    {
        var probe = RoleProbe.Instance;
        if (mRoleVo == null || probe.mTeam4.Contains(this) || !(IsOwnSide || probe.isTeam2CodeRobot()))
            return;
        if (probe.mGetLeader(mRoleVo.team) is not { } leader || probe.mGetTeams(this).Count <= 2)
            return;
        var isBehind = leader.Vo.dir == 0 ? X < leader.X : X > leader.X;
        if (isBehind && probe.changePos(this, out var first, isChange: true, isDead: true, needChangePosBuff: false, firstIndex: 0))
            probe.changePosFirstRole(first);
    }
}
