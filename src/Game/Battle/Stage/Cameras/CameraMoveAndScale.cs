namespace Lantern.Game.Battle.Stage;

/// <summary>What a unit is to the battle camera.</summary>
public enum CameraMoveAndScaleType { Ignore = -2, Before, Boss, EliteMonster, Ranged, Melee, Riziz }

/// <summary>How the camera treats one foe.</summary>
/// <param name="offset">Shifts the right-hand limit.</param>
/// <param name="CanSeeDistance">How far ahead of the leader the foe may stand.</param>
/// <param name="MoveSpeed">The camera's step in a frame of 1/60 s.</param>
/// <param name="RizizDistance">How far ahead of the leader it must stand.</param>
/// <param name="DistanceCentral">The left-hand limit.</param>
public record CameraMoveInfoType(float offset, float CanSeeDistance, float MoveSpeed, float RizizDistance, float DistanceCentral);

/// <summary>The camera director of a level with a road to walk: it keeps the leader in view, or the foe that matters most.</summary>
public class CameraMoveAndScale : Component
{
    private const float MovingSeconds = 1, LeaderBand = 12;
    private static readonly CameraMoveInfoType Usual = new(0, 1200, 10, 0, 250);

    private static readonly CameraMoveAndScaleType[] ByRank =
        [CameraMoveAndScaleType.Boss, CameraMoveAndScaleType.EliteMonster, CameraMoveAndScaleType.Ranged, CameraMoveAndScaleType.Melee];

    public Node? m_target;
    public CameraMoveAndScaleType m_targetType = CameraMoveAndScaleType.Before;
    public int ScreenEdge = 100, DistanceRightEdge = -100, MeleeMinDistance = 100;
    public float m_cameraLlengthHalf = 640;
    public float mScaleTarget = 1;

    /// <summary>By how much the picture may grow or shrink in a frame of 1/60 s.</summary>
    public float mScaleSpeed = 0.002f;

    /// <summary>Where the leader stood when the screen was locked.</summary>
    public Vector3 iniPos;

    private readonly List<(CameraMoveAndScaleType Type, FoeControl Foe)> FoeAll = [];
    private readonly Dictionary<Node, CameraMoveInfoType> m_dicOffset = [];
    private float _lastTime;

    public static CameraMoveAndScale? Instance { get => field.Alive() ? field : null; private set; }

    public bool isMoveing
    {
        get => Now.Game - _lastTime <= MovingSeconds;
        set => _lastTime = value ? Now.Game : _lastTime;
    }

    /// <summary>The place to keep in the picture: the foe's or, for the army, that of the last one in the formation.</summary>
    private float TargetX => m_target!.Position.X + (m_targetType != CameraMoveAndScaleType.Riziz ? 0
        : RoleProbe.Instance.mTeam1.Where(unit => unit.Alive() && !unit.isDead())
            .Select(RoleProbe.Instance.getTeamDistance).Append(0).Min());

    /// <summary>How many frames of 1/60 s this one has taken.</summary>
    private static float Frames => Now.RealStep * 60;

    private static ScreenElements? StageRoot => ScreenElements.getInstance;
    private static bool IsTapping => GameData.pianoController?.isShake == true;

    public static void OnActivateFoe(FoeControl foe, CameraMoveInfoType? info = null)
    {
        if (Instance is not { } camera || foe.foeData?.levelNode is not { ScreenLockType: not CameraMoveAndScaleType.Ignore } node) return;
        var type = node.ScreenLockType != CameraMoveAndScaleType.Before ? node.ScreenLockType : node.monsterType switch
        {
            MonsterTypeEnum.Boss => CameraMoveAndScaleType.Boss,
            MonsterTypeEnum.EliteMonster => CameraMoveAndScaleType.EliteMonster,
            MonsterTypeEnum.Monster when foe.foeData.basic_FoeData?.AttackType == (int)AttackType.Far => CameraMoveAndScaleType.Ranged,
            MonsterTypeEnum.Monster when foe.foeData.basic_FoeData?.AttackType == (int)AttackType.Close => CameraMoveAndScaleType.Melee,
            _ => CameraMoveAndScaleType.Ignore,
        };
        if (!camera.FoeAll.Contains((type, foe))) camera.FoeAll.Add((type, foe));
        if (info != null) camera.m_dicOffset[foe.Node] = info;
    }

    public static void RemoveFoe(FoeControl? foe) => Instance?.FoeAll.RemoveAll(entry => entry.Foe == foe);

    public Node? GetRiziz() => RoleProbe.Instance.ccLeader?.Node;

    public void FindTarget()
    {
        if (GetRiziz() is not { } leader) return;
        FoeAll.RemoveAll(entry => !entry.Foe.Alive() || entry.Foe.role?.IsOwnSide == true);
        if (!FoeAll.Exists(entry => entry.Foe.Node == m_target) || !IsInSight(m_target!, leader))
        {
            m_target = null;
            m_targetType = ByRank.FirstOrDefault(FindTatget, CameraMoveAndScaleType.Riziz);
            mScaleTarget = m_target == null ? 1 : PVEManager.Instance.pveScreenModule?.maxSize ?? mScaleTarget;
        }
        if (m_targetType is CameraMoveAndScaleType.Ranged or CameraMoveAndScaleType.Melee) CheckMinDistance(CameraMoveAndScaleType.Melee);
        m_target ??= leader;
    }

