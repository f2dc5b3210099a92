namespace Lantern.Game.Battle.Stage;

/// <summary>Makes the actors of the skill-test mode, which have no entity, no life bar and no controller.</summary>
public class ScreenViewTest : ScreenView
{
    // There is no map here that would destroy the stage when it closes.
    public override void dispose()
    {
        base.dispose();
        RoleProbe.Instance.dispose();
        ScreenElements.getInstance?.Node.Destroy();
    }

    public override Role? CreateRole(RoleVo roleVo)
    {
        if (ScreenElements.getInstance is not { } stage || Make(roleVo.resid, stage.mRoleSpace) is not { } role) return null;
        role.InitRole();
        (role.mRoleVo, role.mOpen) = (roleVo, true);
        role.Node.Name += "_" + roleVo.team;
        role.Node.Position = roleVo.posVec;
        if (roleVo.team != RoleProbe.Instance.team1Code) RoleProbe.Instance.setTeam2Code(roleVo.team);
        RoleProbe.Instance.mUpdateTeam(role);
        role.mRoleBaseAI = !role.IsOwnSide ? role.Node.Add<SoliderAI>()
            : roleVo.isPlayer ? role.Node.Add<LeaderAI>()
            : role.Node.Add<TeamSoldierAI>();
        if (role.mRoleBaseAI is LeaderAI leader) stage.addLeader(leader);
        return role;
    }
}
