/*
 * Repeats a pass over nearby actors at a fixed interval and changes the listed buffs on those that
 * qualify. OnStart registers Pass with DelayFixed; each pass has Choose narrow the Candidates,
 * then changes the units directly or, in a relayed fight, goes through Ask and the server. A tree
 * variable named after GroupId switches the passes of a whole group on and off. OnCompleted ends
 * the loop of this task alone.
 */
namespace Lantern.Game.Battle.Skills;

public enum BuffOperationType { Add, Remove }

public enum InfluenceType { All, Enemy, Friend, AllRole, WeatherRole, Myself }

public enum BuffConditionType { None, Have, Without }

/// <summary>Once started, keeps choosing actors around its owner and adds or removes buffs on them.</summary>
public class BuffAction : MyAction
{
    private const float ScreenWidth = 1280;

    /// <summary>Distances count from the owner's parent.</summary>
    public bool ParentPosition;

    /// <summary>The tasks of one group share a switch.</summary>
    public int GroupId;

    public float RefreshTime = 0.2f, DelayStart;

    /// <summary>Only so many of the nearest actors, and only so many passes; negative: no limit.</summary>
    public int Count = -1, OperationTimer = -1;

    public BuffOperationType Operation;
    public InfluenceType type;

    /// <summary>Below 1: everybody on screen.</summary>
    public int distance = 500;

    /// <summary>1: only actors left of the owner; -1: only right of it.</summary>
    public int direction;

    public BuffConditionType condition;
    public List<int> ConditionBuffId = [], BuffID = [];
    public bool IsRandom;
    public int RandomCount;

    /// <summary>
    /// Passes left. A negative start only moves further from zero, so the stop in Pass is not
    /// reached.
    /// </summary>
    private int m_timer;

    /// <summary>
    /// Looked up by name at each use, so it follows GroupId; it begins as false and turns true when
    /// a task of the group starts.
    /// </summary>
    private Var<bool> enable => Tree.NeedVar($"BuffActionGroupId{GroupId}", false);

    public override void OnStart()
    {
        // Removes a loop left from an earlier start, so that a restart does not run Pass twice per
        // interval.
        OnCompleted();
        enable.Value = true;
        m_timer = OperationTimer;
        DelayFixed.getInstance.RunFunctionLoop(Pass, Node, RefreshTime, DelayStart);
    }

    public override void OnCompleted() => DelayFixed.getInstance.RemoveRunFunctionLoop(Pass);

    private void Pass()
    {
        // Returns before the count goes down: a switched-off group keeps its loop and its
        // remaining passes, and resumes when switched on.
        if (!enable.Value) return;
        // With OperationTimer 3, three passes do work and the fourth call finds 0 and ends the
        // loop; with 0 the first call ends it.
        if (m_timer == 0)
        {
            OnCompleted();
            return;
        }
        m_timer--;
        // Choose returns a finished list, so buffs that change the teams do not disturb this loop.
        foreach (var actor in Choose())
        foreach (var id in BuffID)
        {
            if (Operation == BuffOperationType.Add && Spares(actor, id)) continue;
            // In a relayed fight only the client that speaks for the owner asks, which keeps one
            // change from being requested by several clients; player entities are passed over
            // there.
            if (!Combat.IsRelayed) Apply(actor, id);
            else if (role?.IsOwnOrRobot() == true && actor.mEntity is not PlayerEntity) Ask(role, actor, id);
        }
    }

    private List<Role> Choose()
    {
        var sides = RoleProbe.Instance;
        // The leaders of these three teams are left out of the choice, whatever the selection
        // type.
        Role?[] leaders = [sides.mGetLeader(sides.team1Code), sides.mGetLeader(sides.team2Code), sides.mGetLeader(sides.team3Code)];
        var actors = Candidates(type, role)
            .Where(actor => actor.Alive() && !leaders.Contains(actor) && IsNear(actor) && MeetsCondition(actor));
        // Nearness here is horizontal distance from the owner itself, even when ParentPosition
        // moves the centre of the range check.
        if (Count >= 0) actors = actors.OrderBy(actor => Math.Abs(actor.Node.Position.X - Node.Position.X)).Take(Count);
        // The random cut comes after the nearest cut: with six candidates, Count 4 and RandomCount
        // 2, two of the nearest four remain. A negative RandomCount counts as 0 and empties the
        // list.
        var chosen = actors.ToList();
        while (IsRandom && chosen.Count > Math.Max(0, RandomCount)) chosen.RemoveAt(Chance.Int(0, chosen.Count));
        return chosen;
    }

