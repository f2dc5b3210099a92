/*
 * Applies the messages about single units to their actors: actions, states, life and death.
 * Actions relayed by the server pass through _receiveAction first, while those raised on this
 * client go straight to receiveAction, which finds the actor by unit id and switches on the state.
 * State and life changes carry the entity itself and reach the actor through its mRole. A message
 * whose unit has no actor is dropped.
 */
namespace Lantern.Game.Battle.Stage;

// What the server, or an AI of this client, says that a unit does.
public partial class ScreenModel
{
    /// <summary>The server's copy of an action counts only against a real opponent.</summary>
    public void _receiveAction(object? action)
    {
        if (Sides.IsAgainstPerson) receiveAction(action);
    }

    /// <summary>Plays [unit id, state, skill id, command type, target id]; the last three belong to casts.</summary>
    public void receiveAction(object? payload)
    {
        if (payload is not (List<object> and [var unitId, var number, ..] action)) return;
        if (Sides.mGetRoleById(CommonTool.ToInt64(unitId)) is not { mRoleVo: { } vo } role || role.isDead()) return;
        if (vo.isTower)
        {
            // For a tower the state is ignored and the third value only names an event: with dyId
            // 40, the action [40, 1, 7] raises "40_7".
            if (action.Count > 2) DispatchMethod.dispatchEvent($"{vo.dyId}_{action[2]}");
            return;
        }

        var (state, ai) = ((RoleState)CommonTool.ToInt32(number), role.mRoleBaseAI);
        role.Trace($"receiveAction:  actionID {state} name {role.Node.Name}");
        switch (state)
        {
            // An attack that names no skill fails this guard, matches no other case and does
            // nothing.
            case RoleState.Attack or RoleState.Skill or RoleState.PoFang when action.Count > 2:
                Cast(role, state, action);
                break;
            case RoleState.Move or RoleState.AttackBack:
                ai?.LeaveDodge();
                ai?._move();
                role.setRoleState(state);
                break;
            case RoleState.GodRun:
                ai?._happyRun();
                role.setRoleState(state);
                break;
            case RoleState.SkillRun:
                ai?._skillRun();
                role.setRoleState(state);
                break;
            case RoleState.Jump:
                ai?.mJump();
                break;
            case RoleState.Dodge:
                // Against a person, a unit whose AI dodges at once is left alone here; in other
                // fights the dodge is passed on to the AI.
                if (!Sides.IsAgainstPerson || ai is not { DodgesAtOnce: true }) ai?.mDodge();
                break;
            case RoleState.Fanji:
                ai?.mFanji();
                ai?.pveDefend();
                break;
            case RoleState.Action:
                role.setRoleState(state);
                role.Node.Send("OnFinish", role.Node);
                break;
        }
    }

    public void roleStateChange(object? payload)
    {
        if (payload is not Entity { mRole: { } role } entity || (role.IsOwnSide && entity.isStartClient)) return;
        var state = (RoleState)entity.GetAttrValue(PropIDType.ROLE_STATE);
        if (state.IsAtRest())
        {
            var hasArrived = role.IsOwnSide ? true : HasArrived(entity, role);
            // Without a place from the server, arrival cannot be judged, so the actor keeps the
            // state it has.
            if (hasArrived == null) return;
            var isBusy = !role.IsOwnSide && (!role.canPlayAction()
                || role.mRoleState is RoleState.SkillRun or RoleState.AttackBack or RoleState.Jump or RoleState.Dodge);
            // A foe that is still on its way or in the middle of an action gets waitIdle instead
            // of the state of rest, and so does an actor of either side that is attacking. A foe
            // on tile 4 whose path ends on tile 6 has not arrived, so it gets waitIdle.
            if (isBusy || hasArrived == false || role.mRoleState == RoleState.Attack) state = RoleState.waitIdle;
        }
        role.Trace($"从服务器发过来状态:SC_ROLE_STATE_CHANGE: oldState: {role.mRoleState} state: {state} at {role.Node.Position}");
        role.mRoleBaseAI?.setRoleState(state);
    }

    public void roleHpUpdate(object? payload)
    {
        if (payload is not Entity { mRole: { mRoleVo: { } vo } role } entity) return;
        var life = entity.GetAttrValue(PropIDType.ROLE_HP);
        // The difference is taken before the new life is handed over. Life 80 against currentHp
        // 100 gives -20, which is shown as 20 damage.
        if (Combat.IsRelayed && !role.IsPlayerUnit) ShowChange(role, life - vo.currentHp);
        role.mUpdateHp = life;
    }

    public void roleDie(object? payload)
    {
        if (payload is not RoleVo vo || Sides.mGetRoleById(vo.id) is not { } role) return;
        Sides.mUpdateTeam(role, false);
        // The steps below are for units of an army; a tower only has its team updated.
        if (vo.isTower) return;
        Sides.AwaitNextArmy(role);
        role.HideBlood();
        role.mRoleBaseAI?.mDeath();
    }

    private static void Cast(Role role, RoleState state, List<object> action)
    {
        role.setRoleState(state);
        if (!Sides.isReady(role, false))
        {
            MyDebug.LogError(role.Vo.dbId + "目标没有准备好，不能释放技能");
            return;
        }
        var usualCommand = state == RoleState.PoFang ? MySkillBase.BreakCommand : MySkillBase.AttackCommand;
        // The last two values may be missing. [12, Skill, 301] is cast with AttackCommand and
        // target 0, and the same message with PoFang uses BreakCommand.
        var command = action.Count > 3 ? CommonTool.ToInt32(action[3]) : usualCommand;
        var target = action.Count > 4 ? CommonTool.ToInt64(action[4]) : 0;
        role.playSkillByID(CommonTool.ToInt32(action[2]), target, command, clearTarget: role.Vo.team == Sides.team2Code);
    }

    /// <summary>Whether the actor stands where the server says; null when the server has named no place.</summary>
    private static bool? HasArrived(Entity entity, Role role)
    {
        // An X of 0 counts as not sent. A sent X must equal the actor's exactly; otherwise the end
        // of the path is cut to a whole tile, so 6.7 matches tileX 6.
        if (entity.GetFloat("ROLE_POSITION_X") is not 0 and var x) return x == role.X;
        return entity.ServerPath is { } path ? (int)path.Destination.X == role.tileX : null;
    }
}