    /// <summary>Takes the farthest foe of that kind that is in sight.</summary>
    public bool FindTatget(CameraMoveAndScaleType type) =>
        GetRiziz() is { } leader && Take(type, FoesOf(type).Where(foe => IsInSight(foe, leader)).MaxBy(foe => foe.Position.X));

    /// <summary>Makes a foe of that kind the target if it stands closer to the leader than the present one.</summary>
    public void CheckMinDistance(CameraMoveAndScaleType type)
    {
        if (GetRiziz()?.Position.X is not { } from) return;
        var limit = Math.Min(from + MeleeMinDistance, m_target?.Position.X ?? float.MaxValue);
        Take(type, FoesOf(type).Where(foe => foe.Position.X > from && foe.Position.X < limit).MinBy(foe => foe.Position.X));
    }

    /// <summary>One step toward the target.</summary>
    public void _CameraMove()
    {
        if (!m_target.Alive() || IsTapping || StageRoot is not { } stage) return;
        var (info, half, left) = (InfoOf(m_target), m_cameraLlengthHalf, stage.MiddleInRoleSpace - m_cameraLlengthHalf);
        var mMoveSpeed = info.MoveSpeed;
        float tooFar, room;
        if (m_targetType == CameraMoveAndScaleType.Riziz)
        {
            room = (iniPos != Vector3.Zero ? iniPos.X : TargetX) - left - (half - half * mScaleTarget + ScreenEdge);
            tooFar = room - LeaderBand;
        }
        else
        {
            room = m_target.Position.X - left - (info.DistanceCentral + half);
            tooFar = m_target.Position.X - left - (half + half * mScaleTarget + DistanceRightEdge) - info.offset;
            if (tooFar > 0 && tooFar <= mMoveSpeed) return;
        }
        var step = tooFar > 0 ? tooFar : left < half * (mScaleTarget - 1) ? 0 : Math.Min(room, 0);
        var most = mMoveSpeed * Frames;
        stage.mCameraMoveBy3D?.move(Vector3.UnitX * Math.Clamp(step, -most, most));
    }

    /// <summary>Whether the target has left the band in which the camera need not move.</summary>
    public bool TargetAtEdge() => IsOutside(0);

    /// <summary>A camera move without its sideways part, if that would put the target outside its band.</summary>
    public Vector3 ChangePos(Vector3 speed) => IsOutside(speed.X) ? speed with { X = 0 } : speed;

    public Vector3 GetFirstRole() => RoleProbe.Instance.mTeam1 is [var first, ..] ? first.Node.Position : Vector3.Zero;

    /// <summary>Moves the camera by itself while the leader stands still.</summary>
    public void CameraMove()
    {
        if (!isMoveing) _CameraMove();
    }

    public void CameraScale()
    {
        if (StageRoot is not { } stage || stage.mScale == mScaleTarget || IsTapping) return;
        var most = mScaleSpeed * Frames;
        stage.mScale = Math.Clamp(mScaleTarget, stage.mScale - most, stage.mScale + most);
        RoleProbe.Instance.updateAllRoleBloodPos();
    }

    protected override void OnMade() => (Instance, _lastTime) = (this, Now.Game);

    protected override void OnFrame()
    {
        FindTarget();
        CameraScale();
        CameraMove();
    }

    private bool IsOutside(float cameraStep)
    {
        if (!m_target.Alive() || StageRoot is not { } stage) return false;
        var (gap, half) = (TargetX - stage.MiddleInRoleSpace + m_cameraLlengthHalf - cameraStep, m_cameraLlengthHalf);
        return m_targetType == CameraMoveAndScaleType.Riziz
            ? gap - (half - half * mScaleTarget + ScreenEdge) is < 0 or > LeaderBand
            : gap < InfoOf(m_target).DistanceCentral + half || gap > half + half * mScaleTarget + DistanceRightEdge;
    }

    private CameraMoveInfoType InfoOf(Node foe) => m_dicOffset.GetValueOrDefault(foe, Usual);

    private IEnumerable<Node> FoesOf(CameraMoveAndScaleType type) =>
        FoeAll.Where(entry => entry.Type == type).Select(entry => entry.Foe.Node);

    private bool IsInSight(Node foe, Node leader) =>
        foe.Position.X - leader.Position.X is var ahead && ahead > InfoOf(foe).RizizDistance && ahead < InfoOf(foe).CanSeeDistance;

    private bool Take(CameraMoveAndScaleType type, Node? foe)
    {
        if (foe != null) (m_target, m_targetType) = (foe, type);
        return foe != null;
    }
}