    /// <summary>The actors of a selection, as <paramref name="role"/> sees them.</summary>
    internal static IEnumerable<Role> Candidates(InfluenceType type, Role? role)
    {
        var sides = RoleProbe.Instance;
        List<Role> all = [.. sides.mTeam3, .. sides.mTeam2, .. sides.mTeam1, .. sides.mTeam4];
        return type switch
        {
            InfluenceType.Enemy => sides.mTeam2,
            InfluenceType.Friend => [.. sides.mTeam1, .. sides.mTeam3, .. sides.mTeam4],
            InfluenceType.AllRole when GameData.CurrentScene != FightType.PVE =>
                [.. MyGetRoleManager.GetAllRole(), .. MyGetRoleManager.GetNPCRole()],
            InfluenceType.AllRole => [.. PVEManager.Instance.pveScreenModule?.GetScreenAllRole() ?? [], .. all],
            InfluenceType.WeatherRole => PVEManager.Instance.pveScreenModule?.GetWeatherRole() ?? [],
            InfluenceType.Myself => role == null ? [] : [role],
            _ => all,
        };
    }

    /// <summary>
    /// Without a camera nobody counts as on screen.
    /// </summary>
    internal static bool IsOnScreen(Role actor) =>
        ScreenElements.getInstance?.mCameraMove is { } camera && Math.Abs(camera.ToScreen(actor.Node.WorldPosition).X) < ScreenWidth;

    private bool IsNear(Role actor)
    {
        // Tested before Myself, so with a distance below 1 even the owner has to be on screen.
        if (distance < 1) return IsOnScreen(actor);
        if (type == InfluenceType.Myself) return true;
        // Positive when the actor is to the left. Owner at 500 and actor at 300 give 200, which
        // passes direction 1 with distance 500; direction -1 turns it into -200 and fails. At
        // equal positions a set direction fails too.
        var gap = (ParentPosition ? Node.Parent ?? Node : Node).Position.X - actor.Node.Position.X;
        return direction == 0 ? Math.Abs(gap) < distance : gap * direction > 0 && gap * direction < distance;
    }

    /// <summary>
    /// One matching id is enough for Have, and Without needs none to match. With an empty
    /// ConditionBuffId, Have rejects everybody and Without accepts everybody.
    /// </summary>
    private bool MeetsCondition(Role actor) =>
        condition == BuffConditionType.None
        || actor.GetBufferList().Exists(view => ConditionBuffId.Contains(view.mBuffVo?.Id ?? -1)) == (condition == BuffConditionType.Have);

    /// <summary>Weather objects, whose wave is negative, are neither strengthened, weakened, healed nor hurt.</summary>
    private static bool Spares(Role actor, int id) =>
        actor.Unit()?.foeData?.levelNode?.TeamID < 0
        && (BufferEnum.BufferType?)SkillSystem.getInstance.getBuffDBNodeByID(id)?.Type
            is BufferEnum.BufferType.Buff or BufferEnum.BufferType.Debuff or BufferEnum.BufferType.HOT or BufferEnum.BufferType.DOT;

    private void Apply(Role actor, int id)
    {
        if (Operation == BuffOperationType.Add) actor.Unit()?.AddBuffer(new BufferData(id, 1, 0), foeControl, role, null);
        else actor.Unit()?.RemoveBuffer(id, -1);
    }

    /// <summary>Makes the change on the actor's views at once, and asks the server to confirm it.</summary>
    private void Ask(Role owner, Role actor, int id)
    {
        // An addition is sent only if PreAdd accepts it on this client first.
        if (Operation == BuffOperationType.Remove) AskToRemove(owner, actor, id);
        else if (BuffFactory.getInstance.PreAdd(id, actor))
            Combat.Request(SkillsEvents.CS_Skill_AddBuff,
                owner.Vo.id, actor.Vo.id, id, owner.Vo.team == actor.Vo.team, false, true, Now.Game);
    }

    internal static void AskToRemove(Role owner, Role actor, int id)
    {
        if (!actor.hasBuff(id) || actor.mGetBuff(id, 0) is not { } view) return;
        // The view is flagged and moved to the pre-remove list before the request goes out, so the
        // actor still holds it while the answer is pending.
        view.isPre = true;
        actor.mRemovePreBuff(id);
        actor.GetPreRemoveBufferList().Add(view);
        Combat.Request(SkillsEvents.CS_Skill_RemoveBuff, owner.Vo.id, actor.Vo.id, id, owner.Vo.team == actor.Vo.team);
    }
}
