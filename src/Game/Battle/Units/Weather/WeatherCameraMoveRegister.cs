namespace Lantern.Game.Battle.Units;

/// <summary>Keeps a weather object in the picture: it goes with the camera or, in a relayed battle, with the leader of its side.</summary>
public class WeatherCameraMoveRegister : Component
{
    /// <summary>The events of a leader who has come to a stop, and of the camera that has moved.</summary>
    public const string InitPos = "WeatherCameraMoveRegisterinitPos", UpdatePosByCamera = "WeatherCameraMoveRegisterUpdatePos";

    private const float SkyHeight = 442;

    /// <summary>Seconds by which it lags behind.</summary>
    public float DelayTime;

    private readonly Stack<Vector3> QPos = [];
    private RoleBaseAI? _leader;
    private Vector3 _leaderPlace;

    private Role? Actor => Node.Get<Role>();

    public void registerEvent()
    {
        if (!Combat.IsRelayed || Actor is not { mRoleVo: { } vo } actor) return;
        DispatchMethod.registerEvent(InitPos, OnInitPos);
        if (actor.IsOwnSide) DispatchMethod.registerEvent(UpdatePosByCamera, OnUpdatePos);
        else if (!Follow(RoleProbe.Instance.mGetLeader(vo.team)))
            DispatchMethod.registerEvent(UnitsEvents.WeatherMoveRegisterUpdatePos, onMove);
    }

    /// <summary>Goes to its place over its side.</summary>
    public void initPos()
    {
        if (Actor is { } actor) Node.Position = RoleProbe.Instance.mGetInitPos(actor) with { Y = SkyHeight };
    }

    /// <summary>The background has slid by this way.</summary>
    public void OnUpdatePos(object? way)
    {
        if (way is not Vector3 step) return;
        QPos.Push(step with { Y = 0 });
        DelayFixed.getInstance.RunFunctionForSeconds(() => Node.Position -= QPos.Pop(), Node, DelayTime);
    }

    protected override void OnMade()
    {
        if (!Combat.IsRelayed) DispatchMethod.registerEvent(UpdatePosByCamera, OnUpdatePos);
    }

    protected override void OnGone() => _leader?.mMoveCallBack -= OnLeaderMoved;

    /// <summary>Some leader has moved. If it is the one of this side, which was missing so far, it is followed from now on.</summary>
    private void onMove(object? mover)
    {
        if (Actor?.mRoleVo is { } vo && mover is Role leader && leader == RoleProbe.Instance.mGetLeader(vo.team) && Follow(leader))
            DispatchMethod.removeEvent(UnitsEvents.WeatherMoveRegisterUpdatePos, onMove);
    }

    private void OnInitPos(object? resting)
    {
        if (resting is Role { mRoleVo: { } other } && other.id == Actor?.mRoleVo?.team) initPos();
    }

    private bool Follow(Role? leader)
    {
        if (leader?.mRoleBaseAI is not { } ai) return false;
        (_leader, _leaderPlace) = (ai, leader.Node.Position);
        ai.mMoveCallBack += OnLeaderMoved;
        return true;
    }

    private void OnLeaderMoved(Vector3 _)
    {
        var place = _leader!.Node.Position;
        OnUpdatePos(_leaderPlace - place);
        _leaderPlace = place;
    }
}
